using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content;

/// <summary>
/// A long blade sweeps over most of the road. What wants to be steered at counts its blows only while the hand
/// itself is near.
/// </summary>
public sealed class StruckFromNear : Component
{
    /// <summary>Where no blade comes. Whether the collider is on is up to the thing itself.</summary>
    static readonly Vector3 away = new(0, -40, 0);

    public Collider Struck = null!;

    public const float UsualReach = 1.2f;

    /// <summary>Metres across the road.</summary>
    public float Reach = UsualReach;

    Player? player;
    Vector3 home;

    protected override void OnCreated() => home = Struck.Centre;

    protected override void OnFrame()
    {
        player ??= Singleton.Get<Player>();
        if (player is not { } hero)
            return;
        float aside = MathF.Abs(hero.Entity.Position.X - Entity.Position.X);
        var place = aside < Reach ? home : away;
        if (Struck.Centre != place)
            Struck.Centre = place;
    }
}

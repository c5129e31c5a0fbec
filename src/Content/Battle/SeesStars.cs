/*
 * Lets five stars circle above a fighter's head while he is stunned. `Build` makes a hidden ring
 * with the stars and adds the component to the fighter. Each late frame moves `grown` towards 1 or
 * 0, and from it come the ring's visibility and the size of the stars.
 */
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Battle;

namespace Ashbrand.Content.Battle;

/// <summary>Stars that go round the head of a fighter for as long as he is stunned.</summary>
public sealed class SeesStars : Component
{
    const string StarPath = "Models/Battle/Dizzy star";
    const int Count = 5;
    const float Radius = .52f;
    const float Height = 1.05f;
    const float TurnsASecond = .8f;
    const float GrowASecond = 6;

    public BattleCharacter? Fighter;
    public Entity? Head;
    public Entity? Ring;
    public float Size = 1;

    float grown;

    internal static void Register() => MadeOnce.Add(StarPath, () => Star().ToMesh("dizzy star"));

    static MeshBuilder Star()
    {
        var star = new Sculptor().Use(Paint.Light(0xFFD23A, .5f));
        star.Cutout(default, Outlines.Star(5, .13f, .065f), .05f, .015f, default);
        return star.Cast();
    }

    internal static void Build(BattleCharacter fighter, Entity head, float size)
    {
        var ring = Entity.New("Stars", fighter.Entity);
        ring.Shown = false;
        for (int i = 0; i < Count; i++)
            ring.Show("Star", Catalog.Load<Mesh>(StarPath)!).CastsShadow = false;
        fighter.Entity.Add<SeesStars>(it =>
            (it.Fighter, it.Head, it.Ring, it.Size) = (fighter, head, ring, size)
        );
    }

    protected override void OnLateFrame()
    {
        if (Ring == null || !Head.IsAlive())
            return;
        bool isStunned = Fighter is { IsStunned: true };
        // At 6 a second the stars are full grown after 1/6 second, and shrink as fast. The clamp
        // lets a new stun begin from whatever size is left.
        grown = Math.Clamp(grown + (isStunned ? 1 : -1) * GrowASecond * Clock.Delta, 0, 1);
        Ring.Shown = grown > 0;
        if (!Ring.Shown)
            return;
        Ring.Position = Head.Position + Vector3.UnitY * Height * Size;
        // Set in the world, so the ring stays level however the fighter turns or falls.
        Ring.Rotation = Quaternion.Identity;
        for (int i = 0; i < Ring.Children.Count; i++)
        {
            // The stars stand a fifth of a circle, 72 degrees, apart. At .8 turns a second one
            // round takes 1.25 seconds.
            float turn = MathF.Tau * (Clock.Now * TurnsASecond + i / (float)Count);
            var (sine, cosine) = MathF.SinCos(turn);
            var star = Ring.Children[i];
            star.LocalPosition = new Vector3(sine, .12f * sine, cosine) * Radius * Size;
            star.LocalScale = new Vector3(grown * Size);
            star.LocalAngles = new Vector3(0, 0, 40 * sine);
        }
    }
}

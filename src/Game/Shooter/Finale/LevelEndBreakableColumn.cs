using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Shooter;

/// <summary>
/// One column of a wall. It takes as much damage as the number on it says, pays when it breaks, and stops
/// who drives into it before.
/// </summary>
public sealed partial class LevelEndBreakableColumn : Component
{
    const float SecondsToStay = 4;
    const float SecondsToShrink = .1f;
    const float SmallestSize = .1f;
    static readonly Vector3 moneyPlace = new(0, 1.4f, 0);
    static readonly Vector3 textPlace = new(0, .55f, -1);

    public PlayerDetector? levelEndPlayerDetector;

    /// <summary>The body and the top, in the colour of the wall.</summary>
    public Renderer? myRenderer;
    public Renderer? topMyRenderer;
    public List<Particles> breakParticleList = [];

    public WorldText? myText;

    /// <summary>On top of it until it breaks.</summary>
    public Entity? moneyObject;
    public SliceTargetBase? sliceTargetBase;

    /// <summary>What touches the player.</summary>
    public Collider? detectionCollider;

    /// <summary>Played where it stood.</summary>
    public List<Particles> successParticle = [];

    LevelEndWallDefault? wall;
    float columnDurability;
    bool isBroken;

    /// <summary>The player drove into it.</summary>
    public Listeners OnPlayerHit { get; } = new();

    public void Initialize(Vector3 position, LevelEndWallDefault levelEndWallDefault)
    {
        wall = levelEndWallDefault;
        Entity.LocalPosition = position;
        Entity.LocalRotation = Quaternion.Identity;
        moneyObject?.LocalPosition = moneyPlace;
        columnDurability = wall.WallNumber;
        if (myText != null)
        {
            myText.Entity.LocalPosition = textPlace with { X = myText.Entity.LocalPosition.X };
            WriteNumber();
        }
        if (sliceTargetBase is { } target)
        {
            target.StartHealth = target.Health = columnDurability;
            target.ReInitialize();
            target.hitWithDamage.Add(BulletHit);
        }
        levelEndPlayerDetector?.TriggerEnter.Add(FireOnPlayerHit);
    }

    public void SetColor(Colour color, Colour breakColor)
    {
        myRenderer?.Own[0].Colour = color;
        topMyRenderer?.Own[0].Colour = color;
        foreach (var particle in breakParticleList)
            particle.StartColour = breakColor;
    }

    void WriteNumber() => myText?.Text = Numbers.Text(columnDurability, "0");

    public void BulletHit(float damage)
    {
        if (isBroken)
            return;
        columnDurability -= damage;
        // Less than a whole point is nothing.
        if (columnDurability >= 1)
            WriteNumber();
        else
            Break();
    }

    void Break()
    {
        isBroken = true;
        Singleton.Get<ScoreManager>()?.IncreaseScore(ShooterRemote.MoneyPerColumn);
        foreach (var particle in successParticle)
        {
            particle.Entity.SetParent(wall?.Entity);
            particle.Play();
        }
        foreach (var particle in breakParticleList)
            particle.Play();
        moneyObject?.Shown = false;
        myText?.Entity.Shown = false;
        // Its target may have a rest of health.
        sliceTargetBase?.CutSliceTarget();
        DestroyMe();
    }

    public void DestroyMe()
    {
        wall?.RemoveCubeOnList(this);
        detectionCollider?.On = false;
        Tween.Delay(
            SecondsToStay,
            () => Tween.Scale(Entity, SmallestSize, SecondsToShrink).WhenDone(Entity.Remove)
        );
    }

    void FireOnPlayerHit(PlayerManager player)
    {
        levelEndPlayerDetector?.TriggerEnter.Remove(FireOnPlayerHit);
        OnPlayerHit.Raise();
    }
}

using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

/// <summary>
/// Bursts at the first touch of a `Breaker` and pays. It has no health and costs the sword nothing.
/// </summary>
public abstract class BreakTargetBase : Component
{
    const int LevelOfRicherTargets = 60;
    const float MoreOfRicherTargets = 1.5f;

    /// <summary>Degrees a second about each axis.</summary>
    const float MostSpin = 180;

    /// <summary>Money.</summary>
    public int rewardValue;
    public SfxData? breakSfx;
    public Particles? breakParticleTemplate;

    /// <summary>What is touched while it is whole.</summary>
    public Collider? mainCollider;

    /// <summary>The money that is seen on it.</summary>
    public Entity? moneyMdl;
    public Particles? moneyParticle;

    /// <summary>Hears where it was touched, and the direction in which that pushes.</summary>
    public Listeners<Vector3, Vector3> OnBreak = new();

    bool isBroken;

    protected override void OnCreated()
    {
        SetRewardMultiple();
        OnBreak.Add(Break);
    }

    public void SetRewardMultiple()
    {
        int level = Records.Core.ActiveLevelNumber + 1;
        if (level >= LevelOfRicherTargets)
            rewardValue = (int)MathF.Ceiling(rewardValue * MoreOfRicherTargets);
    }

    protected override void OnHitBegan(in Contact contact)
    {
        if (isBroken || !VelmorObjectHelper.TryToGetObj<Breaker>(contact.Entity.Id, out _))
            return;
        isBroken = true;
        mainCollider?.On = false;
        FireOnBreak(contact.Point, contact.Normal);
        breakSfx?.PlaySfx();
        Burst(contact.Point, contact.Normal);
        moneyMdl?.Shown = false;
        moneyParticle?.Play();
        Pay();
    }

    public void FireOnBreak(Vector3 point, Vector3 normal)
    {
        var player = Singleton.Get<Player>();
        player?.Hand?.ImpactHand();
        if (player?.ClonePlayerHand is { } second && second.IsAlive())
            second.ImpactHand();
        OnBreak.Raise(point, normal);
    }

    public abstract void Break(Vector3 point, Vector3 normal);

    void Burst(Vector3 point, Vector3 normal)
    {
        var side = Mix.Direction(Vector3.Cross(normal, Vector3.UnitZ));
        breakParticleTemplate?.Copy(
            Entity,
            point,
            Entity.RotationTowards(Vector3.Cross(side, normal), normal)
        );
    }

    void Pay()
    {
        if (rewardValue <= 0)
            return;
        CoinSpawner.Instance?.DamageNumber?.Show(rewardValue, Entity.Position);
        if (Singleton.Get<ScoreManager>() is not { } scores)
            return;
        scores.IncreaseScore(rewardValue);
        PublisherEvents.VelmorTransactionEvent(
            "Money",
            rewardValue,
            Numbers.Round(scores.GameScore.Value),
            "Slice"
        );
    }

    /// <summary>
    /// Lets all pieces go, pushed as a whole: a push at the point of contact would set such light things
    /// whirling too fast to be seen.
    /// </summary>
    protected static void Throw(List<Body> pieces, Vector3 normal, float impulse)
    {
        foreach (var piece in pieces)
        {
            if (!piece.IsAlive())
                continue;
            piece.Release();
            piece.Add(Mix.Direction(normal) * impulse, Push.Impulse);
            var turn = new Vector3(
                Dice.Float(0, MostSpin),
                Dice.Float(0, MostSpin),
                Dice.Float(0, MostSpin)
            );
            piece.AddTurn(turn * (MathF.PI / 180), Push.Speed);
        }
    }
}

using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

/// <summary>A plunger on the road: a blow lights the fuse, which runs to its bomb.</summary>
public sealed class TNTController : Component
{
    /// <summary>Longer than any fuse burns.</summary>
    const float SecondsToStay = 10;

    /// <summary>Out of sight.</summary>
    static readonly Vector3 away = new(0, 99, 0);

    public TntBombContainer tntBombContainer = new();

    /// <summary>Seconds for the whole way.</summary>
    public float fuseDuration;

    /// <summary>Its points are what is left of the fuse, in the space that the flame moves in.</summary>
    public Line? activeFuseLine;
    public Particles? fuseParticle;
    public Particles? fuseSparkParticle;

    /// <summary>With every blow, the later ones too.</summary>
    public SfxData? hitSfx;
    public SfxData? fuseSfx;
    public Animator? plungerAnimator;
    public string plungerTrigStateName = "";
    public List<FuseInfo> fuseInfoList = [];

    bool isLit;
    Sequence? burning;

    protected override void OnFirstFrame()
    {
        tntBombContainer.Init();
        MeasureFuse();
    }

    /// <summary>A fuse that burns still never reaches the bomb then.</summary>
    protected override void OnSwitchedOff() => burning.Stop();

    void MeasureFuse()
    {
        fuseInfoList.Clear();
        var points = activeFuseLine?.Points ?? [];
        for (int i = 0; i + 1 < points.Count; i++)
            fuseInfoList.Add(
                new FuseInfo(
                    Vector3.Distance(points[i], points[i + 1]),
                    i,
                    points[i],
                    points[i + 1]
                )
            );
        float whole = fuseInfoList.Sum(part => part.distance);
        foreach (var part in fuseInfoList)
            part.SetDuration(whole, fuseDuration);
    }

    protected override void OnSensorBegan(in Contact contact)
    {
        if (!contact.IsCutter(out var cutter) || !cutter.isPlayer)
            return;
        hitSfx?.PlaySfx();
        if (isLit)
            return;
        PlungeTrigger();
        SetFuseOnFire();
        Entity.RemoveAfter(SecondsToStay);
    }

    public void PlungeTrigger() => plungerAnimator?.Play(plungerTrigStateName);

    public void SetFuseOnFire()
    {
        fuseSfx?.PlaySfx();
        isLit = true;
        burning.Stop();
        tntBombContainer.bomb?.Arm();
        if (fuseInfoList.All(part => part.duration <= 0))
        {
            tntBombContainer.bomb?.Detonate();
            return;
        }
        burning = Sequence.New().With(Ease.Linear);
        foreach (var part in fuseInfoList)
            Append(burning, part);
        burning.WhenDone(Arrive);
        fuseParticle?.Play();
        fuseSparkParticle?.Play();
    }

    /// <summary>The first point goes with the flame, and is left out when it has come to the next.</summary>
    void Append(Sequence sequence, FuseInfo part)
    {
        var points = activeFuseLine!.Points;
        sequence.Then(
            Tween
                .Value(part.vectorA, part.vectorB, part.duration, flame => points[0] = flame)
                .WhenDone(() => points.RemoveAt(0))
        );
        if (fuseParticle != null)
            sequence.With(Tween.MoveLocal(fuseParticle.Entity, part.vectorB, part.duration));
    }

    void Arrive()
    {
        tntBombContainer.bomb?.Detonate();
        if (fuseParticle.IsAlive() && fuseParticle.IsPlaying)
        {
            fuseParticle.Stop();
            fuseParticle.Entity.Position = away;
        }
        if (fuseSparkParticle.IsAlive() && fuseSparkParticle.IsPlaying)
            fuseSparkParticle.Stop();
    }
}

/// <summary>A straight part of a fuse.</summary>
public sealed class FuseInfo(float distance, int index, Vector3 vectorA, Vector3 vectorB)
{
    public float distance = distance;

    /// <summary>Of its first point.</summary>
    public int index = index;
    public Vector3 vectorA = vectorA;
    public Vector3 vectorB = vectorB;

    /// <summary>Seconds that it burns: its share of the whole.</summary>
    public float duration;

    public void SetDuration(float euclideanDistance, float fuseDuration) =>
        duration =
            euclideanDistance > 0
                ? (float)Mathc.Map(distance, 0, euclideanDistance, 0, fuseDuration)
                : 0;
}

/// <summary>The bomb of a fuse and what its blast does.</summary>
public sealed partial class TntBombContainer
{
    /// <summary>Where the blast begins; at its edge there is none left.</summary>
    public float damage;
    public float blastRadius;

    /// <summary>Seconds.</summary>
    public float blastExpandDuration;

    /// <summary>1 to 3.</summary>
    public float tntSize = 1;
    public TNTBomb? bomb;
    public Entity? tntParent;

    public void Init() => bomb?.Init(0, damage, blastRadius, blastExpandDuration);
}

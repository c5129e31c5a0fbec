using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

/// <summary>
/// A hole with a flag. Each ball that drops in pays as many pickups as the flag says, and a blade can cut the
/// flag in two.
/// </summary>
public sealed class GolfHoleController : VelmorObject<GolfHoleController>
{
    const float SecondsBetweenPickups = .2f;
    const float PickupSeconds = 1;
    const float PickupHeight = 2;

    /// <summary>Where pickups land, in turn; at least one.</summary>
    public List<Entity> moneyTargetPointList = [];
    public Entity moneySpawnPoint = null!;

    /// <summary>Of each pickup.</summary>
    public int moneyValue = 25;
    public CollectableBase collectableBp = null!;
    public SfxData? spawnMoneyOrDownBallSfx;

    // What the flag says. Content calls `MultiplierChange` when it has set the multiplier.
    public string prefix = "";
    public string suffix = "";
    public int multiplier = 1;
    public WorldText? multiplierText;
    public Renderer? flagRenderer;

    /// <summary>One for each multiplier from 1 on.</summary>
    public List<Material> flagMaterialList = [];
    public Entity? flag;

    /// <summary>Where the flag stands while the road is played.</summary>
    public Entity? targetFlagParent;

    // Its halves, and what throws them apart.
    public Body? bottomRb;
    public Body? topRb;
    public Entity? explosionPoint;
    public float force = 5;
    public float range = 1;
    public float upMod = 1;
    public List<Particles> sliceParticle = [];
    public SfxData? cutFlagSfx;

    /// <summary>With every ball that drops in.</summary>
    public List<Particles> ballParticleList = [];

    bool isCut;
    int ballCount;
    int moneyCounter;
    int targetMoneyCount;

    protected override void OnCreated() => flag?.SetParent(targetFlagParent);

    public void MultiplierChange()
    {
        multiplierText?.Text = prefix + multiplier + suffix;
        if (flagRenderer != null && flagMaterialList.Count > 0)
            flagRenderer.Shared =
            [
                flagMaterialList[Math.Clamp(multiplier - 1, 0, flagMaterialList.Count - 1)],
            ];
    }

    protected override void OnSensorBegan(in Contact contact)
    {
        if (contact.IsCutter(out var cutter) && cutter.isPlayer)
            CutFlag();
        else if (VelmorObjectHelper.TryToGetObj<GolfBallDetector>(contact.Entity.Id, out var ball))
            TakeBall(ball);
    }

    void CutFlag()
    {
        if (isCut)
            return;
        isCut = true;
        sliceParticle.ForEach(static effect => effect.Restart());
        ThrowHalf(topRb);
        ThrowHalf(bottomRb);
        cutFlagSfx?.PlaySfx();
    }

    void ThrowHalf(Body? half)
    {
        half?.Release();
        half?.Explode((explosionPoint ?? Entity).Position, force, range, upMod, Push.Speed);
    }

    void TakeBall(GolfBallDetector ball)
    {
        spawnMoneyOrDownBallSfx?.PlaySfx();
        ballParticleList.ForEach(static effect => effect.Restart());
        ball.Trigger();
        targetMoneyCount += multiplier;
        CreatePickup();
        ballCount++;
    }

    /// <summary>Two balls let two rows run at once, so each step looks again whether one is still due.</summary>
    void CreatePickup()
    {
        if (moneyCounter >= targetMoneyCount)
            return;
        if (ballCount >= moneyTargetPointList.Count)
            ballCount = 0;
        var landing = moneyTargetPointList[(moneyCounter + ballCount) % moneyTargetPointList.Count];
        var pickup = collectableBp.Copy(Entity.Parent, moneySpawnPoint.Position);
        pickup.Entity.Shown = true;
        pickup.SetValue(moneyValue);
        pickup.MyCollider?.On = false;
        Tween
            .Jump(pickup.Entity, landing.Position, PickupHeight, 1, PickupSeconds)
            .With(Ease.Linear)
            .WhenDone(() => pickup.MyCollider?.On = true);
        moneyCounter++;
        if (moneyCounter < targetMoneyCount)
            Later(SecondsBetweenPickups, CreatePickup);
    }
}

/// <summary>Gives something one of several materials by chance.</summary>
public sealed class GolfRandomMaterialSetter : Component
{
    public Renderer meshRenderer = null!;
    public List<Material> randomMaterialList = [];

    protected override void OnFirstFrame()
    {
        if (randomMaterialList.Count > 0)
            meshRenderer.Shared = [randomMaterialList.VlRandomItem()];
    }
}

using Ashbrand.Game.Presentation;

namespace Ashbrand.Game.Targets;

/// <summary>
/// A machine that raises a ramp out of the road, piece by piece with the health that it loses. The first
/// blow starts a countdown; whatever stands when it ends stays.
/// </summary>
public sealed class SliceTargetRampComponent : SliceTargetHealthChecker
{
    const string Struck = "ramp trigger hit";
    const float Depth = 6;
    const float RiseSeconds = .5f;
    const float TurnSeconds = .5f;
    const float SinkWay = 2;
    const float SinkSeconds = .5f;
    const float SinkSecondsOfKilled = 1;

    // ---- the countdown ----

    public Picture? fillImage;
    public WorldText? fillText;

    /// <summary>Seen while it runs.</summary>
    public Entity? alarmParent;

    /// <summary>How full the dial is at its start and at its end.</summary>
    public Vector2 beginTarget = new(0, 1);

    // ---- the ramp ----

    /// <summary>In the order in which they rise.</summary>
    public List<Entity> rampList = [];

    /// <summary>Another one with each blow.</summary>
    public List<Material> materialList = [];
    public List<RendererContainer> rendererList = [];
    public Entity? gear;
    public Animator? mAnimator;

    /// <summary>One for each piece; only that of the highest piece is there.</summary>
    public List<RampJumpDown> jumpDownTriggerList = [];

    /// <summary>Up the ramp or past it; there from the first piece on.</summary>
    public List<Entity> choiceTriggerList = [];

    /// <summary>What the blade strikes.</summary>
    public Collider? sliceTargetCollider;
    public Entity? arm;

    /// <summary>Seen until the first piece rises.</summary>
    public List<Entity> firstShotCloseObjectList = [];

    /// <summary>Seen from then on.</summary>
    public List<Entity> firstShotOpenObjectList = [];

    public SfxData? gearTurnSFX;
    public SfxData? tikTokSfx;
    public SfxData? alarmBellSfx;
    public SfxData? successSfx;

    readonly List<Tween> moving = [];
    int raised;
    int material;
    bool isTimeOut;
    AlarmDial? countdown;
    Tween? turning;

    /// <summary>Seconds from the first blow on.</summary>
    public float AlarmDuration { get; set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var piece in rampList)
        {
            piece.SetLocalY(-Depth);
            piece.Shown = false;
        }
        alarmParent?.Shown = false;
        Show(choiceTriggerList, false);
        Show(firstShotCloseObjectList, true);
        Show(firstShotOpenObjectList, false);
        foreach (var trigger in jumpDownTriggerList)
            trigger.Entity.Shown = false;
    }

    protected override void OnSwitchedOff()
    {
        base.OnSwitchedOff();
        countdown?.Stop();
        turning.Stop();
        foreach (var thing in moving)
            thing.Stop();
    }

    static void Show(List<Entity> things, bool areShown)
    {
        foreach (var thing in things)
            thing.Shown = areShown;
    }

    // ---- blows ----

    protected override void OnSwordHit()
    {
        if (!sliceTarget.IsAlive() || isTimeOut)
            return;
        ChangeMaterial();
        TurnGear();
        AlarmBegin();
        gearTurnSFX?.PlaySfx();
        mAnimator?.Play(Struck);
        RaisePieces(PiecesFor(sliceTarget.HealthShare));
    }

    void TurnGear()
    {
        if (gear == null)
            return;
        turning.Stop();
        var turned = gear.LocalAngles + new Vector3(0, 0, 90);
        turning = Tween.TurnLocal(gear, turned, TurnSeconds).With(Ease.OutBack);
    }

    void ChangeMaterial()
    {
        if (materialList.Count == 0)
            return;
        material = (material + 1) % materialList.Count;
        foreach (var slot in rendererList)
            slot.SetMaterial(materialList[material]);
    }

    /// <summary>Thirds and fifths of a health are never exact; a piece that is due must come.</summary>
    int PiecesFor(float healthShare) => (int)((1 - healthShare) * rampList.Count + .001f);

    void RaisePieces(int count)
    {
        if (count > 0 && raised == 0)
        {
            Show(choiceTriggerList, true);
            Show(firstShotCloseObjectList, false);
            Show(firstShotOpenObjectList, true);
        }
        while (raised < count)
            PickUpRamp(rampList[raised++]);
        for (int i = 0; i < jumpDownTriggerList.Count; i++)
            jumpDownTriggerList[i].Entity.Shown = i == raised - 1;
    }

    /// <summary>Once.</summary>
    public void PickUpRamp(Entity ramp)
    {
        if (ramp.Shown)
            return;
        ramp.Shown = true;
        moving.Add(Tween.MoveLocalY(ramp, 0, RiseSeconds).With(Ease.OutBack));
    }

    // ---- the countdown ----

    /// <summary>Once.</summary>
    public void AlarmBegin()
    {
        if (countdown != null)
            return;
        alarmParent?.Shown = true;
        tikTokSfx?.PlaySfx();
        countdown = new AlarmDial(AlarmDuration, fillText, fillImage, beginTarget);
        countdown.Start(RunOutOfTime);
    }

    void RunOutOfTime()
    {
        isTimeOut = true;
        Sink(gear, SinkSeconds);
        Sink(arm, SinkSeconds);
        alarmBellSfx?.PlaySfx();
        alarmParent?.Shown = false;
        sliceTargetCollider?.On = false;
    }

    protected override void OnTargetKilled()
    {
        successSfx?.PlaySfx();
        countdown?.Stop();
        alarmParent?.Shown = false;
        Sink(gear, SinkSecondsOfKilled);
    }

    void Sink(Entity? thing, float seconds)
    {
        if (thing.IsAlive())
            moving.Add(Tween.MoveLocalY(thing, thing.LocalPosition.Y - SinkWay, seconds));
    }
}

/// <summary>What differs from ramp to ramp.</summary>
public sealed class RampVariableContainer : Component
{
    public float alarmDuration = 1;

    /// <summary>Counts from `HealthChanged` on.</summary>
    public float health = 10;
    public SliceTargetRampComponent? sliceTargetRampComponent;
    public SliceTargetBase? sliceTargetBase;

    protected override void OnCreated() => sliceTargetRampComponent?.AlarmDuration = alarmDuration;

    public void HealthChanged() => sliceTargetBase?.health = health;
}

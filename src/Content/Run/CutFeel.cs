using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Run;

/// <summary>
/// What a cut feels like: the view is pushed along the stroke and swings back, and the sword is held
/// for a moment in what it meets.
/// </summary>
public sealed class CutFeel : Component
{
    const float SidePush = .13f;
    const float DownPush = .06f;
    const float HalfLife = 4 / 60f;
    const float SwingsASecond = 7.5f;

    const float HoldSeconds = 3 / 60f;
    const float HeldSpeed = .08f;

    /// <summary>Rows of soft things must not stop the strokes.</summary>
    const float SecondsBetweenHolds = .22f;

    const float HitStrength = .45f;
    const float DeathStrength = .8f;
    const float SolidStrength = 1.8f;
    const float BrokenStrength = 3;

    public PlayerHand? Hand;

    /// <summary>Its side tells the direction of the stroke.</summary>
    public Entity? Blade;
    public CameraRig? Views;

    /// <summary>Where the eye is from its usual place, and where it looks.</summary>
    public Vector3 EyeShift { get; set; }
    public Vector3 LookShift { get; set; }

    /// <summary>Where both are, beside the middle of the road.</summary>
    public Vector3 Aside { get; set; }

    readonly BusListener bus = new();
    float strength;
    float age;
    float side = 1;
    float bladeX;
    float held;

    /// <summary>There the hand holds a weapon that is no sword.</summary>
    bool isBehindPortal;
    Shot? pushed;
    Vector3 restOffset;
    Vector3 restLook;

    protected override void OnCreated()
    {
        bus.Hear<OnEpicSlicerLevelEnterREvent>(_ => isBehindPortal = true);
        bus.Hear<OnEpicSlicerLevelEndREvent>(_ => isBehindPortal = false);
        bus.Hear<OnSliceTargetHitREvent>(hit =>
        {
            if (hit.Sword == null && !isBehindPortal)
                return;
            Kick(StrengthOf(hit.TargetBase));
            Hold();
        });
        bus.Hear<SwordDurabilityFinishedREvent>(broken =>
        {
            Kick(BrokenStrength);
            RunEffects.Shatter(broken.Sword);
        });
    }

    static float StrengthOf(SliceTargetBase target) =>
        target.isSolid ? SolidStrength
        : target.CurrentHealth <= 0 ? DeathStrength
        : HitStrength;

    protected override void OnSwitchedOff() => bus.Leave();

    /// <summary>A weaker one doesn't end a stronger one.</summary>
    public void Kick(float newStrength)
    {
        if (newStrength < strength * Rest)
            return;
        strength = newStrength;
        age = 0;
    }

    float Rest => MathF.Pow(.5f, age / HalfLife);

    void Hold()
    {
        if (held > -SecondsBetweenHolds)
            return;
        held = HoldSeconds;
        SetPace(HeldSpeed);
    }

    void SetPace(float pace) => Hand?.handAnimator?.Speed = pace;

    protected override void OnLateFrame()
    {
        if (held > 0 && held <= Clock.Delta)
            SetPace(1);
        held -= Clock.Delta;
        FollowStroke();
        Push(strength * Rest * MathF.Cos(age * SwingsASecond * MathF.Tau));
        age += Clock.Delta;
    }

    void FollowStroke()
    {
        if (Blade is not { } blade || Hand is not { } hand)
            return;
        float x = blade.Position.X - hand.Entity.Position.X;
        if (strength * Rest < .05f && x != bladeX)
            side = MathF.Sign(x - bladeX);
        bladeX = x;
    }

    /// <summary>The rig places the view from its offsets, after this.</summary>
    void Push(float share)
    {
        if (pushed != Views?.Live)
            Take(Views?.Live);
        if (pushed == null)
            return;
        var push = new Vector3(SidePush * side, -DownPush, 0) * share + Aside;
        pushed.Offset = restOffset + EyeShift + push;
        pushed.LookOffset = restLook + LookShift + push;
    }

    void Take(Shot? live)
    {
        if (pushed != null)
            (pushed.Offset, pushed.LookOffset) = (restOffset, restLook);
        pushed = live;
        if (live != null)
            (restOffset, restLook) = (live.Offset, live.LookOffset);
    }
}

using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Progression;

/// <summary>
/// Moves the camera of a roadmap along its way while a finger drags it, and lets it glide a little
/// afterwards. Its gestures stand on the same entity and run only while a roadmap is open.
/// </summary>
public sealed class PinchAndPanController : Component
{
    const float UnitsPerMetre = 62.5f;
    const float GlideSeconds = .25f;

    /// <summary>Slower fingers leave the camera where it is.</summary>
    const float LeastGlide = .1f;

    public float maxZLimit;
    public float minZLimit;
    public Entity? movementTarget;

    /// <summary>No gesture moves anything.</summary>
    public bool disableTouch;
    public float defaultDivideValueMultiplier = 2;

    readonly PanGesture pan = new();
    readonly TurnGesture turn = new();
    float divideValueMultiplier;
    Tween? glide;

    public static PinchAndPanController? Instance { get; private set; }

    public bool DisablePan { get; set; } = true;
    public bool DisablePinch { get; set; } = true;

    /// <summary>A finger is moving the camera.</summary>
    public bool CamMotion { get; private set; }
    public Action? OnPanMovedCertainDistanceAction { get; set; }

    float Divisor => divideValueMultiplier * UnitsPerMetre;

    protected override void OnCreated()
    {
        Instance = this;
        divideValueMultiplier = defaultDivideValueMultiplier;
        pan.Changed.Add(_ => Pan());
        pan.AllowWith(turn);
        if (Get<Gestures>() is not { } gestures)
            return;
        gestures.Add(pan);
        gestures.Add(turn);
        gestures.Asked = AnswerFor;
    }

    /// <summary>Content says by their names which elements fingers pass through.</summary>
    static TouchAnswer AnswerFor(Entity touched) =>
        touched.Name.StartsWith("PassThrough", StringComparison.Ordinal) ? TouchAnswer.Refuse
        : touched.Name.StartsWith("NoPass", StringComparison.Ordinal) ? TouchAnswer.Take
        : TouchAnswer.Undecided;

    public void SetMovementTarget(Entity? target) => movementTarget = target;

    public void SetMaxMinZLimit(float minZ, float maxZ)
    {
        maxZLimit = maxZ;
        minZLimit = minZ;
    }

    /// <summary>From -99, slow, to 99, fast.</summary>
    public void ChangeDivideValueMultiplierWithRatio(float ratio) =>
        divideValueMultiplier = defaultDivideValueMultiplier * (1 - ratio / 100);

    public void ResetPosition() => MoveTo(minZLimit);

    /// <summary>Near the milestone that the player's best ore has reached.</summary>
    public void SetCollectionOpenPosition(int roadMapItemCount)
    {
        var ores = Records.Ore.ActiveTotalEarnedOreSlotsByLevelList;
        int highest = ores is { Count: > 0 } ? ores.Max() : 1;
        int place = highest % roadMapItemCount;
        SetLevelRoadmapOpenPosition(
            (float)Mathc.Map(place, 0, roadMapItemCount, minZLimit, maxZLimit)
        );
    }

    public void SetLevelRoadmapOpenPosition(float targetZPos)
    {
        if (movementTarget is { } target)
            target.LocalPosition = target.LocalPosition with { Z = targetZPos };
    }

    void Pan()
    {
        if (disableTouch || movementTarget is not { } target)
            return;
        if (pan.State == GestureState.Ended)
        {
            CamMotion = false;
            Glide(pan.DeltaY / Divisor);
        }
        else if (!DisablePan && pan.State == GestureState.Executing)
        {
            OnPanMovedCertainDistanceAction?.Invoke();
            MoveTo(target.Position.Z - pan.DeltaY / Divisor);
            CamMotion = true;
        }
    }

    void Glide(float speed)
    {
        glide.Stop();
        if (MathF.Abs(speed) <= LeastGlide || movementTarget is not { } target)
            return;
        float z = target.Position.Z;
        glide = Tween.Value(
            0,
            1,
            GlideSeconds,
            share =>
            {
                z = Limit(z + Mix.Of(speed - MathF.Sign(speed), 0, Math.Clamp(share, 0, 1)));
                MoveTo(z);
            }
        );
    }

    void MoveTo(float z)
    {
        if (movementTarget.IsAlive())
            movementTarget.Position = movementTarget.Position with { Z = Limit(z) };
    }

    /// <summary>The lower limit wins when they are crossed.</summary>
    float Limit(float z) => MathF.Max(MathF.Min(z, maxZLimit), minZLimit);

    protected override void OnRemoved() => glide.Stop();

    [OnReset]
    static void Clear() => Instance = null;
}

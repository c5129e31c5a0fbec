namespace Ashbrand.Engine;

/// The states of an animator and the ways between them; one plan serves all copies of a model.
///
///     new AnimatorPlan
///     {
///         Parameters = { ["SliceSpeed"] = 1 },
///         Layers =
///         [
///             new("Run")
///             {
///                 States = [new("Idle", idle), new("Swing", swing) { SpeedFrom = "SliceSpeed" }],
///                 Changes = [new("Idle", "Swing", If.Is("Swinging")), new("Swing", "Idle", If.Not("Swinging"))],
///             },
///         ],
///     }
public sealed class AnimatorPlan : DataAsset
{
    /// The lowest first.
    public List<AnimatorLayer> Layers = [];

    /// What parameters are before anybody sets them; all others are 0 and false.
    public Dictionary<string, float> Parameters = [];

    /// One layer without changes: code plays the states by name.
    public static AnimatorPlan Of(params ReadOnlySpan<AnimatorState> states) =>
        new() { Layers = [new AnimatorLayer("Base") { States = [.. states] }] };
}

/// A part of the motions that plays beside the others. Higher layers cover what they move.
public sealed class AnimatorLayer(string name)
{
    public string Name = name;

    /// At the start, 0 to 1.
    public float Weight = 1;

    /// The first one is the default.
    public List<AnimatorState> States = [];

    /// The first one that fits is taken.
    public List<AnimatorChange> Changes = [];
}

/// A named motion; without one nothing moves.
public sealed class AnimatorState(string name, Motion? motion = null)
{
    public string Name = name;
    public Motion? Motion = motion;
    public float Speed = 1;

    /// A parameter that multiplies the speed.
    public string SpeedFrom = "";

    /// A parameter that says how far the motion is, 0 to 1; time does not count then.
    public string PoseFrom = "";
}

/// A way from one state to another.
public sealed class AnimatorChange(string from, string to, params If[] when)
{
    /// "" for any state.
    public string From = from;
    public string To = to;

    /// All of them must hold.
    public If[] When = when;

    /// How long the two states mix.
    public float Seconds = .15f;

    /// The share of the motion after which it may leave: 1 is its end.
    public float After;
}

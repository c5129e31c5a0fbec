namespace Ashbrand.Engine;

/// <summary>
/// The states of an animator and the ways between them; one plan serves all copies of a model.
///
/// new AnimatorPlan
/// {
/// Parameters = { ["SliceSpeed"] = 1 },
/// Layers =
/// [
/// new("Run")
/// {
/// States = [new("Idle", idle), new("Swing", swing) { SpeedFrom = "SliceSpeed" }],
/// Changes = [new("Idle", "Swing", If.Is("Swinging")), new("Swing", "Idle", If.Not("Swinging"))],
/// },
/// ],
/// }
/// </summary>
public sealed class AnimatorPlan : DataAsset
{
    /// <summary>The lowest first.</summary>
    public List<AnimatorLayer> Layers = [];

    /// <summary>What parameters are before anybody sets them; all others are 0 and false.</summary>
    public Dictionary<string, float> Parameters = [];

    /// <summary>One layer without changes: code plays the states by name.</summary>
    public static AnimatorPlan Of(params ReadOnlySpan<AnimatorState> states) =>
        new() { Layers = [new AnimatorLayer("Base") { States = [.. states] }] };
}

/// <summary>A part of the motions that plays beside the others. Higher layers cover what they move.</summary>
public sealed class AnimatorLayer(string name)
{
    public string Name = name;

    /// <summary>At the start, 0 to 1.</summary>
    public float Weight = 1;

    /// <summary>The first one is the default.</summary>
    public List<AnimatorState> States = [];

    /// <summary>The first one that fits is taken.</summary>
    public List<AnimatorChange> Changes = [];
}

/// <summary>A named motion; without one nothing moves.</summary>
public sealed class AnimatorState(string name, Motion? motion = null)
{
    public string Name = name;
    public Motion? Motion = motion;
    public float Speed = 1;

    /// <summary>A parameter that multiplies the speed.</summary>
    public string SpeedFrom = "";

    /// <summary>A parameter that says how far the motion is, 0 to 1; time does not count then.</summary>
    public string PoseFrom = "";
}

/// <summary>A way from one state to another.</summary>
public sealed class AnimatorChange(string from, string to, params If[] when)
{
    /// <summary>"" for any state.</summary>
    public string From = from;
    public string To = to;

    /// <summary>All of them must hold.</summary>
    public If[] When = when;

    /// <summary>How long the two states mix.</summary>
    public float Seconds = .15f;

    /// <summary>The share of the motion after which it may leave: 1 is its end.</summary>
    public float After;
}

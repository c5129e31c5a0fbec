namespace Ashbrand.Engine;

public enum ActionType
{
    /// <summary>Begins when the value leaves its rest and ends when it comes back.</summary>
    Value,

    /// <summary>Begins with the press and ends with the release.</summary>
    Button,

    /// <summary>Tells every change and has neither begin nor end.</summary>
    PassThrough,
}

/// <summary>What a binding watches of the first finger.</summary>
public enum ActionControl
{
    Nothing,
    Touch,
    Press,
    Position,
    Delta,
}

/// <summary>Times are seconds of real time: of the begin and of this event.</summary>
public readonly record struct ActionEvent(InputAction Action, double StartTime, double Time);

/// <summary>One named thing that a finger can do.</summary>
public sealed class InputAction(
    string name,
    ActionType type,
    ActionControl control,
    bool tellsRelease,
    bool checksAtStart
)
{
    double startTime;
    bool isUnderWay;
    Vector2 known;

    public string Name { get; } = name;
    public ActionType Type { get; } = type;
    public bool IsEnabled { get; private set; }

    public Listeners<ActionEvent> Started { get; } = new();
    public Listeners<ActionEvent> Performed { get; } = new();
    public Listeners<ActionEvent> Cancelled { get; } = new();

    /// <summary>The present value; a press is (1, 0).</summary>
    public Vector2 Value =>
        control switch
        {
            ActionControl.Press => new Vector2(Pointer.IsDown ? 1 : 0, 0),
            ActionControl.Touch or ActionControl.Position => Pointer.Position,
            ActionControl.Delta => Pointer.IsDown && !Pointer.WentDown
                ? Pointer.Position - known
                : Vector2.Zero,
            _ => Vector2.Zero,
        };

    public void Enable()
    {
        if (IsEnabled)
            return;
        IsEnabled = true;
        known = checksAtStart ? Vector2.Zero : Pointer.Position;
    }

    public void Disable()
    {
        if (IsEnabled && isUnderWay)
            Tell(Cancelled);
        IsEnabled = isUnderWay = false;
    }

    internal void Run()
    {
        if (!IsEnabled)
            return;
        switch (Type)
        {
            case ActionType.Button:
                RunButton();
                break;
            case ActionType.PassThrough:
                if (HasChanged)
                    Pass();
                break;
            default:
                RunValue();
                break;
        }
        known = Pointer.Position;
    }

    bool HasChanged =>
        control switch
        {
            ActionControl.Press => Pointer.WentDown || Pointer.WentUp,
            ActionControl.Touch => Pointer.WentDown
                || Pointer.WentUp
                || (Pointer.IsDown && Pointer.Position != known),
            ActionControl.Nothing => false,
            _ => Pointer.Position != known,
        };

    void Pass()
    {
        startTime = Clock.ExactRealNow;
        Tell(Performed);
    }

    void RunButton()
    {
        if (Pointer.WentDown)
        {
            Begin();
            Tell(Performed);
        }
        if (!Pointer.WentUp || !isUnderWay)
            return;
        if (tellsRelease)
            Tell(Performed);
        End();
    }

    void RunValue()
    {
        if (!HasChanged)
            return;
        if (!isUnderWay)
            Begin();
        Tell(Performed);
        if (Value == Vector2.Zero)
            End();
    }

    void Begin()
    {
        isUnderWay = true;
        startTime = Clock.ExactRealNow;
        Tell(Started);
    }

    void End()
    {
        isUnderWay = false;
        Tell(Cancelled);
    }

    void Tell(Listeners<ActionEvent> list) =>
        list.Raise(new ActionEvent(this, startTime, Clock.ExactRealNow));

    // ---- what a description says ----

    internal static ActionType TypeOf(string? text) =>
        Enum.TryParse<ActionType>(text, ignoreCase: true, out var type) ? type : ActionType.Value;

    /// <summary>The last part of a path such as "&lt;Touchscreen&gt;/primaryTouch/press".</summary>
    internal static ActionControl ControlOf(string? path) =>
        path?[(path.LastIndexOf('/') + 1)..] switch
        {
            "press" => ActionControl.Press,
            "position" => ActionControl.Position,
            "delta" => ActionControl.Delta,
            "primaryTouch" => ActionControl.Touch,
            _ => ActionControl.Nothing,
        };
}

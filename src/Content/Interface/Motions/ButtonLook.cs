namespace Ashbrand.Content.Interface;

/// <summary>
/// Shows what state a button is in: it sinks under the finger, springs back, and turns grey while it
/// can't be used.
/// </summary>
public sealed class ButtonLook : Component
{
    const float OffDepth = .4f;

    public ButtonColour Colour = ButtonColour.White;

    /// <summary>What lies on the button and sinks with it.</summary>
    public Area? Face;

    /// <summary>A price that is too high turns red.</summary>
    public bool HasPrice;

    /// <summary>A button may be off for another reason. Without it every one that is off is too dear.</summary>
    public Func<bool>? CanPay;

    float time = Motion.ReleaseTime;
    float releasedFrom;
    ButtonColour? known;

    /// <summary>How far it is pushed in: 0 at rest, 1 all the way.</summary>
    public float Depth { get; private set; }

    public ButtonColour Shown => IsOff ? ButtonColour.Off : Colour;

    Button? button;

    bool IsOff => button is { Usable: false };

    protected override void OnSwitchedOn()
    {
        button = Get<Button>();
        Depth = 0;
        time = Motion.ReleaseTime;
        ShowColour();
        PlaceFace();
    }

    protected override void OnFrame()
    {
        if (known != Shown)
            ShowColour();
        float depth = Move(button is { IsHeld: true });
        if (depth == Depth)
            return;
        Depth = depth;
        PlaceFace();
    }

    bool wasHeld;

    float Move(bool isHeld)
    {
        if (IsOff)
            return OffDepth;
        if (isHeld != wasHeld)
        {
            // Even the shortest click is seen.
            releasedFrom = MathF.Max(Depth, .6f);
            time = 0;
            wasHeld = isHeld;
        }
        time += Clock.RealDelta;
        return isHeld ? Motion.Pressed(time) : releasedFrom * Motion.Released(time);
    }

    void PlaceFace()
    {
        if (Face == null || Get<Area>() is not { } area)
            return;
        Face.Offset = new Vector2(0, -Strokes.SinkOf(area.Extent.Y, Depth));
        float scale = 1 - Motion.PressDepth * Depth;
        Face.Entity.LocalScale = new Vector3(scale, scale, 1);
    }

    /// <summary>The letters' edge has the darkest colour of the ground.</summary>
    void ShowColour()
    {
        known = Shown;
        if (Face == null)
            return;
        bool isTooDear = HasPrice && IsOff && CanPay?.Invoke() != true;
        foreach (var label in Face.Entity.AllBelow<Label>(hidden: true))
        {
            if (label.Edge.A <= 0)
                continue;
            label.Edge = isTooDear ? ButtonColour.Red.Letters : known.Letters;
            if (HasPrice)
                label.Colour = isTooDear ? Palette.PaleRed : Engine.Colour.White;
        }
    }
}

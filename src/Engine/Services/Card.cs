namespace Ashbrand.Engine;

/// <summary>
/// A card above everything, as another program would show it: an advertisement, the question of a
/// store. While it is open it takes all input, and the game's frames and sounds stand still.
/// </summary>
abstract class Card
{
    static readonly List<Component> parts = [];
    static Card? open;
    Entity? canvas;

    public static bool IsOpen => open != null;

    public static void Open(Card card)
    {
        open = card;
        // The game would never hear that they are lifted.
        Pointer.LiftAll();
        Sound.IsPaused = true;
        card.canvas = CardParts.Canvas("Card");
        card.canvas.Survive();
        card.Draw(card.canvas);
    }

    /// <summary>Makes what is seen.</summary>
    protected abstract void Draw(Entity canvas);

    /// <summary>Once a frame of the host, in true seconds.</summary>
    protected virtual void Run(float seconds) { }

    /// <summary>The player presses Escape.</summary>
    protected virtual void GoBack() { }

    /// <summary>The process ends: the last chance to answer.</summary>
    protected virtual void Leave() { }

    public static void RunOpen(float seconds)
    {
        if (open is not { } card)
            return;
        parts.Clear();
        card.canvas!.AllBelow(parts);
        foreach (var part in parts)
            if (part.IsRunning)
                part.OnFrame();
        card.Run(seconds);
        if (open == card && Keys.WentDown(Keys.Escape))
            card.GoBack();
    }

    public static void LeaveOpen() => open?.Leave();

    protected void Close()
    {
        open = null;
        Sound.IsPaused = false;
        canvas!.Shown = false;
        canvas.Remove();
    }

    [OnReset]
    static void Clear()
    {
        open = null;
        parts.Clear();
    }
}

/*
 * `Pointer` calls `Run` once it has read the frame's touches. `Press` looks up what lies under the
 * finger, `Hold` moves the slider or scroll, and `Release` clicks the button if the finger is
 * still over it. The static fields describe a single touch from press to release, and `Forget`
 * empties them before and after it.
 */
namespace Ashbrand.Engine;

/// <summary>Gives the first finger to the button, slider or scroll below it.</summary>
static class Clicks
{
    /// <summary>Moving farther than this inside of a scroll is no click any more.</summary>
    const float ScrollStart = 20;

    static readonly List<Entity> hits = [];
    static Button? button;
    static Slider? slider;
    static Scroll? scroll;
    static Vector2 start;
    static Vector2 last;
    static bool isScrolling;

    public static void Run()
    {
        if (Pointer.WentDown)
            Press();
        else if (Pointer.IsDown)
            Hold();
        if (Pointer.WentUp)
            Release();
    }

    static Entity? Topmost
    {
        get
        {
            Interface.Hits(Pointer.Position, hits);
            return hits.Count > 0 ? hits[0] : null;
        }
    }

    static void Press()
    {
        Forget();
        if (Topmost is not { } hit)
            return;
        start = last = Pointer.Position;
        scroll = hit.Above<Scroll>();
        slider = hit.Above<Slider>();
        slider?.Follow(start);
        if (hit.Above<Button>() is { CanBeUsed: true } pressed)
        {
            button = pressed;
            button.IsHeld = true;
        }
    }

    static void Hold()
    {
        var position = Pointer.Position;
        // A slider wins over a scroll around it.
        if (slider != null)
            slider.Follow(position);
        else if (scroll != null)
            HoldScroll(position);
        last = position;
        // The button is remembered while the finger is off it, so sliding back holds it again.
        button?.IsHeld = button.CanBeUsed && IsOver(button);
    }

    static void HoldScroll(Vector2 position)
    {
        // Measured from the press, not from the last frame: 15 units away is still a click, 25
        // starts the scroll and drops the button.
        if (!isScrolling && Vector2.Distance(position, start) > ScrollStart)
        {
            isScrolling = true;
            scroll!.Hold();
            Drop();
        }
        if (isScrolling)
            scroll!.Pull(position - last);
    }

    static void Release()
    {
        // A quick flick may end in the frame of its only move.
        if (slider == null && scroll != null && button != null)
            HoldScroll(Pointer.Position);
        var clicked = button is { CanBeUsed: true } held && IsOver(held) ? held : null;
        if (isScrolling)
            scroll!.LetGo();
        // Comes before the click, which then runs with this touch already cleared; the local
        // `clicked` keeps the button that `Forget` drops.
        Forget();
        clicked?.Press();
    }

    static bool IsOver(Button target) => Topmost is { } hit && hit.Above<Button>() == target;

    static void Drop()
    {
        button?.IsHeld = false;
        button = null;
    }

    [OnReset]
    static void Forget()
    {
        Drop();
        slider = null;
        scroll = null;
        isScrolling = false;
    }
}

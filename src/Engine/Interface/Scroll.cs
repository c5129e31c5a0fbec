namespace Ashbrand.Engine;

/// <summary>
/// A window over something longer than itself: the first area below it. The finger moves it.
/// </summary>
public sealed class Scroll : Arranger
{
    const float StopSpeed = 20;

    /// <summary>What is left of the speed after a second without a finger.</summary>
    const float Glide = .05f;

    /// <summary>How fast content that was pulled past its end comes back.</summary>
    const float Return = 14;
    const float PulledPastEnd = .35f;

    /// <summary>1 is the top, 0 the bottom; sideways 0 is the left end.</summary>
    public float Place = 1;
    public bool Sideways;

    float speed;
    bool isHeld;

    /// <summary>How much of the content is out of sight.</summary>
    float hidden;

    public Scroll() => TakesHits = true;

    /// <summary>Lays out at once.</summary>
    public void Refresh()
    {
        if (Get<Area>() is { } area)
            area.LayOutAgain();
    }

    internal override void Arrange(Area area)
    {
        if (Content() is not { } content)
            return;
        // The content may get longer by its own stack first.
        var inside = area.Inside;
        var extent = content.ExtentIn(inside);
        hidden = MathF.Max(0, Sideways ? extent.X - inside.Width : extent.Y - inside.Height);
        var middle = Sideways
            ? new Vector2(inside.Left + extent.X / 2 - Place * hidden, inside.Centre.Y)
            : new Vector2(inside.Centre.X, inside.Top - extent.Y / 2 + (1 - Place) * hidden);
        content.PutInto(inside, middle);
    }

    Area? Content()
    {
        foreach (var child in Entity.ChildList)
            if (child.Shown && child.Get<Area>() is { } area)
                return area;
        return null;
    }

    internal void Hold()
    {
        isHeld = true;
        speed = 0;
    }

    internal void Pull(Vector2 way)
    {
        float distance = Sideways ? -way.X : -way.Y;
        if (Place is < 0 or > 1)
            distance *= PulledPastEnd;
        Advance(distance);
        if (Clock.RealDelta > 0)
            speed = Mix.Of(speed, distance / Clock.RealDelta, .5f);
    }

    internal void LetGo() => isHeld = false;

    void Advance(float distance)
    {
        if (hidden > 0)
            Place += distance / hidden;
    }

    protected internal override void OnFrame()
    {
        if (isHeld || hidden <= 0)
            return;
        float seconds = Clock.RealDelta;
        if (Place is < 0 or > 1)
        {
            speed = 0;
            float end = Math.Clamp(Place, 0, 1);
            Place = Mix.Of(Place, end, Return * seconds);
            if (MathF.Abs(Place - end) * hidden < .5f)
                Place = end;
            return;
        }
        if (MathF.Abs(speed) < StopSpeed)
            return;
        Advance(speed * seconds);
        speed *= MathF.Pow(Glide, seconds);
    }

    protected internal override void OnSwitchedOff()
    {
        isHeld = false;
        speed = 0;
    }
}

namespace Ashbrand.Engine;

/// <summary>Lays its shown children out in order: from the top or from the left.</summary>
public sealed class Stack : Arranger
{
    public bool Vertical = true;
    public float Gap;

    /// <summary>Free space before the first child and, with `Fits`, after the last one.</summary>
    public float Margin;

    /// <summary>More than one makes a grid: rows for a vertical stack, columns for the other.</summary>
    public int Lanes = 1;

    /// <summary>Where all of them stand when the area has room left.</summary>
    public Align Packing = Align.Left;

    /// <summary>Whether the area gets as long as its children need; a scroll wants that.</summary>
    public bool Fits;

    readonly List<Area> shown = [];

    internal override void Arrange(Area area)
    {
        CollectShown();
        if (shown.Count == 0)
            return;
        var inside = area.Inside;
        float length = LengthOf(inside);
        float room = Vertical ? inside.Height : inside.Width;
        if (Fits && MathF.Abs(room - length) > .01f)
        {
            Stretch(area, length - room);
            return;
        }
        float place = Margin + (Fits ? 0 : MathF.Max(0, room - length) * (int)Packing / 2);
        for (int i = 0; i < shown.Count; i += Lanes)
        {
            float thickness = ThicknessOf(i, inside);
            for (int lane = 0; lane < Lanes && i + lane < shown.Count; lane++)
                shown[i + lane].PutInto(inside, Middle(inside, place + thickness / 2, lane));
            place += thickness + Gap;
        }
    }

    /// <summary>The area is laid out anew with its new size before anything is drawn.</summary>
    void Stretch(Area area, float more)
    {
        area.Size += Vertical ? new Vector2(0, more) : new Vector2(more, 0);
        area.LayOutAgain();
    }

    /// <summary>With nothing to fit around it needs no room, nor a gap.</summary>
    bool IsEmpty
    {
        get
        {
            CollectShown();
            return shown.Count == 0;
        }
    }

    void CollectShown()
    {
        shown.Clear();
        foreach (var child in Entity.ChildList)
            if (
                child is { Shown: true, IsLeaving: false }
                && child.Get<OutOfLayout>() is not { On: true }
                && child.Get<Stack>() is not { Fits: true, IsEmpty: true }
                && child.Get<Area>() is { } area
            )
                shown.Add(area);
    }

    float LengthOf(Rect inside)
    {
        float length = Margin * 2 - Gap;
        for (int i = 0; i < shown.Count; i += Lanes)
            length += ThicknessOf(i, inside) + Gap;
        return length;
    }

    /// <summary>The thickest child of one row decides.</summary>
    float ThicknessOf(int first, Rect inside)
    {
        float most = 0;
        for (int i = first; i < Math.Min(first + Lanes, shown.Count); i++)
        {
            var extent = shown[i].ExtentIn(inside);
            most = MathF.Max(most, Vertical ? extent.Y : extent.X);
        }
        return most;
    }

    Vector2 Middle(Rect inside, float along, int lane)
    {
        float across = (lane + .5f) / Lanes;
        return Vertical
            ? new Vector2(inside.X + inside.Width * across, inside.Top - along)
            : new Vector2(inside.X + along, inside.Top - inside.Height * across);
    }
}

/// <summary>Leaves an element out of its parent's stack while it is on.</summary>
public sealed class OutOfLayout : Component;

namespace Ashbrand.Engine;

/// <summary>
/// The rectangle of an element. The picture is always 1080 wide, its origin is bottom left, y goes
/// up. An area without a parent area is a full-screen canvas of its own.
///
/// The place of its entity and `Offset` are two views of the same thing: whichever was written last
/// counts. So tweens and code may move an element like anything else, and the place of an entity on
/// the screen is where its pivot is.
/// </summary>
public sealed class Area : Component
{
    /// <summary>Shares of the parent that the corners hang on.</summary>
    public Vector2 AnchorMin = new(.5f, .5f);
    public Vector2 AnchorMax = new(.5f, .5f);

    /// <summary>
    /// The point of the area that `Offset` places and about which it turns and grows. When it
    /// changes, that point keeps its place.
    /// </summary>
    public Vector2 Pivot = new(.5f, .5f);
    public Vector2 Offset;

    /// <summary>What it has beyond the distance of its anchors.</summary>
    public Vector2 Size = new(100, 100);

    /// <summary>For canvases: the higher one is drawn later.</summary>
    public int Order;

    /// <summary>Stands in the world at its entity's place, this many metres a unit; takes no hits.</summary>
    public float MetresPerUnit;

    bool isArranged;
    bool staysHere;
    Vector2 knownOffset;
    Vector2 knownAnchor;
    Vector3 knownPosition;
    Vector2 slot;
    bool hasSlot;

    /// <summary>In interface units on the screen.</summary>
    public Rect Rect
    {
        get
        {
            Refresh();
            return Inside.Through(Place);
        }
    }

    /// <summary>Its own width and height, however it is scaled.</summary>
    public Vector2 Extent
    {
        get
        {
            Refresh();
            return Inside.Size;
        }
    }

    /// <summary>Around its own pivot, before it is placed.</summary>
    internal Rect Inside { get; private set; }

    /// <summary>From its own space to the canvas.</summary>
    internal Matrix3x2 Place { get; private set; } = Matrix3x2.Identity;

    /// <summary>How long a unit is in the space of the entities: 1 on the screen.</summary>
    internal float Unit { get; private set; } = 1;

    internal bool IsCanvas => Surrounding == null;

    Area? Surrounding
    {
        get
        {
            for (var entity = Entity.Parent; entity != null; entity = entity.Parent)
                if (entity.Get<Area>() is { } area)
                    return area;
            return null;
        }
    }

    /// <summary>Whoever makes an element reads its place at once.</summary>
    protected internal override void OnSwitchedOn()
    {
        Interface.Note(this);
        if (!isArranged)
            Refresh();
    }

    protected internal override void OnSwitchedOff() => Interface.Forget(this);

    /// <summary>The place that its entity was given counts, although it was never laid out.</summary>
    internal void StayHere() => staysHere = true;

    /// <summary>Brings this area and those around it up to date.</summary>
    void Refresh()
    {
        var around = Surrounding;
        around?.Refresh();
        around?.LayOutChildren();
        Arrange(around);
    }

    internal void LayOut(Area? around)
    {
        Arrange(around);
        LayOutChildren();
        LayOutBelow(Entity);
    }

    void LayOutBelow(Entity entity)
    {
        var children = entity.ChildList;
        for (int i = 0; i < children.Count; i++)
        {
            if (!children[i].Shown)
                continue;
            if (children[i].Get<Area>() is { } area)
                area.LayOut(this);
            else
                LayOutBelow(children[i]);
        }
    }

    /// <summary>Stacks and scrolls say where the children stand.</summary>
    void LayOutChildren()
    {
        foreach (var component in Entity.ComponentList)
            if (component is Arranger { On: true } arranger)
                arranger.Arrange(this);
    }

    void Arrange(Area? around)
    {
        if (around != null)
            Arrange(around.Inside, AnchorMin, AnchorMax, Size, around.Unit);
        else if (MetresPerUnit > 0)
            StandInWorld();
        else
            Arrange(
                new Rect(0, 0, Interface.Size.X, Interface.Size.Y),
                Vector2.Zero,
                Vector2.One,
                Vector2.Zero,
                1
            );
        Place = around == null && MetresPerUnit > 0 ? Matrix3x2.Identity : PlaceIn(around);
    }

    void StandInWorld()
    {
        Unit = MetresPerUnit;
        Inside = new Rect(-Pivot.X * Size.X, -Pivot.Y * Size.Y, Size.X, Size.Y);
        isArranged = true;
    }

    void Arrange(Rect around, Vector2 low, Vector2 high, Vector2 size, float unit)
    {
        size += (high - low) * around.Size;
        Unit = unit;
        Inside = new Rect(-Pivot.X * size.X, -Pivot.Y * size.Y, size.X, size.Y);

        var anchor = new Vector2(around.X, around.Y) + around.Size * (low + (high - low) * Pivot);
        var position = Entity.LocalPosition;
        bool wasMoved = staysHere || position != knownPosition && Offset == knownOffset;
        if (!isArranged)
        {
            knownAnchor = anchor;
            wasMoved = staysHere;
        }
        staysHere = false;
        if (wasMoved)
            Offset = new Vector2(position.X, position.Y) / unit - knownAnchor;
        if (!wasMoved || anchor != knownAnchor)
        {
            var goal = (anchor + Offset) * unit;
            if (position.X != goal.X || position.Y != goal.Y)
                Entity.LocalPosition = position with { X = goal.X, Y = goal.Y };
        }
        knownPosition = Entity.LocalPosition;
        knownOffset = Offset;
        knownAnchor = anchor;
        isArranged = true;
    }

    /// <summary>
    /// Plain entities between two areas only move what is below them. A canvas takes no notice of
    /// what its entity hangs on in the world.
    /// </summary>
    Matrix3x2 PlaceIn(Area? around)
    {
        var place = Flat(Entity);
        if (around == null)
            return place;
        for (
            var entity = Entity.Parent;
            entity != null && entity != around.Entity;
            entity = entity.Parent
        )
            place *= Flat(entity);
        return place * around.Place;
    }

    /// <summary>
    /// An entity's place as the eye sees it from the front: what turns about x or y gets narrow.
    /// </summary>
    Matrix3x2 Flat(Entity entity)
    {
        var position = entity.LocalPosition / Unit;
        var scale = entity.LocalScale;
        if (entity.LocalRotation.IsIdentity)
            return new Matrix3x2(scale.X, 0, 0, scale.Y, position.X, position.Y);
        var turn = Matrix4x4.CreateFromQuaternion(entity.LocalRotation);
        return new Matrix3x2(
            turn.M11 * scale.X,
            turn.M12 * scale.X,
            turn.M21 * scale.Y,
            turn.M22 * scale.Y,
            position.X,
            position.Y
        );
    }

    /// <summary>
    /// Whether a point of the canvas lies inside; nothing lies inside of an area without size.
    /// </summary>
    internal bool Covers(Vector2 point) =>
        Matrix3x2.Invert(Place, out var back) && Inside.Holds(Vector2.Transform(point, back));

    // ---- for stacks and scrolls ----

    internal Vector2 ExtentIn(Rect around) => Size + (AnchorMax - AnchorMin) * around.Size;

    /// <summary>Brings everything up to date after its own size changed.</summary>
    internal void LayOutAgain()
    {
        Refresh();
        LayOutChildren();
    }

    /// <summary>
    /// Moves its middle to a point of the area around it. A child that something else moved away
    /// since stays there until its slot changes.
    /// </summary>
    internal void PutInto(Rect around, Vector2 middle)
    {
        var pivot = middle + (Pivot - new Vector2(.5f)) * ExtentIn(around);
        var anchor =
            new Vector2(around.X, around.Y)
            + around.Size * (AnchorMin + (AnchorMax - AnchorMin) * Pivot);
        if (hasSlot && slot == pivot - anchor)
            return;
        Offset = slot = pivot - anchor;
        hasSlot = true;
        // Its old place must not count as a move of its own.
        knownOffset = new Vector2(float.NaN);
    }
}

/*
 * Computes the face that a plane leaves where it cuts a prop, and adds that same face to both
 * halves. The constructor intersects the triangles with the plane, flattens the cuts to 2D and
 * keeps an outline for each triangle group that is large enough, sorted by falling area. Where
 * outlines overlap, the first in that order owns the spot. AddCaps then fills the owned areas with
 * flesh in horizontal strips and lays bands over it along the outlines that are still visible.
 * Both steps work in the same two axes and return to space only when they write quads.
 */
namespace Ashbrand.Content.Shaping;

/// <summary>What a cut face shows: bands from the outside inwards, then the flesh.</summary>
public sealed record Inside(int Flesh, params (float Width, int Colour)[] Bands)
{
    public float Gloss { get; init; } = .06f;

    /// <summary>Below every colour of the surface, not only below the main one.</summary>
    public bool IsEverywhere { get; init; }
}

/// <summary>
/// The face that a cut leaves in a prop: the outlines of its shells, filled with what is inside.
/// Shells that overlap are joined: the larger one owns the shared area.
/// </summary>
public sealed class CrossSection
{
    /// <summary>Part of the face between two edges.</summary>
    sealed record Strip(Edge Left, Edge Right, Inside Inside, float Low)
    {
        /// <summary>
        /// Settable because Continue lets a strip grow upwards in place while the same two edges
        /// bound it.
        /// </summary>
        public float High { get; set; }

        /// <summary>Nothing lies beyond this edge; bands cover what the flesh leaves free there.</summary>
        public bool IsLeftFree { get; init; }
        public bool IsRightFree { get; init; }

        /// <summary>
        /// Where the flesh begins and ends at height y. A free edge moves inwards by at most a
        /// fifth of the width there, so narrow tips keep some flesh: a width of .02 loses no more
        /// than .004 on each side. Where the edges have met or crossed, the limit is 0.
        /// </summary>
        public (float Left, float Right) At(float y)
        {
            float left = Left.XAt(y);
            float right = Right.XAt(y);
            float most = MathF.Max(0, right - left) * .2f;
            return (
                left + (IsLeftFree ? MathF.Min(Aside(Left), most) : 0),
                right - (IsRightFree ? MathF.Min(Aside(Right), most) : 0)
            );
        }

        /// <summary>
        /// Turns the inset, which is measured at right angles to the edge, into a sideways shift at
        /// constant height. An upright edge gives .008, one at 45 degrees .008 * 1.41 = .0113. A
        /// level edge would divide by zero, but Strips leaves those out.
        /// </summary>
        static float Aside(in Edge edge) =>
            FleshInset * Vector2.Distance(edge.From, edge.To) / (edge.High - edge.Low);
    }

    const float Tiny = 1e-5f;
    const float SmallestArea = 2e-4f;
    const float SmallestOpenShare = .05f;

    /// <summary>Neighbouring strips overlap by this much, or hairlines would show between them.</summary>
    const float Overlap = 4e-4f;

    /// <summary>Flesh up to the very outline would flicker along it.</summary>
    const float FleshInset = .008f;

    readonly Plane plane;
    readonly Vector3 origin;
    readonly Vector3 right;
    readonly Vector3 up;
    /// <summary>
    /// Largest first once the constructor is done; a shell's index is its rank when areas are
    /// shared out.
    /// </summary>
    readonly List<Outline> shells = [];

    /// <summary>`insideOf` answers what a shell with this surface colour shows when it is cut.</summary>
    public CrossSection(MeshBuilder prop, Plane plane, Func<uint, Inside> insideOf)
    {
        this.plane = plane;
        // This point lies on the plane only if the normal has length 1.
        origin = -plane.D * plane.Normal;
        // The helper must not be nearly parallel to the normal, or the cross product below would
        // shrink towards zero.
        var helper = MathF.Abs(plane.Normal.Y) < .9f ? Vector3.UnitY : Vector3.UnitX;
        right = Vector3.Normalize(Vector3.Cross(helper, plane.Normal));
        up = Vector3.Cross(plane.Normal, right);
        foreach (var triangles in prop.Triangles.GroupBy(triangle => triangle.Group))
            AddShell([.. triangles], insideOf);
        // Slab and Owner both take the first shell that contains a point, so this order is what
        // makes the larger one win.
        shells.Sort((a, b) => b.Area.CompareTo(a.Area));
        // Measured against the largest shell, which therefore always stays, even if it is open.
        // Closed shells are kept at any share.
        float smallestOpen = shells.Count == 0 ? 0 : shells[0].Area * SmallestOpenShare;
        shells.RemoveAll(shell => shell.IsOpen && shell.Area < smallestOpen);
    }

    void AddShell(List<Triangle> triangles, Func<uint, Inside> insideOf)
    {
        var edges = new List<Edge>();
        foreach (var triangle in triangles)
            AddCut(edges, triangle);
        if (edges.Count < 2)
            return;
        bool isOpen = Outline.CloseLoops(edges);
        // Half the sum of the cross products is an area only for closed loops, so CloseLoops has
        // to run first. Loops that run the other way, such as holes, subtract.
        float area = MathF.Abs(edges.Sum(edge => Edge.Cross(edge.From, edge.To)) / 2);
        if (area < SmallestArea)
            return;
        shells.Add(
            new Outline
            {
                Inside = insideOf(MainColour(triangles)),
                Edges = edges,
                Area = area,
                IsOpen = isOpen,
            }
        );
    }

    /// <summary>
    /// The colour with the most surface, not the most triangles. The list must not be empty.
    /// </summary>
    public static uint MainColour(List<Triangle> triangles)
    {
        // Twice the area, which is enough for comparing.
        static float Size(Triangle triangle) =>
            Vector3.Cross(triangle.B - triangle.A, triangle.C - triangle.A).Length();
        return triangles.GroupBy(triangle => triangle.ColourA).MaxBy(group => group.Sum(Size))!.Key;
    }

    void AddCut(List<Edge> edges, in Triangle triangle)
    {
        Span<Vector3> corners = [triangle.A, triangle.B, triangle.C];
        Span<Vector3> hits = [default, default];
        int count = 0;
        // Each corner counts as either above or below, so a triangle has two crossed sides or
        // none.
        for (int i = 0; i < 3; i++)
            if (Crosses(corners[i], corners[(i + 1) % 3], out var hit) && count < 2)
                hits[count++] = hit;
        if (count < 2)
            return;
        // The triangle's own facing decides which way its edge runs. Edges of neighbours then
        // follow one another around the shell, which the windings and the outward directions rely
        // on.
        var normal = Vector3.Cross(triangle.B - triangle.A, triangle.C - triangle.A);
        var direction = Vector3.Cross(plane.Normal, normal);
        bool turned = Vector3.Dot(hits[1] - hits[0], direction) < 0;
        var from = Flatten(hits[turned ? 1 : 0]);
        var to = Flatten(hits[turned ? 0 : 1]);
        if (Vector2.DistanceSquared(from, to) > Tiny * Tiny)
            edges.Add(new Edge(from, to));
    }

    /// <summary>
    /// Neighbouring triangles must get the very same point, so the ends are taken in a fixed order.
    /// </summary>
    bool Crosses(Vector3 a, Vector3 b, out Vector3 hit)
    {
        hit = default;
        float heightA = Plane.DotCoordinate(plane, a);
        float heightB = Plane.DotCoordinate(plane, b);
        // A corner exactly on the plane counts as above, so the two heights differ below and the
        // division is sound.
        if (heightA >= 0 == heightB >= 0)
            return false;
        if (heightA > heightB)
            (a, b, heightA, heightB) = (b, a, heightB, heightA);
        // The lower end comes first here. Heights of -1 and 3 give -1 / -4 = .25, a quarter of the
        // way up.
        hit = a + (b - a) * (heightA / (heightA - heightB));
        return true;
    }

    Vector2 Flatten(Vector3 point)
    {
        var offset = point - origin;
        return new Vector2(Vector3.Dot(offset, right), Vector3.Dot(offset, up));
    }

    /// <summary>
    /// Undoes Flatten for points on the plane.
    /// </summary>
    Vector3 Lift(Vector2 point) => origin + right * point.X + up * point.Y;

    /// <summary>Closes both halves of the prop with the same face.</summary>
    public void AddCaps(MeshBuilder above, MeshBuilder below)
    {
        var face = new CutFace(above, below, plane.Normal);
        AddFlesh(face);
        AddBands(face);
    }

    void AddFlesh(CutFace face)
    {
        foreach (var strip in Strips())
        {
            // Only the lower end is extended, so each strip reaches a little under the one above
            // it into the one below.
            float low = strip.Low - Overlap;
            var (lowLeft, lowRight) = strip.At(low);
            var (highLeft, highRight) = strip.At(strip.High);
            face.Fill(strip.Inside.Flesh, strip.Inside.Gloss, layer: 1);
            face.Quad(
                Lift(new(lowLeft, low)),
                Lift(new(lowRight, low)),
                Lift(new(highRight, strip.High)),
                Lift(new(highLeft, strip.High))
            );
        }
    }

    /// <summary>Sweeps the plane from low to high and cuts it into strips with one owner each.</summary>
    List<Strip> Strips()
    {
        // Level edges are left out: they bound nothing to the left or right, and the strips above
        // and below end at their height anyway.
        var edges = new List<(Edge Edge, int Shell)>();
        for (int i = 0; i < shells.Count; i++)
            foreach (var edge in shells[i].Edges)
                if (edge.High - edge.Low > Tiny)
                    edges.Add((edge, i));
        var done = new List<Strip>();
        var open = new List<Strip>();
        var heights = Heights(edges);
        for (int i = 0; i + 1 < heights.Count; i++)
            open = Continue(open, Slab(edges, heights[i], heights[i + 1]), done);
        // What is still open at the top has no further slab to finish it.
        done.AddRange(open);
        return done;
    }

    /// <summary>
    /// The heights where the order of edges from left to right can change: their ends and their
    /// crossings. Between two neighbouring heights no edges cross.
    /// </summary>
    static List<float> Heights(List<(Edge Edge, int Shell)> edges)
    {
        var heights = new List<float>();
        for (int i = 0; i < edges.Count; i++)
        {
            var edge = edges[i].Edge;
            heights.Add(edge.From.Y);
            heights.Add(edge.To.Y);
            for (int j = i + 1; j < edges.Count; j++)
                if (edge.Meets(edges[j].Edge, out float share))
                    heights.Add(edge.From.Y + (edge.To.Y - edge.From.Y) * share);
        }
        heights.Sort();
        var distinct = new List<float>();
        foreach (float height in heights)
            if (distinct.Count == 0 || height - distinct[^1] > Tiny)
                distinct.Add(height);
        return distinct;
    }

    /// <summary>
    /// Walks one slab from left to right and emits a strip whenever the owner changes. With a large
    /// shell from 0 to 10 and a smaller one from 8 to 12, the edge at 8 changes nothing, the one at
    /// 10 ends the large shell's strip, and the one at 12 ends a strip from 10 to 12.
    /// </summary>
    List<Strip> Slab(List<(Edge Edge, int Shell)> edges, float low, float high)
    {
        // The order at half height holds for the whole slab, and no edge ends there.
        float middle = (low + high) / 2;
        var active = edges
            .Where(entry => entry.Edge.Low < middle && entry.Edge.High > middle)
            .OrderBy(entry => entry.Edge.XAt(middle))
            .ToList();
        var strips = new List<Strip>();
        var windings = new int[shells.Count];
        Inside? owner = null;
        Edge left = default;
        bool isLeftFree = false;
        foreach (var (edge, shell) in active)
        {
            windings[shell] += edge.Winding;
            int first = Array.FindIndex(windings, winding => winding != 0);
            var next = first < 0 ? null : shells[first].Inside;
            if (ReferenceEquals(next, owner))
                continue;
            if (owner != null)
                strips.Add(
                    new Strip(left, edge, owner, low)
                    {
                        High = high,
                        IsLeftFree = isLeftFree && owner.Bands.Length > 0,
                        IsRightFree = next == null && owner.Bands.Length > 0,
                    }
                );
            // Has to be read before the owner is replaced: no owner so far means that nothing lies
            // to the left.
            isLeftFree = owner == null;
            owner = next;
            left = edge;
        }
        return strips;
    }

    /// <summary>Strips that keep both their edges grow; the others are finished.</summary>
    static List<Strip> Continue(List<Strip> open, List<Strip> slab, List<Strip> done)
    {
        var next = new List<Strip>();
        foreach (var strip in slab)
        {
            // Compares a copy moved to the new slab's heights, so only edges, content and free
            // sides decide.
            var same = open.Find(old => old with { Low = strip.Low, High = strip.High } == strip);
            if (same == null)
            {
                next.Add(strip);
                continue;
            }
            same.High = strip.High;
            open.Remove(same);
            next.Add(same);
        }
        done.AddRange(open);
        return next;
    }

    void AddBands(CutFace face)
    {
        foreach (var shell in shells)
        {
            var inwards = shell.InwardDirections();
            foreach (var edge in shell.Edges)
            foreach (var piece in Pieces(edge))
                if (IsOutline(piece, edge.Outwards(), shell.Inside))
                    AddBandPiece(face, shell, piece, inwards);
        }
    }

    /// <summary>Cuts an edge where other shells cross it.</summary>
    IEnumerable<Edge> Pieces(Edge edge)
    {
        // The shell's own edges are tested too. The ends 0 and 1 make an uncrossed edge come out
        // as one piece.
        var shares = new List<float> { 0, 1 };
        foreach (var shell in shells)
        foreach (var other in shell.Edges)
            if (edge.Meets(other, out float share))
                shares.Add(share);
        shares.Sort();
        for (int i = 0; i + 1 < shares.Count; i++)
            yield return new Edge(
                Vector2.Lerp(edge.From, edge.To, shares[i]),
                Vector2.Lerp(edge.From, edge.To, shares[i + 1])
            );
    }

    /// <summary>
    /// Bands belong only where this content ends. An edge buried in a larger shell has that shell's
    /// content on both sides and gets none.
    /// </summary>
    bool IsOutline(in Edge piece, Vector2 outwards, Inside inside)
    {
        // One sample is enough, because the piece was cut wherever another edge crosses it.
        var middle = (piece.From + piece.To) / 2;
        bool ownsInside = Owner(middle - outwards * Outline.Probe) == inside;
        return ownsInside && Owner(middle + outwards * Outline.Probe) != inside;
    }

    /// <summary>
    /// Must follow the same rule as Slab, or bands and flesh would disagree about who owns a spot.
    /// </summary>
    Inside? Owner(Vector2 point)
    {
        foreach (var shell in shells)
            if (shell.Winding(point) != 0)
                return shell.Inside;
        return null;
    }

    static Vector2 Inwards(
        Dictionary<Vector2, Vector2> directions,
        Vector2 corner,
        Vector2 straight
    )
    {
        // Without a usable direction for the corner, for example when its neighbours nearly cancel
        // out, the piece goes straight inwards.
        if (!directions.TryGetValue(corner, out var sum) || sum.LengthSquared() < .1f)
            return straight;
        // Lengthened so that the band keeps its width along the edge: at a right angle the dot
        // product is .707 and the length 1.41. The .5 stops sharp corners at twice the width.
        var direction = Vector2.Normalize(sum);
        return direction / MathF.Max(.5f, Vector2.Dot(direction, straight));
    }

    void AddBandPiece(
        CutFace face,
        Outline shell,
        in Edge piece,
        Dictionary<Vector2, Vector2> inwards
    )
    {
        var straight = -piece.Outwards();
        var from = Inwards(inwards, piece.From, straight);
        var to = Inwards(inwards, piece.To, straight);
        // Bands stop where the shell has no more room; one that would begin beyond that collapses
        // to nothing.
        float roomFrom = shell.Room(piece.From, from);
        float roomTo = shell.Room(piece.To, to);
        float reached = 0;
        for (int band = 0; band < shell.Inside.Bands.Length; band++)
        {
            var (width, colour) = shell.Inside.Bands[band];
            // Below the band before it, but not up to the outline: it would flicker along it.
            float begin = reached * .7f;
            var outerFrom = piece.From + from * MathF.Min(begin, roomFrom);
            var outerTo = piece.To + to * MathF.Min(begin, roomTo);
            // Widths add up. Bands of .02 and .03 cover 0 to .02 and .014 to .05, the second
            // starting at .7 of .02.
            reached += width;
            var innerFrom = piece.From + from * MathF.Min(reached, roomFrom);
            var innerTo = piece.To + to * MathF.Min(reached, roomTo);
            // The outermost also lies flush with the surface: no slit is left between them.
            for (int layer = band == 0 ? 0 : 1; layer < 2; layer++)
            {
                // Outer bands lie higher. With two bands the outermost gets 0 and 3, the inner one
                // 2, both above the flesh at 1 apart from the flush copy.
                int height = layer * (shell.Inside.Bands.Length - band + 1);
                face.Fill(colour, shell.Inside.Gloss, height);
                face.Quad(Lift(outerFrom), Lift(outerTo), Lift(innerTo), Lift(innerFrom));
            }
        }
    }
}

/*
 * Turns effects into quads for the sprite shader, all in one batch that Flush draws. Begin has to
 * come first, since the stored viewer turns sprites, beams and soft trails towards the eye and
 * gives the stars their centre. Particles, lines, stars and ground shades go through Add with one
 * colour pair for the whole quad. Trails are rounded into a chain of edges by EdgeAt and go
 * through AddRibbon, because each end of a ribbon has its own colour and age.
 */
namespace Ashbrand.Desktop.Drawing;

/// <summary>
/// Draws particles, trails, lines, stars and soft shades. `light` is the share that only adds light:
/// 0 covers what lies behind.
/// </summary>
sealed class Sprites
{
    /// <summary>
    /// Shares of the quad's half side: the ring starts to show at .71 and has its full cover at .71
    /// + .12 = .83.
    /// </summary>
    const float RingStart = .71f;
    const float RingEdge = .12f;
    const float RingInFront = 2.4f;
    /// <summary>
    /// Counted from the eye, so the stars travel with the viewer and never come nearer.
    /// </summary>
    const float StarDistance = 150;

    /// <summary>Between two places of a blade the way is drawn round, not straight.</summary>
    const int StepsBetweenPoses = 4;

    /// <summary>
    /// In order around the quad. The shader gets the same numbers as its `corner.xy`, so they have
    /// to stay between -1 and 1.
    /// </summary>
    static readonly Vector2[] corners = [new(-1, -1), new(1, -1), new(1, 1), new(-1, 1)];
    /// <summary>
    /// GroundShade takes only the lower 24 bits and puts its own opacity into the top byte.
    /// </summary>
    static readonly uint shade = Tint.Of(0x3A2C80);

    readonly QuadBatch quads = new(SpriteShader.Fragment);
    /// <summary>
    /// The poses of the trail being drawn, so that EdgeAt can reach neighbours by index. Each Draw
    /// of a trail refills it.
    /// </summary>
    readonly List<Trail.Pose> way = [];
    Viewer viewer;

    public void Begin(in Viewer viewer, bool isPicture)
    {
        this.viewer = viewer;
        quads.IsPicture = isPicture;
        quads.View = viewer.ViewProjection;
    }

    public void Flush() => quads.Flush();

    /// <summary>
    /// `right` and `up` are half sides: the quad reaches from the centre by each of them both ways,
    /// so a `right` of length 2 makes it 4 wide.
    /// </summary>
    void Add(
        Vector3 centre,
        Vector3 right,
        Vector3 up,
        SpriteKind kind,
        uint colour,
        uint edge,
        float light,
        Vector2 detail = default
    )
    {
        var quad = quads.NextQuad();
        for (int i = 0; i < 4; i++)
            quad[i] = new QuadVertex
            {
                Position = centre + right * corners[i].X + up * corners[i].Y,
                Corner = new(corners[i], (int)kind, light),
                Detail = new(detail, 0, 0),
                First = colour,
                Second = edge,
            };
    }

    /// <summary>The soft shade of a thing on the ground; it pales as the thing rises.</summary>
    public void GroundShade(Vector3 place, float radius)
    {
        const float Highest = 3;
        const float Opacity = .34f;
        const float Above = .02f;
        var ground = Ground.Below(place);
        if (ground is { IsHole: true })
            return;
        // With no ground below, the shade lies flat at height 0; over a hole there is none at all.
        var centre = ground?.Touch(place) ?? place with { Y = 0 };
        // 1 on the ground, 0 from 3 above it. At a height of 1.5 it is .5, and the alpha becomes
        // .34 * .5 * 255 = 43.
        float near = 1 - Math.Clamp((place.Y - centre.Y) / Highest, 0, 1);
        if (near <= 0)
            return;
        uint colour = shade & 0xFFFFFF | (uint)(Opacity * near * 255) << 24;
        var right = new Vector3(radius, 0, 0);
        var ahead = new Vector3(0, 0, radius * .82f);
        if (ground != null)
        {
            // `ahead` has to be laid first: the next line moves `centre` to the middle of the
            // other chord, and both chords should start from the same place.
            ahead = Lay(ground, centre, ahead).Way;
            (centre, right) = Lay(ground, centre, right);
        }
        // Lifted a little, or the shade would share the depth of the ground it lies on.
        centre.Y += Above;
        Add(centre, right, ahead, SpriteKind.Glow, colour, colour, 0);
    }

    /// <summary>On the chord between both ends: the ground rises to its sides, and would swallow them.</summary>
    static (Vector3 Middle, Vector3 Way) Lay(Ground ground, Vector3 middle, Vector3 way)
    {
        // Ends at heights 0 and 1 give a middle at .5 and a half way that climbs .5, so the quad
        // still reaches both ends.
        var from = ground.Touch(middle - way);
        var to = ground.Touch(middle + way);
        return ((from + to) / 2, (to - from) / 2);
    }

    /// <summary>The same stars every night, all around.</summary>
    public void Stars(int count)
    {
        // The fixed seed repeats the same row of numbers at each call. One more throw inside the
        // loop would change the stars that follow.
        var dice = new EffectDice(9);
        for (int i = 0; i < count; i++)
        {
            var direction = dice.Cone(100);
            // The fourth power keeps sizes low: a share of .5 gives .4 + 1.1 * .0625 = .47, and
            // only a share near 1 comes close to 1.5.
            float size = .4f + 1.1f * MathF.Pow(dice.Share(), 4);
            uint colour = Tint.Of(dice.Below(3) == 0 ? 0xFFC9F5 : 0xD9F4FF, .9f);
            var place = viewer.Eye + direction * StarDistance;
            var (right, up) = (viewer.Right * size, viewer.Up * size);
            Add(place, right, up, SpriteKind.Star, colour, colour, 1);
        }
    }

    public void Draw(Particles particles)
    {
        var edge = particles.Edge;
        foreach (ref readonly var particle in particles.Alive)
        {
            var colour = particles.ColourOf(particle);
            float size = particles.SizeOf(particle);
            if (colour.A <= 0 || size <= 0)
                continue;
            // The rim gets the alpha of the particle too, so that both colours fade together.
            // Without an edge colour the sprite has one colour throughout.
            uint outer = edge is { } rim ? rim.Fade(colour.A).Packed : colour.Packed;
            var place = particles.PlaceOf(particle);
            var (right, up) = AxesOf(particles, particle, size);
            // Shifts the waves of smoke, so that clouds differ. Of the other particle looks only
            // the ring reads `detail`, and it gets its own values below.
            var detail = new Vector2(particle.Axis.X, particle.Axis.Z);
            if (particles.Sprite == Sprite.Ring)
            {
                // A ring stands in front of its centre, or the road would cut it.
                place += Mix.Direction(viewer.Eye - place) * RingInFront;
                detail = new Vector2(RingStart, RingEdge);
            }
            float nearer = viewer.ShareBeforeGround(place, right, up);
            // Moved towards the eye and shrunk by the same share, the sprite keeps its size on the
            // screen but comes out of the ground. With a share of .8, size 1 at distance 10
            // becomes size .8 at distance 8.
            place = Vector3.Lerp(viewer.Eye, place, nearer);
            (right, up) = (right * nearer, up * nearer);
            var kind = (SpriteKind)particles.Sprite;
            Add(place, right, up, kind, colour.Packed, outer, particles.Light, detail);
        }
    }

    (Vector3 Right, Vector3 Up) AxesOf(Particles particles, in Particle particle, float size)
    {
        if (particles.Stretch > 0)
        {
            // Half the way flown in `Stretch`, because Add takes half sides. A speed of 6 and a
            // stretch of .1 give .3: a particle of size .2 is drawn long, one of size .4 falls
            // through to the plain sprite below. As `size` is above 0 here, `along` has a length
            // when SideOf gets it.
            var along = particle.Velocity * particles.Stretch / 2;
            if (along.LengthSquared() > size * size)
            {
                var place = particles.PlaceOf(particle);
                return (along, viewer.SideOf(along, place) * size);
            }
        }
        // Turns both axes together in the plane of the screen, so they stay at right angles. A
        // quarter turn puts Up in the place of Right.
        var (sine, cosine) = MathF.SinCos(particle.Turn);
        return (
            (viewer.Right * cosine + viewer.Up * sine) * size,
            (viewer.Up * cosine - viewer.Right * sine) * size
        );
    }

    public void Draw(Line line)
    {
        var points = line.Points;
        uint colour = line.Colour.Packed;
        // Each pair of neighbours makes a beam of its own; fewer than two points draw nothing.
        for (int i = 1; i < points.Count; i++)
        {
            var from = line.Entity.PointOutside(points[i - 1]);
            var to = line.Entity.PointOutside(points[i]);
            Beam(from, to, line.Width / 2, colour, line.Light);
        }
    }

    /// <summary>With hard edges, turned to the viewer.</summary>
    public void Beam(Vector3 from, Vector3 to, float halfWidth, uint colour, float light)
    {
        var along = (to - from) / 2;
        var middle = (from + to) / 2;
        var side = viewer.SideOf(along, middle) * halfWidth;
        Add(middle, along, side, SpriteKind.Plain, colour, colour, light);
    }

    public void Draw(Trail trail)
    {
        if (trail.Poses.Count < 2)
            return;
        way.Clear();
        foreach (var pose in trail.Poses)
            way.Add(pose);
        // Poses go from the oldest to the newest. Each ribbon starts at the edge where the last
        // one ended, so no gap opens; three poses make 2 * 4 = 8 ribbons.
        var before = EdgeAt(trail, 0, 0);
        for (int i = 0; i + 1 < way.Count; i++)
        for (int step = 1; step <= StepsBetweenPoses; step++)
        {
            // The last step has a share of 1, where the curve meets the next pose exactly, and the
            // next span goes on from there.
            var next = EdgeAt(trail, i, step / (float)StepsBetweenPoses);
            AddRibbon(trail, before, next);
            before = next;
        }
    }

    /// <summary>
    /// Both edges of a trail somewhere between two poses, and how new it is there: 1 is now.
    /// </summary>
    readonly record struct RibbonEdge(Vector3 Root, Vector3 Tip, float Newness, uint Colour);

    RibbonEdge EdgeAt(Trail trail, int index, float share)
    {
        // At the ends the outermost pose stands in for the missing neighbour. With only two poses
        // the curve becomes the straight line between them.
        var a = way[Math.Max(index - 1, 0)];
        var b = way[index];
        var c = way[Math.Min(index + 1, way.Count - 1)];
        var d = way[Math.Min(index + 2, way.Count - 1)];
        var root = Round(a.Root, b.Root, c.Root, d.Root, share);
        var tip = Round(a.Tip, b.Tip, c.Tip, d.Tip, share);
        if (trail.Blade == Vector3.Zero)
        {
            // Without a blade the root alone marks the middle of the trail: the tip is replaced,
            // and half the width goes to each side, turned to the viewer.
            var side = viewer.SideOf(c.Root - b.Root, root) * trail.Width / 2;
            (root, tip) = (root - side, root + side);
        }
        float time = b.Time + (c.Time - b.Time) * share;
        // The lower bound keeps a trail of 0 seconds from dividing by 0. A pose .3 old in a trail
        // of .6 seconds has age .5.
        float age = Math.Clamp((trail.Time - time) / MathF.Max(trail.Seconds, .001f), 0, 1);
        var colour = trail.Colours.At(age);
        if (trail.Material != null)
            colour = colour.Times(trail.Material.Colour);
        return new(root, tip, 1 - age, colour.Packed);
    }

    /// <summary>A curve through b and c that also knows where it came from and goes.</summary>
    static Vector3 Round(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float t) =>
        b + .5f * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));

    void AddRibbon(Trail trail, in RibbonEdge old, in RibbonEdge young)
    {
        bool isBlade = trail.Blade != Vector3.Zero;
        int kind = (int)(isBlade ? SpriteKind.BladeRibbon : SpriteKind.SoftRibbon);
        var quad = quads.NextQuad();
        // Around the quad, as in `corners`. x is the newness and y the side; from these the shader
        // narrows a blade's ribbon, whose inner bound moves from -1 at the head to .5 at the tail.
        quad[0] = Corner(young.Root, young, -1);
        quad[1] = Corner(young.Tip, young, 1);
        quad[2] = Corner(old.Tip, old, 1);
        quad[3] = Corner(old.Root, old, -1);

        QuadVertex Corner(Vector3 place, in RibbonEdge edge, float side) =>
            new()
            {
                Position = place,
                Corner = new(edge.Newness, side, kind, trail.Light),
                First = edge.Colour,
                Second = edge.Colour,
            };
    }
}

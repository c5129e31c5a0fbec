/*
 * Turns renderers and particles into the copies of a `MeshList` that one picture needs. `Begin`
 * stores the view, empties the list and has to run before the `Add` methods, which test and
 * measure against what it stored. `Add` for a renderer tests a ball around the mesh against the
 * view and the sun's view, gets a card mesh from the store and passes it to `AddPart`, once as a
 * whole or once for each material slot. Particles go straight into the list. Nothing is drawn
 * here: the list only fills up until its owner sends and draws it.
 */
namespace Ashbrand.Desktop.Drawing;

/// <summary>
/// Chooses for each renderer what of it is drawn: which level of detail, which form, which look.
/// </summary>
sealed class MeshCollector(MeshStore store, MeshList meshes)
{
    /// <summary>The view for which the distances of levels of detail were chosen: 47.5 degrees.</summary>
    const float UsualReach = .44f;
    /// <summary>
    /// Distances count three times in a coarse picture, so a level meant for 30 units away is
    /// already taken beyond 10.
    /// </summary>
    const float CoarseFactor = 3;

    /// <summary>A blend shape may leave the box around its mesh.</summary>
    const float MorphedReach = 1.6f;
    /// <summary>
    /// An alpha of 254/255 (.996) still counts as opaque, one of 253/255 (.992) is blended.
    /// </summary>
    const float Opaque = .995f;

    /// <summary>
    /// Goes with part 0, the whole mesh, for which `CardMesh` doesn't read the slot starts.
    /// </summary>
    static readonly int[] oneSlot = [0];

    Viewer viewer;
    Frustum seen;
    Frustum lit;
    bool hasShadows;
    Vector3 shadowWay;
    float distanceFactor;
    float farthest;

    /// <summary>
    /// Without a sun there are no shadows; they fall along `shadowWay`. Nothing is seen that lies wholly
    /// beyond `farthest`.
    /// </summary>
    public void Begin(
        in Viewer viewer,
        float reach,
        Matrix4x4? sunView,
        bool isCoarse,
        float farthest = float.MaxValue,
        Vector3 shadowWay = default
    )
    {
        this.viewer = viewer;
        this.shadowWay = shadowWay;
        this.farthest = farthest;
        seen = new Frustum(viewer.ViewProjection);
        hasShadows = sunView != null;
        // Without a sun the identity only fills the field: `hasShadows` is asked before `lit` is.
        lit = new Frustum(sunView ?? Matrix4x4.Identity);
        // Zooming in makes things count as nearer. With a reach of .22 the factor is .5, so a mesh
        // 40 units away gets the level for 20.
        distanceFactor = reach / UsualReach * (isCoarse ? CoarseFactor : 1);
        meshes.Clear();
        // Has to be set before the first copy is added, as the list measures each copy's distance
        // from the eye at once.
        meshes.Eye = viewer.Eye;
    }

    /// <summary>
    /// Adds up to one shadow copy for the whole mesh, and visible copies for its parts. A renderer
    /// without a finished mesh is passed over.
    /// </summary>
    public void Add(Renderer renderer)
    {
        if (renderer.Mesh is not { IsMade: true } mesh)
            return;
        ref readonly var place = ref renderer.Entity.World;
        var (centre, radius) = Frustum.BallAround(mesh, place);
        if (renderer.Weights.Length > 0)
            radius *= MorphedReach;
        // Measured to the near side of the ball, so a big thing whose centre is too far may still
        // show. What is dropped here casts no shadow either.
        if (Vector3.Distance(viewer.Eye, centre) - radius > farthest)
            return;
        bool isSeen = seen.Holds(centre, radius);
        // Something outside the view can still throw its shadow into it, so its ball is also
        // tested moved along `shadowWay`.
        bool castsShadow =
            hasShadows
            && renderer.CastsShadow
            && lit.Holds(centre, radius)
            && (isSeen || seen.HoldsMoved(centre, radius, shadowWay));
        if (!isSeen && !castsShadow)
            return;

        // Null when all weights round to nothing; then the usual levels of detail apply. A morphed
        // form is built from the finest level and has no coarser ones.
        var morphed = store.Of(mesh, renderer.Weights);
        if (castsShadow)
        {
            // A shadow takes the coarsest level and all slots in one part, whatever their
            // materials are.
            var coarsest = morphed ?? store.Of(mesh.Levels[^1].Data);
            // The returned reference has to be written in full right away: its place may hold a
            // copy from an earlier frame, and the next `Add` may move the array.
            meshes.Add(coarsest, MeshLook.Shadow, place, 0, oneSlot) = new MeshCopy(place);
        }
        if (!isSeen)
            return;
        var materials = renderer.Shared;
        // With fewer than two materials one batch covers all slots. With two materials on three
        // slots, the third slot gets null and is drawn plain.
        if (mesh.SlotCount == 1 || materials.Count < 2)
        {
            var whole = morphed ?? store.Of(LevelAt(mesh, centre).Data);
            AddPart(whole, renderer, materials.Count > 0 ? materials[0] : null, 0, oneSlot);
            return;
        }
        var level = LevelAt(mesh, centre);
        bool isFinest = morphed != null || level.Data == mesh.Finest;
        // Slot starts count into one particular index list. Morphed forms keep the indices of the
        // finest mesh, so they share its starts; a coarser level brings its own.
        var starts = isFinest ? mesh.SlotStarts : level.SlotStarts;
        var card = morphed ?? store.Of(level.Data);
        for (int slot = 0; slot < mesh.SlotCount; slot++)
            AddPart(
                card,
                renderer,
                slot < materials.Count ? materials[slot] : null,
                slot + 1,
                starts
            );
    }

    /// <summary>
    /// Walks up the levels while the next one's `DrawnFrom` is passed, which needs them in rising
    /// order. If levels 1 and 2 begin at 20 and 50, a distance of 30 gives level 1.
    /// </summary>
    MeshLevel LevelAt(Mesh mesh, Vector3 centre)
    {
        // Depth along the view, not the straight distance; behind the eye it is negative and the
        // finest level stays.
        float distance = Vector3.Dot(centre - viewer.Eye, viewer.Forward) * distanceFactor;
        int level = 0;
        while (level + 1 < mesh.Levels.Length && distance > mesh.Levels[level + 1].DrawnFrom)
            level++;
        return mesh.Levels[level];
    }

    /// <summary>
    /// `part` follows `CardMesh.BatchOf`: 0 for the whole mesh, otherwise the slot's number plus
    /// one. The caller has already made sure that the renderer has a mesh.
    /// </summary>
    void AddPart(
        CardMesh card,
        Renderer renderer,
        Material? material,
        int part,
        IReadOnlyList<int> slotStarts
    )
    {
        var mesh = renderer.Mesh!;
        ref readonly var place = ref renderer.Entity.World;
        if (material == null)
        {
            meshes.Add(card, MeshLook.Plain, place, part, slotStarts) = new MeshCopy(
                place,
                effect: MeshCopy.EffectOf(0, renderer.Flash)
            );
            return;
        }
        // Hides only this part; the shadow was added before materials were looked at.
        if (material.Colour.A <= 0)
            return;
        var look = LookOf(material);
        ref var copy = ref meshes.Add(card, look, place, part, slotStarts);
        uint effect = MeshCopy.EffectOf(
            material.Glow,
            renderer.Flash,
            material.Hue,
            material.Bleach
        );
        copy = new MeshCopy(place, material.Colour.Packed, effect);
        // Clear copies get their filling too, even if its shares are 0. Plain ones skip the work,
        // as their shader reads none of it.
        if (look != MeshLook.Plain && material.Filling is { } filling)
            copy.Fill(material, filling, mesh);
    }

    /// <summary>
    /// Transparency wins over a filling, so a half-clear material with a filling is `Clear`. A
    /// filling whose two shares add up to 0 leaves an opaque material plain.
    /// </summary>
    static MeshLook LookOf(Material material)
    {
        if (material.Colour.A < Opaque)
            return MeshLook.Clear;
        bool isFilled =
            material.Filling is { } filling
            && filling.ShareOf(material.Filler) + filling.ReverseShareOf(material.FillerReverse)
                > 0;
        return isFilled ? MeshLook.Filled : MeshLook.Plain;
    }

    /// <summary>Particles that are small things.</summary>
    public void Add(Particles particles)
    {
        // Particles take the coarsest level at any distance, and are neither tested against the
        // view nor given shadows.
        var mesh = store.Of(particles.Mesh!.Levels[^1].Data);
        uint effect = MeshCopy.EffectOf(particles.Glow);
        foreach (ref readonly var particle in particles.Alive)
        {
            var colour = particles.ColourOf(particle);
            float size = particles.SizeOf(particle);
            if (colour.A <= 0 || size <= 0)
                continue;
            // Vectors are rows here, so the leftmost step comes first: size and turn act around
            // the mesh's own origin before it is moved.
            var place =
                Matrix4x4.CreateScale(size)
                * Matrix4x4.CreateFromAxisAngle(particle.Axis, particle.Turn)
                * Matrix4x4.CreateTranslation(particles.PlaceOf(particle));
            var look = colour.A < Opaque ? MeshLook.Clear : MeshLook.Plain;
            meshes.Add(mesh, look, place, 0, oneSlot) = new MeshCopy(place, colour.Packed, effect);
        }
    }
}

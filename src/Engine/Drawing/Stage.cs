namespace Ashbrand.Engine;

/// <summary>Everything that runs and could be seen. The host reads it once a frame.</summary>
static class Stage
{
    public static StageList<Camera> Cameras { get; } = new();
    public static StageList<Renderer> Renderers { get; } = new();
    public static StageList<Particles> Particles { get; } = new();
    public static StageList<Trail> Trails { get; } = new();
    public static StageList<Line> Lines { get; } = new();
    public static StageList<WorldText> Texts { get; } = new();
    public static StageList<LightPanel> Panels { get; } = new();
    public static StageList<Preview> Previews { get; } = new();
    public static StageList<Ground> Grounds { get; } = new();

    static readonly List<Task> making = [];

    /// <summary>
    /// The camera whose picture fills the window: the main one, or the youngest other one while that
    /// is hidden.
    /// </summary>
    public static Camera? MainCamera
    {
        get
        {
            if (World.Camera is { IsRunning: true, Target: null } main)
                return main;
            for (int i = Cameras.Count - 1; i >= 0; i--)
                if (Cameras[i].Target == null && !IsOverlay(Cameras[i]))
                    return Cameras[i];
            return null;
        }
    }

    static bool IsOverlay(Camera camera)
    {
        for (int i = 0; i < Cameras.Count; i++)
            if (Cameras[i].Overlays.Contains(camera))
                return true;
        return false;
    }

    /// <summary>
    /// Makes what a camera sees for the first time, on all cores: drawing would make one after the other. What
    /// takes longer than so many milliseconds is made meanwhile, and seen later; -1 waits for everything. Says
    /// whether all of it is there.
    /// </summary>
    public static bool MakeMeshes(Camera camera, int patience = -1)
    {
        for (int i = 0; i < Renderers.Count; i++)
            if (
                Renderers[i].Mesh is { IsMade: false } mesh
                && camera.Sees(Renderers[i].Entity)
                && mesh.Make() is { IsCompleted: false } work
            )
                making.Add(work);
        if (making.Count == 0)
            return true;
        bool areMade = Task.WaitAll([.. making], patience);
        making.Clear();
        return areMade;
    }

    /// <summary>Models in panels are no part of the world.</summary>
    public static bool IsInPanel(Entity entity)
    {
        if (Previews.Count == 0)
            return false;
        for (var place = entity; place != null; place = place.Parent)
            if (place.Get<Preview>() != null)
                return true;
        return false;
    }

    /// <summary>
    /// What the main camera and its overlays would show now. For tests: it makes a new list.
    /// </summary>
    public static List<Renderer> Seen()
    {
        var seen = new List<Renderer>();
        if (MainCamera is not { } main)
            return seen;
        AddSeen(main, seen);
        foreach (var overlay in main.Overlays)
            if (overlay.IsRunning)
                AddSeen(overlay, seen);
        return seen;
    }

    static void AddSeen(Camera camera, List<Renderer> seen)
    {
        var view = new Frustum(camera.ViewProjection);
        for (int i = 0; i < Renderers.Count; i++)
        {
            var renderer = Renderers[i];
            if (renderer.Mesh == null || !camera.Sees(renderer.Entity) || seen.Contains(renderer))
                continue;
            if (view.Holds(renderer.Mesh, renderer.Entity.World))
                seen.Add(renderer);
        }
    }

    [OnReset]
    static void Clear()
    {
        Cameras.Clear();
        Renderers.Clear();
        Particles.Clear();
        Trails.Clear();
        Lines.Clear();
        Texts.Clear();
        Panels.Clear();
        Previews.Clear();
        Grounds.Clear();
        making.Clear();
    }
}

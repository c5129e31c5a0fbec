namespace Ashbrand.Engine;

/// <summary>Cameras move last, when everything stands where it will be seen.</summary>
static class Rigs
{
    public static readonly RunningList<CameraRig> Running = new(static rig => rig.Run());
    public static readonly RunningList<ShotView> Views = new(static view => view.Run());

    /// <summary>Those that are shown, the latest last.</summary>
    public static readonly StageList<Shot> Shots = new();

    public static void Run()
    {
        Running.Run();
        Views.Run();
    }

    [OnReset]
    static void Clear()
    {
        Running.Clear();
        Views.Clear();
        Shots.Clear();
    }
}

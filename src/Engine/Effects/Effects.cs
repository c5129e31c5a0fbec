namespace Ashbrand.Engine;

/// <summary>Lets all effects live, once a frame.</summary>
static class Effects
{
    public static void Run()
    {
        for (int i = 0; i < Stage.Particles.Count; i++)
            Stage.Particles[i].Simulate(Clock.Delta);
    }

    /// <summary>Trails follow last, when everything stands where it will be drawn.</summary>
    public static void Follow()
    {
        for (int i = 0; i < Stage.Trails.Count; i++)
            Stage.Trails[i].Follow(Clock.Delta);
    }
}

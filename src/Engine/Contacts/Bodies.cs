namespace Ashbrand.Engine;

/// <summary>What holds for all loose bodies.</summary>
public static class Bodies
{
    static readonly Vector3 earth = new(0, -9.81f, 0);

    public static Vector3 Gravity { get; set; } = earth;

    /// <summary>
    /// Lets some boxes fall before anything else begins, and resets. Otherwise the first cut prop
    /// would stop the picture while its code is being compiled.
    /// </summary>
    public static void WarmUp()
    {
        var floor = Entity.New("Floor");
        floor.Add<Collider>().Shape = new Box { Size = new Vector3(10, 1, 10) };
        for (int i = 0; i < 3; i++)
        {
            var box = Entity.New("Box");
            box.Position = new Vector3(i * .3f, 1.2f + i, 0);
            box.Add<Collider>().Shape = new Box { Size = Vector3.One };
            box.Add<Body>().AddTurn(Vector3.One, Push.Impulse);
        }
        for (int i = 0; i < 60; i++)
            Loop.Frame(Clock.StepDelta);
        Loop.Reset();
    }

    [OnReset]
    static void Clear() => Gravity = earth;
}

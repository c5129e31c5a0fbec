namespace Ashbrand.Bench;

/// <summary>Carries camera and hand down the road while a finger lies on the screen.</summary>
public sealed class ExampleRunner : Component
{
    /// <summary>Metres a second.</summary>
    public float Speed = 4;
    public float End = 12;

    public static void Build()
    {
        var runner = Entity.New("Runner");
        runner.Position = new Vector3(0, 0, -8);
        runner.Add<ExampleRunner>();
        ExampleHand.Build(runner);
        var eye = Entity.New("Camera", runner);
        World.Camera = eye.Add<Camera>(camera => camera.FieldOfView = 47.5f);
        eye.Add<ExampleCamera>();
    }

    protected override void OnFrame()
    {
        if (Pointer.IsDown && Entity.Position.Z < End)
            Entity.MoveInside(new Vector3(0, 0, Speed * Clock.Delta));
    }
}

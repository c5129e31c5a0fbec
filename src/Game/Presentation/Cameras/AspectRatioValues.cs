namespace Ashbrand.Game.Presentation;

/// <summary>Where a view stands on a screen of some shape.</summary>
public sealed class AspectRatioData
{
    /// <summary>Width divided by height.</summary>
    public float ratio;
    public Vector3 position;

    public AspectRatioData() { }

    public AspectRatioData(float ratio, Vector3 position)
    {
        this.ratio = ratio;
        this.position = position;
    }

    public float Ratio => ratio;
    public Vector3 Position => position;
}

/// <summary>The places of one view for the usual screens.</summary>
public sealed class AspectRatioValues
{
    public AspectRatioData aspect1 = new(.5f, Vector3.Zero);
    public AspectRatioData aspect2 = new(9 / 19f, Vector3.Zero);
    public AspectRatioData aspect3 = new(.5f, Vector3.Zero);
    public AspectRatioData aspect4 = new(.75f, Vector3.Zero);

    public List<AspectRatioData> GetAllAspectData() => [aspect1, aspect2, aspect3, aspect4];

    /// <summary>Puts a shot where the screen that is most like this one has it.</summary>
    public static void Place(
        Dictionary<VelmorCameraState, AspectRatioValues> places,
        VelmorCameraState state,
        Shot? shot,
        Camera? camera
    )
    {
        if (!places.TryGetValue(state, out var values))
        {
            Log.Info($"Cannot find {state} camera aspect ratio");
            return;
        }
        if (shot != null && camera != null)
            shot.Entity.Position = values
                .GetAllAspectData()
                .MinBy(data => MathF.Abs(camera.Aspect - data.Ratio))!
                .Position;
    }
}

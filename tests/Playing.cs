namespace Ashbrand.Tests;

/// <summary>Lets the game go on, in every test by these names.</summary>
static class Playing
{
    public const float FrameSeconds = 1 / 60f;

    public static void Frames(int count, float seconds = FrameSeconds)
    {
        for (int i = 0; i < count; i++)
            Loop.Frame(seconds);
    }

    /// <summary>Nothing may fail meanwhile.</summary>
    public static void Play(float seconds)
    {
        PlayOn(seconds);
        Assert.Empty(Log.Errors);
    }

    /// <summary>So long at most.</summary>
    public static void PlayUntil(Func<bool> isOver, float seconds)
    {
        for (float time = 0; time < seconds && !isOver(); time += FrameSeconds)
            Play(FrameSeconds);
    }

    /// <summary>Where errors are part of the story, or of a scene with half its things in it.</summary>
    public static void PlayOn(float seconds) => Frames((int)MathF.Round(seconds / FrameSeconds));
}

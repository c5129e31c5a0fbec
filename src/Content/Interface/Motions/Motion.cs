namespace Ashbrand.Content.Interface;

/// <summary>
/// How things move. Times are in seconds; every function takes the time since the move began.
/// </summary>
public static class Motion
{
    public const float DimTime = .25f;
    public const float OpenTime = .38f;
    public const float AppearTime = .10f;
    public const float CloseTime = .16f;
    public const float PressTime = .07f;
    public const float ReleaseTime = .24f;
    public const float PressDepth = .05f;
    public const float LandTime = .32f;
    public const float WayOutDelay = 1.5f;

    static readonly Steps openWidth = new((0, .70f), (.42f, 1.07f), (.72f, .985f), (1, 1));
    static readonly Steps openHeight = new((0, .60f), (.50f, 1.05f), (.78f, .99f), (1, 1));
    static readonly Steps landing = new((0, 1.9f), (.55f, .86f), (.8f, 1.04f), (1, 1));
    static readonly Steps release = new((0, 1), (.40f, -.60f), (.72f, .18f), (1, 0));

    public static float Share(float time, float duration) => Math.Clamp(time / duration, 0, 1);

    /// <summary>Wide first, then tall: a panel arrives like something soft.</summary>
    public static Vector2 OpenScale(float time)
    {
        float share = Share(time, OpenTime);
        return new Vector2(openWidth.At(share), openHeight.At(share));
    }

    /// <summary>From 1 down to .86, faster and faster, while it fades.</summary>
    public static float CloseScale(float time) => 1 - .14f * MathF.Pow(Share(time, CloseTime), 2);

    /// <summary>How far a held button is pushed in.</summary>
    public static float Pressed(float time) => 1 - MathF.Pow(1 - Share(time, PressTime), 3);

    /// <summary>A button that was let go springs back past its rest.</summary>
    public static float Released(float time) => release.At(Share(time, ReleaseTime));

    /// <summary>A star or a prize falls onto its place from above the screen and bounces once.</summary>
    public static float LandScale(float time) => landing.At(Share(time, LandTime));

    /// <summary>The main button of an offer swells for half a second, every 2.4 seconds.</summary>
    public static float InviteScale(float time) =>
        1 + .045f * MathF.Sin(Share(time % 2.4f, .5f) * MathF.PI);

    /// <summary>Values at given shares of a move, joined by soft steps.</summary>
    sealed class Steps(params (float Share, float Value)[] points)
    {
        public float At(float share)
        {
            for (int i = 1; i < points.Length; i++)
                if (share <= points[i].Share)
                    return Between(points[i - 1], points[i], share);
            return points[^1].Value;
        }

        static float Between(
            (float Share, float Value) from,
            (float Share, float Value) to,
            float share
        )
        {
            float part = (share - from.Share) / (to.Share - from.Share);
            return from.Value + (to.Value - from.Value) * part * part * (3 - 2 * part);
        }
    }
}

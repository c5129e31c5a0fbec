using Ashbrand.Desktop.Drawing;

namespace Ashbrand.Desktop.Overlay;

/// <summary>
/// What is left of the dark behind a panel that is gone at once. The world gets clear softly; and when another
/// panel opens in its place, it must not flash up between them.
/// </summary>
sealed class Dusk
{
    const float ClearSeconds = .16f;

    /// <summary>The next panel has made it dark again before much of this is seen.</summary>
    const float WaitSeconds = 2;

    Backdrop? darkest;
    float darkness;
    Backdrop? gone;
    float seenAt;

    public float Share { get; private set; }

    /// <summary>Whose colours it has while no other panel is there.</summary>
    public Backdrop? Alone => darkest == null && Share > 0 ? gone : null;

    /// <summary>What the darkest panel multiplies the world with now, above and below.</summary>
    public (Vector3 Top, Vector3 Bottom) Tint
    {
        get
        {
            if ((darkest ?? gone) is not { } panel)
                return (Vector3.One, Vector3.One);
            float share = Math.Clamp(MathF.Max(darkness, Share), 0, 1);
            return (
                Vector3.Lerp(Vector3.One, panel.Top.ToVector(), share),
                Vector3.Lerp(Vector3.One, panel.Bottom.ToVector(), share)
            );
        }
    }

    /// <summary>Comes before every picture.</summary>
    public void Watch(IReadOnlyList<CanvasRun> runs)
    {
        Backdrop? now = null;
        bool isThere = darkest == null;
        for (int i = 0; i < runs.Count; i++)
            if (runs[i].Source is Backdrop backdrop)
            {
                isThere |= backdrop == darkest;
                if (now == null || backdrop.Share >= now.Share)
                    now = backdrop;
            }
        if (!isThere && darkness > Share)
            (gone, Share) = (darkest, darkness);
        (darkest, darkness) = (now, now?.Share ?? 0);
        Fade(now == null ? ClearSeconds : WaitSeconds);
    }

    void Fade(float seconds)
    {
        float passed = Clock.RealNow - seenAt;
        seenAt = Clock.RealNow;
        // Time that goes back is that of another game.
        Share = passed > 0 ? MathF.Max(0, Share - passed / seconds) : 0;
    }
}

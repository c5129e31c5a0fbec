/*
 * Cycles a label through a list of texts on a timer, starting over after the last.
 */
namespace Ashbrand.Game.Shell;

/// <summary>Lets the dots behind "Loading" come and go.</summary>
public sealed class LoadingScreenAnimation : Component
{
    const float SecondsPerText = .3f;

    public Label? loadingText;

    /// <summary>Shown instead of the usual texts.</summary>
    public List<string> stringPatternList = [];

    IReadOnlyList<string> texts = ["Loading", "Loading.", "Loading..", "Loading..."];
    float timer;
    /// <summary>
    /// The first change shows the second text; with a single text, the modulo brings it back to 0.
    /// </summary>
    int next = 1;

    protected override void OnFirstFrame()
    {
        // An empty list keeps the usual texts, as the modulo needs at least one.
        if (stringPatternList.Count > 0)
            texts = stringPatternList;
    }

    protected override void OnFrame()
    {
        timer += Clock.Delta;
        if (timer < SecondsPerText)
            return;
        timer = 0;
        loadingText?.Text = texts[next % texts.Count];
        next = (next + 1) % texts.Count;
    }
}

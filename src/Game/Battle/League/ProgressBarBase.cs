using Ashbrand.Game.Flow;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Battle;

/// <summary>How far the player is in his league: three fights, and a diamond at the end.</summary>
public sealed partial class ProgressBarBase : Component
{
    const float LeastSeconds = .2f;
    const float SecondsOfWholeBar = .8f;

    public Picture? fillImage;

    /// <summary>One for each fight: it is won, or it is the present one.</summary>
    public List<Entity> activeDotsList = [];
    public List<Entity> currentDotsList = [];
    public BattleDiamondCatalog? battleDiamondCatalog;

    // The prize.
    public Picture? leagueCompleteImage;
    public Picture? leagueCompleteExtension;
    public Entity? thirdLeagueSegment;

    bool isFilled;

    // The way that the bar goes at the moment; each hit sets out anew.
    float start;
    float goal;
    float mark;
    float age;
    float seconds;
    Action? reached;

    protected override void OnSwitchedOff() => reached = null;

    public void Build()
    {
        isFilled = false;
        int next = Records.Battle.BattleDiamondIndex + 1;
        var diamond = battleDiamondCatalog?.diamondSpriteHolders.ElementAtOrDefault(next);
        leagueCompleteImage?.Image = diamond?.sprite ?? leagueCompleteImage.Image;
        leagueCompleteImage?.Entity.Shown = diamond != null;
        leagueCompleteExtension?.Entity.Shown = diamond != null;
        thirdLeagueSegment?.Shown = true;
    }

    public void SetFill(float percent) => fillImage?.Fill = percent;

    public float GetFillPercent() => fillImage?.Fill ?? 0;

    public void ActivateDot(int index) => Show(activeDotsList, index, true);

    public void DeActivateAllDots()
    {
        foreach (var dot in activeDotsList)
            dot.Shown = false;
    }

    public void SetCurrentDot(int index)
    {
        if (index >= currentDotsList.Count)
            return;
        DeactiveCurrentDots();
        currentDotsList[index].Shown = true;
    }

    public void DeactiveCurrentDots()
    {
        foreach (var dot in currentDotsList)
            dot.Shown = false;
    }

    static void Show(List<Entity> dots, int index, bool isShown)
    {
        if (index < dots.Count)
            dots[index].Shown = isShown;
    }

    /// <summary>The mark is reached once for each time that the bar is built.</summary>
    public void Fill(float percent, float targetPercent, Action onTargetReached)
    {
        if (isFilled)
            return;
        start = GetFillPercent();
        goal = Math.Clamp(percent, 0, 1);
        mark = targetPercent;
        age = 0;
        seconds = LeastSeconds + SecondsOfWholeBar * MathF.Min(MathF.Abs(goal - start), 1);
        reached = onTargetReached;
    }

    protected override void OnFrame()
    {
        if (reached == null)
            return;
        age += Clock.Delta;
        bool isThere = age >= seconds;
        SetFill(isThere ? goal : Mix.Of(start, goal, Ease.OutQuad.At(age / seconds)));
        if (GetFillPercent() >= mark)
        {
            isFilled = true;
            reached();
        }
        if (isThere || isFilled)
            reached = null;
    }
}

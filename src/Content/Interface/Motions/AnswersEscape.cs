using Ashbrand.Game.Store;

namespace Ashbrand.Content.Interface;

/// <summary>The pause button, or the way out of a panel: Escape presses the one that lies on top.</summary>
public sealed class AnswersEscape : Component
{
    /// <summary>Instead of a button that doesn't only lead back.</summary>
    public Listeners GoesBack = new();

    public void Answer(Button button)
    {
        if (GoesBack.Count > 0)
            GoesBack.Raise();
        else
            button.Press();
    }
}

/// <summary>One in each scene. Whatever is covered doesn't hear the key.</summary>
public sealed class HearsEscape : Component
{
    readonly List<Entity> hits = [];

    protected override void OnFrame()
    {
        // Who has just asked for a film would refuse its reward.
        if (!Keys.WentDown(Keys.Escape) || AdsManager.IsRewardedOnItsWay)
            return;
        foreach (var way in Engine.Scenes.All<AnswersEscape>())
            if (way.Get<Button>() is { Usable: true } button && IsOnTop(way.Entity))
            {
                way.Answer(button);
                return;
            }
    }

    bool IsOnTop(Entity button)
    {
        Engine.Interface.Hits(button.Get<Area>()!.Rect.Centre, hits);
        return hits.Count > 0 && hits[0] == button;
    }
}

using Ashbrand.Content.Interface;
using Ashbrand.Game.Battle;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Screens;

/// <summary>
/// What the player sees of the interface in the arena: the league above, and the way out below.
/// </summary>
public static class BattleScreen
{
    public static SceneInterface Build()
    {
        var scene = new SceneInterface(Signs.Pause);
        var league = Kit.Bold(scene.Canvas, "LEAGUE", 60, Spot.Top(104, 400, 76));
        league.Entity.Add<LeagueName>();
        Kit.Button(scene.Canvas, "LEAVE", ButtonColour.Purple, Spot.Bottom(170, 420, 140))
            .Clicks()
            .Clicked.Wire(() => ReactiveMessageHelper.Publish(new OnBattleAreaClosedREvent()));
        return scene;
    }
}

/// <summary>Says in which league the player fights.</summary>
public sealed class LeagueName : Component
{
    protected override void OnFirstFrame()
    {
        if (Singleton.Get<GameManager>() is { } game)
            Get<Label>()!.Text = $"LEAGUE {game.BattleSaveData.LeagueLevel + 1}";
    }
}

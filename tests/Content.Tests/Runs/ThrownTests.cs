using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;
using Ashbrand.Tools;

namespace Ashbrand.Content.Tests.Runs;

/// <summary>Moments of the road at which something is thrown, on a road where nothing else stands.</summary>
public class ThrownTests
{
    const float Ahead = 30;

    static Player Hero => Singleton.Get<Player>()!;

    /// <summary>Stays in the middle of the road.</summary>
    readonly RoadPlayer thumb = new(RoadPlayer.Idle, 1);

    Entity Meet(string moment)
    {
        Loop.Reset();
        GameContent.Register();
        SavedGame.BeginAt(18);
        Engine.Scenes.Load(GameModeHelper.SwordSceneName);
        Assert.True(thumb.PlayUntil(() => Singleton.Get<Player>()?.MeltedSword != null, 5));
        Assert.True(
            thumb.PlayUntil(() => GameStateHandler.Instance!.CurrentState == GameState.InGame, 9)
        );
        foreach (var group in Singleton.Get<SectorManager>()!.CurrentSector!.chunkGroupList)
            group.Entity.Remove();
        var place = Catalog.Load<Entity>($"Moments/{moment}")!.Copy();
        place.SetZ(Hero.Entity.Position.Z + Ahead);
        return place;
    }

    [Fact]
    public void ThePinataThrowsCoinsThatAreWorthTheirWay()
    {
        var place = Meet("pinata");
        var blows = place.Below<SliceTargetDefault>()!;
        int hits = 0;
        blows.onSwordHitEvent.Add(() => hits++);
        for (int i = 0; i < 100; i++)
        {
            Play(.1f);
            if (hits > 0 && i % 5 == 0)
                Console.WriteLine(
                    $"{Hero.Entity.Position.Z} {Singleton.Get<ScoreManager>()!.GameScore.Value} "
                        + string.Join(
                            " ",
                            Engine
                                .Scenes.Roots.SelectMany(it => it.AllBelow<CollectableBase>())
                                .Select(it =>
                                    $"{it.Entity.Position}{it.Entity.LocalScale.X}{it.MyCollider!.On}"
                                )
                        )
                );
        }
        Assert.Equal(2, hits);
    }
}

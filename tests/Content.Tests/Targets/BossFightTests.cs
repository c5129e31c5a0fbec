/*
 * Plays a whole boss fight in the sword scene, with a boss copied onto the road 6 ahead of the
 * player. Listeners count his hits and the sword's losses while the run plays on until he is gone,
 * and then the player must pass him.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Tests.Targets;

public class BossFightTests
{
    /// <summary>
    /// He holds the run up, takes a hit with every blow, strikes back, and lets the run go on.
    /// </summary>
    [Fact]
    public void AFightTakesItsTime()
    {
        Loop.Reset();
        GameContent.Register();
        Engine.Scenes.Load(GameModeHelper.SwordSceneName);
        Play(1.8f);
        Pointer.Feed(0, new Vector2(540, 700), true);
        Play(.02f);
        Pointer.Feed(0, new Vector2(545, 700), true);
        Play(.5f);
        var player = Singleton.Get<Player>()!;
        var sword = player.MeltedSword!;
        // Enough durability to outlast the fight, which a broken sword would cut short.
        sword.SetDurability(10000, 10000);
        // Fixes the force of a blow: 7.2 and 7 make 14.2, and 240 / 14.2 is 16.9, hence the 17
        // hits below.
        sword.SwordPartsDict[SwordPartsType.Power].partLevel = 7;

        var boss = Catalog.Load<Entity>("Targets/boss")!.Copy();
        boss.Position = new Vector3(0, 0, player.Entity.Position.Z + 6);
        int hits = 0;
        int losses = 0;
        boss.Get<SliceTargetDefault>()!.onSwordHitEvent.Add(() => hits++);
        new BusListener().Hear<SwordDurabilityReducedREvent>(_ => losses++);
        float start = Clock.Now;
        PlayUntil(() => !boss.IsAlive(), 20);

        // Each takes 3 % of 240, and 7 for the blade.
        Assert.Equal(17, hits);
        Assert.InRange(Clock.Now - start, 5, 11);
        // More losses than hits, because his own blows cost durability too.
        Assert.True(losses > hits);
        Assert.Equal(4.1f, boss.Position.Z - player.Entity.Position.Z, .3f);
        Play(1);
        Assert.True(player.Entity.Position.Z > boss.Position.Z - 1);
    }
}

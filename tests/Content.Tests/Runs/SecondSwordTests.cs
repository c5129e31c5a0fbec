/*
 * Checks how long a cloned sword lasts and what it leaves behind. The test notes the sword alone,
 * clones the hand, and lets Touch publish hits on solid posts: two posts keep the clone, the third
 * breaks it.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;
using Ashbrand.Tools;

namespace Ashbrand.Content.Tests.Runs;

public class SecondSwordTests
{
    [Fact]
    public void ItBreaksAtTheThirdPostAndLeavesTheOtherAsItWasAlone()
    {
        Loop.Reset();
        GameContent.Register();
        SavedGame.BeginAt(8);
        Engine.Scenes.Load(GameModeHelper.SwordSceneName);
        Play(3);
        var hero = Singleton.Get<Player>()!;
        var sword = hero.MeltedSword!;
        var alone = (sword.Durability, sword.Power);
        hero.CloneHand();
        Play(1);

        // One post may take several blows.
        Touch(2, blows: 3);
        Play(2);
        // Six blows have fallen by now, but on two posts, so the clone counts posts and not blows.
        Assert.True(hero.CloneSword.IsAlive());
        Assert.Equal(2 * alone.Durability, sword.Durability);
        float left = sword.CurrentDurability;

        Touch(1, blows: 3);
        Play(2);
        Assert.False(hero.CloneSword.IsAlive());
        Assert.Equal(alone.Durability, sword.Durability);
        Assert.Equal(alone.Power, sword.Power, alone.Power * .1f);
        // The remaining durability is halved along with the full one: 180 left of 200 becomes 90
        // of 100, give or take 1.
        Assert.Equal(left / 2, sword.CurrentDurability, 1f);
    }

    /// <summary>They cost nothing: only what they do to the second sword counts here.</summary>
    static void Touch(int posts, int blows)
    {
        for (int i = 0; i < posts; i++)
        {
            // A fresh copy for each pass makes it a different post, while its blows all name the
            // same one.
            var post = Catalog.Load<Entity>("Targets/post")!.Copy().Get<SliceTargetBase>()!;
            (post.isSolid, post.strength) = (true, 0);
            for (int blow = 0; blow < blows; blow++)
                ReactiveMessageHelper.Publish(
                    new OnSliceTargetHitREvent(post, Singleton.Get<Player>()!.MeltedSword, false)
                );
            post.Entity.Remove();
        }
    }
}

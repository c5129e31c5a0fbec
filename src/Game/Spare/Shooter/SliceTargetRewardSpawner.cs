/*
 * Copies each template of a list to a start place and lets the copy jump to a random spot around
 * an end place, after a random wait.
 */
namespace Ashbrand.Game.Shooter;

/// <summary>Lets pickups jump out of a target. Content says when. Nobody calls it.</summary>
public sealed class SliceTargetRewardSpawner : Component
{
    const float JumpHeight = 2;
    const float JumpSeconds = 1;
    const float LongestWait = 1.4f;

    public Entity? startTransform;
    public Entity? endTransform;
    public List<BaseCollectable> rewardTemplateList = [];

    public void SpawnReward()
    {
        var start = (startTransform ?? Entity).Position;
        var end = (endTransform ?? Entity).Position;
        foreach (var template in rewardTemplateList)
        {
            var reward = template.Copy(Entity, start);
            var aside = new Vector3(Dice.Float(-1, 1), 0, Dice.Float(-1, 1));
            var jump = Tween
                .Jump(reward.Entity, end + aside, JumpHeight, 1, JumpSeconds)
                .After(Dice.Float(0, LongestWait));
            // A pickup can be taken while it still waits or flies, so collecting it stops the
            // tween that would move it on.
            reward.OnCollect.Add(() => jump.Stop());
        }
    }
}

using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Run;

/// <summary>
/// The second sword bears few posts. Then it breaks, and the other one goes on as if it had always been
/// alone: who steers past them keeps both to the end.
/// </summary>
public sealed class SecondSword : Component
{
    const int PostsToBreak = 3;

    /// <summary>So many times that of one.</summary>
    const float PowerOfTwo = 4;

    readonly HashSet<SliceTargetBase> posts = [];
    readonly BusListener bus = new();
    SwordBase? broken;

    protected override void OnCreated() => bus.Hear<OnSliceTargetHitREvent>(Meet);

    void Meet(OnSliceTargetHitREvent hit)
    {
        if (!hit.TargetBase.isSolid || !hit.Sword.IsAlive())
            return;
        if (
            Singleton.Get<Player>() is not { MeltedSword: { } sword, CloneSword: { } second } player
        )
            return;
        if (second == broken || sword.CurrentDurability <= 0)
            return;
        if (posts.Add(hit.TargetBase) && posts.Count == PostsToBreak)
            Break(player, sword, second);
    }

    void Break(Player player, SwordBase sword, SwordBase second)
    {
        posts.Clear();
        broken = second;
        second.GetSwordPart(SwordPartsType.Power)?.Break();
        player.DestroyCloneHand();
        sword.SetDurability(sword.Durability / 2, sword.CurrentDurability / 2);
        sword.SetPower(sword.Power / PowerOfTwo);
        sword.RefreshSword(smooth: true, ignoreElemental: true);
    }
}

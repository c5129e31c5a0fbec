namespace Ashbrand.Game.Progression;

/// <summary>Shows a big reward to those who make one. Nobody calls it.</summary>
public sealed class TestBigReward : Component
{
    public BigRewardBase? bigRewardBase;
    public Entity? parent;

    Entity? instance;

    public void Test()
    {
        instance?.Remove();
        instance = bigRewardBase?.GetRewardMdl(false)?.Copy(parent);
        instance?.LocalPosition = Vector3.Zero;
    }

    public void GiveReward() => bigRewardBase?.GiveReward();
}

/*
 * Checks which prefab HelperGunBuilder picks for a helper gun. One prefab is registered for each
 * level from 0 to 3, each named after its level, so the name of the copy tells which level was
 * used. The player's level is set to 2 beforehand, and no request asks for 2 by number.
 */
using Ashbrand.Game.Shooter;
using Ashbrand.Game.Sword;
using static Ashbrand.Game.Tests.Presentation.Stage;

namespace Ashbrand.Game.Tests.Shooter;

public class HelperTests
{
    /// <summary>One from the road has its own level, and one that is shown or owned the player's.</summary>
    [Fact]
    public void AHelperHasTheLevelThatIsAskedFor()
    {
        Loop.Reset();
        var helper = new UpgradeData { upgradeName = "helper", maxLevel = 3 };
        Manager<UpgradeManager>(it => it.upgradeList = [helper])
            .GetUpgradeData("helper")!
            .SetUpgradeLevel(2);
        var guns = new HelperGunData();
        for (int level = 0; level <= 3; level++)
        {
            // Declared inside the loop, so each template keeps its own name; the loop variable
            // would be shared by them all.
            string name = $"helper {level}";
            Catalog.Template(name, () => Entity.New(name).Add<HelperGunController>().Entity);
            guns.helperGunDict[level] = Catalog.Load<Entity>(name)!.Get<HelperGunController>()!;
        }
        var builder = Entity
            .New("builder")
            .Add<HelperGunBuilder>(it =>
                (it.helperGunDefaultData, it.helperGunData) = (helper, guns)
            );

        builder.Initialize(out var owned);
        // -1 stands for no level of its own and falls back on the player's 2, while 1 is taken as
        // it is.
        builder.CollectableCreate(out var shown, specificLevel: -1);
        builder.CollectableCreate(out var found, specificLevel: 1);

        Assert.Equal(
            ["helper 2 (Clone)", "helper 2 (Clone)", "helper 1 (Clone)"],
            new[] { owned, shown, found }.Select(it => it!.Entity.Name)
        );
    }
}

/*
 * Checks that each of the four portal weapons destroys a barrel by itself, within a tenth of a
 * second of being shown, and that the hit event names no sword.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Tests.Gates;

public class PortalWeaponTests
{
    [Theory]
    [InlineData("Axe")]
    [InlineData("Mace")]
    [InlineData("Chainsaw")]
    [InlineData("LightSaber")]
    public void AWeaponBehindAPortalFellsAnythingAtOnceAndWithoutTheSword(string name)
    {
        Loop.Reset();
        GameContent.Register();
        OnSliceTargetHitREvent? hit = null;
        // Listening starts before the weapon appears. If no event came, hit would stay null and
        // the last line would throw.
        new BusListener().Hear<OnSliceTargetHitREvent>(it => hit = it);
        var target = Catalog.Load<Entity>("Targets/barrel")!.Copy();
        Play(.1f);
        var weapons = Catalog.Load<Entity>("Swords/PortalWeapons")!.Copy();
        weapons.Position = new Vector3(0, .8f, -2);
        weapons.Children.First(it => it.Name == name).Shown = true;
        Play(.1f);
        Assert.False(target.IsAlive());
        Assert.Null(hit!.Sword);
    }
}

/*
 * Checks that a sharpener ignores a helper's shot, repairs the sword for the first blade that
 * enters it and does nothing for the second entry.
 */
using Ashbrand.Game.Runner;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game.Tests.Runner;

public class SharpenerTests
{
    [Fact]
    public void TheFirstBladeIsSharpenedWhateverFlewThereBefore()
    {
        var rig = new Rig(partLevel: 3);
        // Durability is now 100 of 300, which leaves room for the whole repair.
        rig.Sword.SetDurability(300, 100);
        int repairs = 0;
        var wheel = Entity
            .New("wheel")
            .Add<SharpenerObject>(it =>
            {
                it.healPercent = .25f;
                it.onSharpedEvent.Wire(() => repairs++);
            });
        var shot = Entity.New("shot").Add<Slicer>(it => it.isHelper = true);
        int blade = rig.Sword.Entity.Below<Slicer>()!.Entity.Id;

        wheel.TriggerEnter(shot.Entity.Id);
        Assert.Equal((0, 100), (repairs, rig.Sword.CurrentDurability));
        wheel.TriggerEnter(blade);
        wheel.TriggerEnter(blade);
        // A quarter of the maximum is added once: 100 + .25 * 300 = 175.
        Assert.Equal((1, 175), (repairs, rig.Sword.CurrentDurability));
    }
}

/*
 * Checks which weapon the portal on a level's road offers. Each case starts a saved game at a
 * level, loads the sword scene and reads the door below the portal. Level 13 stands twice, as the
 * answer there depends on whether the player has the axe already.
 */
using Ashbrand.Content.Gates;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Tools;

namespace Ashbrand.Content.Tests.Gates;

public class PortalOfTheLevelTests
{
    /// <summary>The axe's first level has the road of level 61.</summary>
    [Theory]
    [InlineData(8, false, EpicSlicerType.Axe)]
    [InlineData(13, false, EpicSlicerType.LightSaber)]
    [InlineData(33, false, EpicSlicerType.Mace)]
    [InlineData(34, false, EpicSlicerType.Chainsaw)]
    [InlineData(49, false, EpicSlicerType.Music)]
    [InlineData(73, false, EpicSlicerType.Axe)]
    [InlineData(13, true, EpicSlicerType.Axe)]
    public void EachOnTheWayHasTheNextWeapon(int level, bool hasAxe, EpicSlicerType weapon)
    {
        // Whoever begins a level again, finds the same.
        for (int run = 0; run < 2; run++)
        {
            Loop.Reset();
            GameContent.Register();
            SavedGame.BeginAt(level, hasAxe: hasAxe);
            Engine.Scenes.Load(GameModeHelper.SwordSceneName);
            Play(.2f);
            var road = Singleton.Get<SectorManager>()!.CurrentSector!.Entity;
            var place = road.Below<PortalOfTheLevel>(hidden: true)!.Entity;
            // The portal may be hidden, hence the search with hidden: true; it is shown before the
            // door is sought without that flag.
            place.Shown = true;
            Assert.Equal(weapon, place.Below<EpicSlicerDoor>()!.epicSlicerType);
        }
    }
}

/*
 * Sets up the boss arena: the sky, a camera that stands still, the battle screen, the fight, and
 * islands and clouds around it. The screen comes first, because the fight takes parts of it and
 * its managers go into the lists of the ManagerConstructor, next to the forge levels, the view,
 * the music and the quests. The fight itself is a BattleManager filled here with templates,
 * catalogs and two places that face each other.
 */
using Ashbrand.Content.Battle;
using Ashbrand.Content.Run;
using Ashbrand.Content.Screens;
using Ashbrand.Content.Sounds;
using Ashbrand.Content.Sword;
using Ashbrand.Game;
using Ashbrand.Game.Battle;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Scenes;

/// <summary>The arena in which the player meets the bosses.</summary>
static class BattleScene
{
    static readonly Vector3 eye = new(-.2f, 3.3f, -9.2f);
    /// <summary>
    /// The two places mirror each other through the origin, at x -1.08 and 1.08, so this point
    /// hangs 1.25 above the middle between them. Whoever moves one place has to move the other, or
    /// this point, to keep the fight centred.
    /// </summary>
    static readonly Vector3 aim = new(0, 1.25f, 0);

    /// <summary>The player stands a little nearer to the viewer.</summary>
    static readonly Vector3 playerPlace = new(-1.08f, 0, -.2f);
    static readonly Vector3 bossPlace = new(1.08f, 0, .2f);

    public static void Build()
    {
        // Skies builds a new list at each reading, and its order is that of the levels, so index 0
        // is the daylight of the first one.
        Engine.World.Sky = RunThemes.Skies[0];
        var screen = BattleScreen.Build();
        var views = StillView.Build(eye, aim, fieldOfView: 42);
        var fight = BuildFight(screen);
        Entity
            .New("Managers")
            .Add<ManagerConstructor>(constructor =>
            {
                constructor.managerContainer = Catalog.Load<ManagerContainer>("Managers/Battle");
                constructor.atSceneInitializeInitialManagerList =
                [
                    ForgeLevels.Build(null),
                    views,
                    SceneSound.Build("MUS_Battle"),
                    .. screen.Scene.Managers,
                ];
                constructor.atSceneInitializeSecondaryManagerList =
                [
                    .. screen.Scene.LateManagers,
                    screen.Boosts!,
                    fight,
                    QuestScreen.Build(screen.Scene.Holder, null),
                ];
            });
        // The entity takes the runner's part. Nothing here moves it, so the way passed in each
        // frame stays 0 and the scenery does not drift. With the empty list there are no road
        // pieces to give slabs to.
        Surroundings.Build(Entity.New("Middle"), [], onlyHigh: true);
        Entity.New("Trial").Add<EndsTrial>();
    }

    static BattleManager BuildFight(BattleScreen screen) =>
        Entity
            .New("Battle")
            .Add<BattleManager>(battle =>
            {
                battle.inDifferentScene = true;
                battle.playerCharacterTemplate = FighterTemplates.Hero;
                battle.bossTemplatePathList = FighterTemplates.BossPaths;
                battle.bossStatsCatalog = BossList.All;
                // The last argument is the other one's place, which is where this fighter looks.
                battle.playerSpawnPos = Place("Player's place", playerPlace, bossPlace);
                battle.bossSpawnPos = Place("Boss's place", bossPlace, playerPlace);
                battle.rewardedArmorCatalog = ArmourTemplates.Rewards;
                battle.armorCatalog = ArmourTemplates.Sets;
                battle.randomEquipData = ArmourTemplates.Equips;
                battle.battleDiamondCatalog = LeagueLists.Diamonds;
                battle.swordTemplateCatalog = SwordCatalogs.Templates;
                battle.leaderDataContainer = LeagueLists.Leaders;
                battle.arenaCatalog = Arena.All;
                screen.Fill(battle);
                BattlePopups.Fill(battle);
            });

    /// <summary>
    /// The position is set before the turn, since the direction to the foe depends on where the
    /// place is.
    /// </summary>
    static Entity Place(string name, Vector3 at, Vector3 foe)
    {
        var place = Entity.New(name);
        place.Position = at;
        place.LookAt(foe);
        return place;
    }
}

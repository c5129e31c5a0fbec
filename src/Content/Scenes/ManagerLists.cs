/*
 * Fills the catalog with one entity template per manager type and with four container recipes, for
 * the run, shooter, melt and battle scenes. Template and Get both take the path from PathOf, so a
 * type can be fetched only after it was given to Template. The recipes are lambdas that gather
 * managers through Get, the common ones first, and add the same kinds of event bindings. A scene
 * such as MeltScene then loads its container by path and hands it to a ManagerConstructor.
 */
using Ashbrand.Content.Forge;
using Ashbrand.Content.GunRun;
using Ashbrand.Content.Looks;
using Ashbrand.Content.Products;
using Ashbrand.Content.Run;
using Ashbrand.Content.Sectors;
using Ashbrand.Content.Targets;
using Ashbrand.Game;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Shooter;
using Ashbrand.Game.Store;
using Ashbrand.Game.Sword;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Scenes;

/// <summary>
/// The managers that need nothing of their scene. The order counts: who comes later may ask who came
/// before.
/// </summary>
static class ManagerLists
{
    public static void Register()
    {
        Template<GameStateHandler>();
        Template<GameManager>(game =>
        {
            // The money values come from the same catalog paths that ScoreManager gets below, so
            // both managers work on the same amounts. A value of its own for either would let the
            // two drift apart.
            game.gameScore = SharedValues.Money;
            game.permanentScore = SharedValues.PermanentMoney;
            game.productCatalog = ProductCatalog.All;
            game.costLists = [OrePrices.Sword, OrePrices.Axe];
        });
        Template<ScoreManager>(scores =>
        {
            scores.gameScore = SharedValues.Money;
            scores.permanentScore = SharedValues.PermanentMoney;
            scores.levelScore = SharedValues.LevelMoney;
        });
        Template<CosmeticManager>(looks => looks.cosmeticResources = LookCatalog.Resources);
        Template<CosmeticOfferManager>(offers =>
        {
            offers.offerFrequency = 6;
            offers.giftData = LookCatalog.GiftData;
        });
        Template<PublisherEventManager>();
        Template<SliceTargetManager>(TargetTemplates.Describe);
        // Reading RunScene.Level also registers the level template on first use, so that needs no
        // step of its own before this one.
        Template<LevelManager>(levels => levels.levelList = [RunScene.Level]);
        Template<LevelManagerForShooter>(GunLevels.Describe);

        Template<UpgradeManager>(upgrades => upgrades.upgradeList = GunUpgrades.All);

        Template<SectorManager>(sectors =>
        {
            sectors.tutorialSectorResourcePathList = SectorPaths.Tutorial;
            sectors.sectorTemplateResourcePathList = SectorPaths.Main;
            sectors.randomSectorTemplateResourcePathList = SectorPaths.Random;
        });
        Template<HeatManager>();
        Template<SwordHelperManager>(HelperCannons.Set);
        Template<SkyboxChangeManager>(skies => skies.materialList = RunThemes.Skies);
        Template<HapticManager>();

        // The spreads keep the order: the run's own managers follow the common ones and may ask
        // them, not the other way round.
        Catalog.Add("Managers/Run", () => Container([.. Common(), .. OfRun()]));
        // LevelManagerForShooter stands here in place of the LevelManager that the run uses.
        Catalog.Add(
            "Managers/Shooter",
            () => Container([.. Common(), Get<UpgradeManager>(), Get<LevelManagerForShooter>()])
        );
        // The forge gets the upgrades but no level manager; what else it needs, MeltScene adds
        // itself.
        Catalog.Add("Managers/Melt", () => Container([.. Common(), Get<UpgradeManager>()]));
        Catalog.Add("Managers/Battle", () => Container([.. Common()]));
    }

    static IEnumerable<Entity> Common() =>
        [
            Get<GameStateHandler>(),
            Get<GameManager>(),
            Get<ScoreManager>(),
            Get<CosmeticManager>(),
            Get<CosmeticOfferManager>(),
            Get<PublisherEventManager>(),
            Get<HapticManager>(),
        ];

    static IEnumerable<Entity> OfRun() =>
        [
            Get<LevelManager>(),
            Get<SectorManager>(),
            Get<HeatManager>(),
            Get<SwordHelperManager>(),
            Get<SliceTargetManager>(),
            Get<SkyboxChangeManager>(),
        ];

    /// <summary>All game scenes are wired alike; who is missing in one is left out.</summary>
    static ManagerContainer Container(List<Entity> managers) =>
        new()
        {
            initializeInitialManagers = managers,
            managerEventBindings =
            [
                new GameManagerEventBindings(),
                new LevelManagerEventBindings(),
                new UIManagerEventBindings(),
                new SettingsManagerEventBindings(),
                new ScoreManagerEventBindings(),
                new AudioManagerEventBindings(),
                new HapticManagerEventBindings(),
            ],
        };

    /// <summary>
    /// Stores a recipe, not a manager: the entity gets the type's name and one component, whose
    /// fields are filled by set in the callback of Add. Without set the manager keeps its default
    /// fields.
    /// </summary>
    static void Template<T>(Action<T>? set = null)
        where T : ManagerBase, new() =>
        Catalog.Template(
            PathOf<T>(),
            () =>
            {
                var entity = Entity.New(typeof(T).Name);
                entity.Add<T>(manager => set?.Invoke(manager));
                return entity;
            }
        );

    /// <summary>The template itself.</summary>
    public static T Of<T>()
        where T : ManagerBase => Get<T>().Get<T>()!;

    /// <summary>
    /// T must have been given to Template before; the ! tells the compiler so but checks nothing.
    /// </summary>
    static Entity Get<T>() => Catalog.Load<Entity>(PathOf<T>())!;

    /// <summary>
    /// GameManager gives "Managers/GameManager". The namespace is left out, so two manager types of
    /// the same name would share a path, and a manager called Run, Shooter, Melt or Battle would
    /// clash with a container.
    /// </summary>
    static string PathOf<T>() => $"Managers/{typeof(T).Name}";
}

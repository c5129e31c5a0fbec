/*
 * Runs the Register methods of the content classes one after another, with no branches and no
 * results. An exception in one call keeps those below it from running. GrindingLane, RoadGifts and
 * SectorDoors have Register methods that this list doesn't name, so they need a caller of their
 * own before a road can load their templates.
 */
using Ashbrand.Content.Battle;
using Ashbrand.Content.Forge;
using Ashbrand.Content.GunRun;
using Ashbrand.Content.Interface;
using Ashbrand.Content.Looks;
using Ashbrand.Content.Models;
using Ashbrand.Content.Products;
using Ashbrand.Content.Quests;
using Ashbrand.Content.Run;
using Ashbrand.Content.Scenes;
using Ashbrand.Content.Screens;
using Ashbrand.Content.Sounds;
using Ashbrand.Content.Sword;
using Ashbrand.Content.Targets;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content;

/// <summary>Everything that is seen and heard, told to the engine once before the game starts.</summary>
public static class GameContent
{
    public static void Register()
    {
        // Set ahead of the registrations, so that whatever reads the flag while they run already
        // sees true.
        RemoteConfig.IsShipped = true;
        GameLayers.Register();
        ModelCatalog.Register();
        Icons.Register();
        SoundBank.Register();
        MusicBank.Register();
        SharedValues.Register();
        OrePrices.Register();
        SwordCatalogs.Register();
        ForgeModels.Register();
        ForgeEffects.Register();
        OreTemplates.Register();
        TargetTemplates.Register();
        RunContent.Register();
        GunRunModels.Register();
        GunPlayer.Register();
        GunShowroom.Register();
        GunTargets.Register();
        GunGates.Register();
        RoadObstacles.Register();
        GunFinale.Register();
        GunLevels.Register();
        BattleContent.Register();
        LookCatalog.Register();
        ProductCatalog.Register();
        StoreRoom.Register();
        StoreScreen.Register();
        ManagerLists.Register();
        AdScreen.Register();
        OfferTemplate.Register();
        ForgeOffers.Register();
        RunEndOffers.Register();
        QuestSets.Register();
        // Roadmaps here and Sectors below are namespaces without a using line; the names resolve
        // from the enclosing Ashbrand.Content.
        Roadmaps.LevelRoadmap.Register();
        Roadmaps.CollectionHall.Register();
        StartOffers.Register();
        ShopScreen.Register();
        MiniOffers.Register();
        LastChance.Register();
        PublisherPopups.Register();
        GameScenes.Register();
        Sectors.SectorTemplates.Register();
    }
}

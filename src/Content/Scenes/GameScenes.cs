using Ashbrand.Game.Flow;

namespace Ashbrand.Content.Scenes;

/// <summary>The scenes in their order: the first one starts the game, and goes on to the second.</summary>
static class GameScenes
{
    public static void Register()
    {
        Engine.Scenes.Register("First_Scene", FirstScene.Build);
        Engine.Scenes.Register(GameModeHelper.SwordSceneName, RunScene.Build);
        Engine.Scenes.Register(GameModeHelper.MeltSceneName, MeltScene.Build);
        Engine.Scenes.Register(GameModeHelper.ShooterSceneName, ShooterScene.Build);
        Engine.Scenes.Register(GameModeHelper.BattleSceneName, BattleScene.Build);
        Engine.Scenes.Register("Kit", KitScene.Build);
        Engine.Scenes.Register("MoreKit", MoreKitScene.Build);
        ScreenScene.Register();
        TargetRoom.Register();
        GunSheet.Register();
    }
}

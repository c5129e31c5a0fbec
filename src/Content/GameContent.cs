using Ashbrand.Content.Scenes;

namespace Ashbrand.Content;

/// Everything that is seen and heard, told to the engine once before the game starts.
public static class GameContent
{
    public static void Register()
    {
        SharedValues.Register();
        ManagerLists.Register();
        GameScenes.Register();
    }
}

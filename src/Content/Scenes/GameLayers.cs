using Ashbrand.Game.Progression;

namespace Ashbrand.Content.Scenes;

/// What the game's layers are for.
public static class GameLayers
{
    /// Ores that the finger can pick up.
    public const string Draggable = TutorialBoard.Draggable;

    /// Places that hold an ore.
    public const string Slot = "Slot";

    /// What was cut or broken off.
    public const string Slice = "Slice";

    public static void Register()
    {
        Layers.Name(1, Draggable);
        Layers.Name(2, Slot);
        Layers.Name(3, Slice);
        Layers.Name(4, TutorialBoard.Highlight);
    }
}

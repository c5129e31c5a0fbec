using Ashbrand.Game.Progression;

namespace Ashbrand.Content.Scenes;

/// <summary>What the game's layers are for.</summary>
public static class GameLayers
{
    /// <summary>Ores that the finger can pick up.</summary>
    public const string Draggable = TutorialBoard.Draggable;

    /// <summary>Places that hold an ore.</summary>
    public const string Slot = "Slot";

    /// <summary>Pieces that were cut or broken off.</summary>
    public const string Slice = "Slice";

    /// <summary>Where the gun's road has a hole.</summary>
    public const string Road = "Road";

    public static void Register()
    {
        Layers.Name(1, Draggable);
        Layers.Name(2, Slot);
        Layers.Name(3, Slice);
        Layers.Name(4, TutorialBoard.Highlight);
        Layers.Name(5, Road);
    }
}

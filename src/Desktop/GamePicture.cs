using Ashbrand.Desktop.Drawing;
using Ashbrand.Desktop.Overlay;

namespace Ashbrand.Desktop;

/// <summary>One finished picture: the world, and the interface over it.</summary>
sealed class GamePicture
{
    readonly WorldRenderer world;
    readonly InterfaceRenderer overlay;
    readonly SoftSides sides = new();
    int entries;
    bool keepsPlace;
    bool makesRoom;

    public GamePicture()
        : this(SdfFont.Read()) { }

    public GamePicture(SdfFont font)
    {
        world = new WorldRenderer(font);
        overlay = new InterfaceRenderer(font, world);
    }

    public Quality Quality
    {
        get => world.Quality;
        set => world.Quality = value;
    }

    /// <summary>Makes the first picture come sooner, if there is time before it.</summary>
    public void Rehearse(PictureArea area)
    {
        world.Rehearse(area);
        overlay.Rehearse(area);
    }

    /// <summary>The same for all pictures that may come.</summary>
    public void RehearseAll(PictureArea area, ReadOnlySpan<Quality> qualities)
    {
        overlay.RehearseAll();
        world.RehearseAll(area, qualities);
    }

    /// <summary>
    /// False when the window shows it already. Comes before `DrawDescribed`. The first picture of a scene is whole,
    /// however long that takes.
    /// </summary>
    public bool Describe(PictureArea area)
    {
        Describe(area, isWhole: entries != Engine.Scenes.Entries);
        return !overlay.IsStill;
    }

    /// <summary>With all that belongs to it.</summary>
    public void Draw(PictureArea area)
    {
        Describe(area, isWhole: true);
        DrawDescribed(area);
    }

    void Describe(PictureArea area, bool isWhole)
    {
        entries = Engine.Scenes.Entries;
        world.IsWhole = isWhole;
        // Another place and its interface come together, when all is there.
        bool isElsewhere = !isWhole && world.IsElsewhere;
        bool isPlaceReady = !isElsewhere || world.IsPlaceReady;
        overlay.Describe(area, isWhole, isPlaceReady);
        keepsPlace = isElsewhere && !overlay.IsNew;
        // New models of the interface took the time of this picture. With many of them the world has to go on.
        makesRoom = !makesRoom && !isWhole && overlay.IsBusy;
    }

    /// <summary>With `keepsWorld` only the interface moves on.</summary>
    public void DrawDescribed(PictureArea area, bool keepsWorld = false)
    {
        if (overlay.HidesWorld)
            world.DrawSidePicturesOnly();
        else if (
            !(keepsPlace || (keepsWorld || makesRoom) && !world.IsElsewhere)
            || !world.DrawAgain(area)
        )
        {
            world.Draw(area);
            sides.Take(area);
        }
        sides.Draw(area, overlay.Tint);
        overlay.Draw();
    }
}

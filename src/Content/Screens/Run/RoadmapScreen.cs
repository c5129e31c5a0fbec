/*
 * Sets up two places away from the road, the level map and the sword collection, each with its own
 * light, camera and screen. Build makes the opening buttons, rooms and screens, then hands them to
 * one RoadmapController3D, with a HallGuide beside it for the collection. TakesScreen on each room
 * swaps that room's screen with the run's display as the room is switched on and off. Cameras hang
 * below a lead entity, and it is the lead that the controller receives.
 */
using Ashbrand.Content.Interface;
using Ashbrand.Content.Models;
using Ashbrand.Content.Roadmaps;
using Ashbrand.Content.Run;
using Ashbrand.Content.Scenes;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Progression;

namespace Ashbrand.Content.Screens;

/// <summary>The two roadmaps of the run scene, their cameras and their buttons.</summary>
static class RoadmapScreen
{
    const int Order = 15;
    const float HeaderHeight = 172;

    /// <summary>With a line below the title.</summary>
    const float TallHeaderHeight = 206;

    /// <summary>Pixels of the finger for a metre of the way.</summary>
    const float Speed = 50;

    // Far beside the road.
    static readonly Vector3 levels = new(-400, 0, 0);
    /// <summary>
    /// The rooms lie 200 apart, more than the cameras' far distance of 90, so neither shows up in
    /// the other's view.
    /// </summary>
    static readonly Vector3 hall = new(-600, 0, 0);

    /// <summary>
    /// Used by the level map; the collection brings its own light.
    /// </summary>
    static readonly Sky sky = MakeSky();

    static Sky MakeSky()
    {
        var light = Theme.Daylight.ToSky();
        // Replaces the fog after the conversion, while the rest of the daylight stays as it is.
        light.Fog = new Vector4(24, 60, -3, -14);
        return light;
    }

    /// <summary>`display` is hidden while one of them is open.</summary>
    public static void Build(Entity display, Entity under, Spot levelSpot, Spot collectionSpot)
    {
        var openLevels = Side("LEVELS", "star", levelSpot);
        var openCollection = Side("SWORDS", "spiked sword", collectionSpot);
        var pan = Entity.New("Finger");
        var gestures = pan.Add<Gestures>();
        var rig = pan.Add<PinchAndPanController>();
        // The button comes back through the out parameter because the controller needs it further
        // down.
        var mapScreen = MapScreen(out var closeLevels);
        var map = Room("Roadmap of levels", levels, sky, mapScreen);
        AddClouds(map);
        var hallScreen = Kit.Screen("COLLECTION", Order);
        AddHeader(hallScreen, "COLLECTION", TallHeaderHeight);
        var closeCollection = Kit.CloseButton(hallScreen, Spot.TopRight(92, 100, 116, 116))
            .Clicks();
        var collection = Room("Collection", hall, CollectionHall.Light, hallScreen);
        CollectionHall.AddHall(collection);
        // Switching the map off also runs its TakesScreen, which leaves the run's display shown.
        mapScreen.Shown = map.Shown = false;
        var swords = Track(hallScreen, "SWORDS", "sword", -220);
        var axes = Track(hallScreen, "AXES", "axe", 220);
        // Kept in a variable because the controller and the HallGuide must work on the same lead.
        var hallLead = Eye(collection, 40, 48, 15, 0);
        Entity
            .New("Roadmaps")
            .Add<RoadmapController3D>(it =>
            {
                it.pan3D = rig;
                it.finger = gestures;
                it.levelRoadmapButton = openLevels;
                it.closeLevelRoadmapButton = closeLevels;
                it.levelRoadMapParent = map;
                it.levelRoadMapCamera = Eye(map, 49, 20.6f, 34, .55f, hasShadows: false);
                it.maxMinZLevelRoadMap = LevelRoadmap.Ends;
                // A function and not a value: the level number is read when the template is asked
                // for, so it is not fixed at the time of building.
                it.levelRoadmapTemplate = () => LevelRoadmap.TemplateAt(Records.Core.LevelNumber);
                it.divideValueMultiplierRatioForLevelRoadmap = Speed;
                it.roadmapButton = openCollection;
                it.closeButton = closeCollection;
                it.root = collection;
                it.roadMapCamera = hallLead;
                it.maxMinZRoadMap = CollectionHall.Ends;
                it.divideValueMultiplierRatio = Speed;
                it.collectionUI = hallScreen;
                it.swordButton = swords;
                it.axeButton = axes;
                it.swordItemCollectionTemplate = CollectionHall.Swords;
                it.axeItemCollectionTemplate = CollectionHall.Axes;
            })
            .Entity.Add<HallGuide>(it =>
            {
                it.Collection = collection;
                it.Lead = hallLead;
                it.Count = Kit.Bold(hallScreen, "", 40, Spot.Top(160, 400, 56));
                it.Swords = swords;
                it.Axes = axes;
            });

        Button Side(string name, string icon, Spot spot) =>
            Kit.SideButton(under, name, Icons.Of(icon), ButtonColour.White, spot).Clicks();

        // Both rooms get the same display but different screens of their own.
        Entity Room(string name, Vector3 place, Sky light, Entity screen)
        {
            var room = Entity.New(name);
            room.Position = place;
            room.Add<OwnLight>(it => it.Light = light);
            room.Add<TakesScreen>(it => (it.Own, it.Display) = (screen, display));
            return room;
        }
    }

    /// <summary>
    /// What moves along the way; the camera hangs above and before it. Over the sky there is hardly
    /// anything that shadows could fall on.
    /// </summary>
    static Entity Eye(
        Entity room,
        float down,
        float away,
        float field,
        float beyond,
        bool hasShadows = true
    )
    {
        // The lead starts at the room's origin. Moving it carries the eye along with its height
        // and angle unchanged.
        var lead = Entity.New("Lead", room);
        var eye = Entity.New("Eye", lead);
        // The angle is turned into radians for SinCos, while LocalAngles below takes it in
        // degrees. For the map, 49 degrees at 20.6 away with .55 beyond puts the eye about 15.5 up
        // and 13 back, looking at a point .55 ahead of the lead.
        var (sine, cosine) = MathF.SinCos(down * MathF.PI / 180);
        eye.LocalPosition = new Vector3(0, sine * away, beyond - cosine * away);
        eye.LocalAngles = new Vector3(down, 0, 0);
        eye.Add<Camera>(camera =>
        {
            camera.FieldOfView = field;
            // Near and far must enclose the distance to the lead, which is 20.6 for the map and 48
            // for the hall.
            camera.Near = 4;
            camera.Far = 90;
            camera.ShadowWidth = 6;
            camera.ShadowLength = hasShadows ? 14 : 0;
        });
        return lead;
    }

    static void AddClouds(Entity map)
    {
        (float X, float Y, float Z, float Size)[] clouds =
        [
            (-3.6f, -5, -2, 1.3f),
            (3.8f, -5.5f, 5, 1.5f),
            (-3.4f, -6, 12, 1.7f),
            (4.4f, -5, 18, 1.6f),
            (-4.6f, -4, 25, 1.8f),
            (3.6f, -5, 32, 1.6f),
        ];
        // The loop has one i for all its rounds, so the callback below has to run within its own
        // round to pick the right model. The remainder lets the list be longer than the number of
        // cloud models.
        for (int i = 0; i < clouds.Length; i++)
        {
            var (x, y, z, size) = clouds[i];
            var cloud = Entity.New("Cloud", map);
            // Relative to the map: the first cloud stands at x -403.6 in the world. The negative
            // heights keep the clouds below the way.
            cloud.LocalPosition = new Vector3(x, y, z);
            cloud.LocalScale = new Vector3(size);
            cloud.Add<Renderer>(it =>
            {
                it.Mesh = RunThemes.Cloud(i % Scenery.CloudModels);
                it.CastsShadow = false;
            });
        }
    }

    /// <summary>The title stands on a strip of its own: signs pass below it, not behind its letters.</summary>
    static void AddHeader(Entity screen, string title, float height)
    {
        // The strip's middle lies on the screen's upper edge, so half of it is out of sight: a
        // header of 172 needs a strip of 344.
        Kit.Picture(screen, "Strip", Faces.Flat(Palette.Violet), Spot.TopStrip(0, 2 * height, 0));
        // Uses HeaderHeight even in the tall header. The title stays at 86 there too, and the
        // extra height leaves room for the collection's count at 160.
        Kit.Bold(screen, title, 76, Spot.Top(HeaderHeight / 2, 700, 96));
    }

    static Entity MapScreen(out Button goOn)
    {
        var screen = Kit.Screen("Roadmap", Order);
        AddHeader(screen, "LEVELS", HeaderHeight);
        goOn = Kit.Button(screen, "GO ON", ButtonColour.Green, Spot.Bottom(150, 560, 176)).Clicks();
        goOn.Entity.Add<Inviting>();
        goOn.Entity.Add<AnswersEscape>();
        return screen;
    }

    static Button Track(Entity screen, string name, string icon, float x)
    {
        // At x -220 and 220, two buttons of 392 leave 48 units between them.
        var button = Kit.Button(screen, name, ButtonColour.Orange, Spot.Bottom(124, 392, 152, x))
            .Clicks();
        // Looks for the label that the button made for its name, even while it is hidden, and puts
        // the icon before its words.
        Kit.Lead(button.Entity.Below<Label>(hidden: true)!, Icons.Of(icon));
        return button;
    }
}

/// <summary>While this place is shown, its own screen stands in the place of the run's display.</summary>
public sealed class TakesScreen : Component
{
    public Entity Own = null!;
    public Entity Display = null!;

    protected override void OnSwitchedOn() => Show(isOpen: true);

    protected override void OnSwitchedOff() => Show(isOpen: false);

    /// <summary>
    /// Both rooms share one display and nothing counts the open ones, so the last call wins. Close
    /// one room before opening the other, or the display comes back over the open one.
    /// </summary>
    void Show(bool isOpen)
    {
        // Each entity is checked by itself, because switching off can also happen when one of them
        // is already gone.
        if (Own.IsAlive())
            Own.Shown = isOpen;
        if (Display.IsAlive())
            Display.Shown = !isOpen;
    }
}

using System.Collections.Frozen;
using Ashbrand.Content.Sectors;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Gates;

/// <summary>
/// Portals stand on one side of the road: who doesn't want to go in runs past on the other.
/// "Gates/Portal 12" leads to a road with so many targets.
/// </summary>
static class Portals
{
    const float Length = 3;
    const float DoorWidth = 2.9f;
    const float PassageWidth = 2.2f;
    const string SkiesPath = "Skies/Portals";

    /// <summary>Far above the road: nobody looks up there, and nothing there opens before its time.</summary>
    const float LevelHeight = 60;

    /// <summary>Metres from the middle of the road to the ring.</summary>
    const float Aside = 1;

    static readonly FrozenDictionary<EpicSlicerType, string> titles = new Dictionary<
        EpicSlicerType,
        string
    >
    {
        [EpicSlicerType.Axe] = "GREAT AXE",
        [EpicSlicerType.LightSaber] = "LIGHT BLADE",
        [EpicSlicerType.Mace] = "MACE",
        [EpicSlicerType.Chainsaw] = "CHAINSAW",
        [EpicSlicerType.Music] = "MUSIC",
    }.ToFrozenDictionary();

    public static string PathOf(int targets) => $"Gates/Portal {targets}";

    public static void Register(int[] counts)
    {
        PortalLook.Register();
        PortalLevels.Register(counts);
        Catalog.Add(SkiesPath, Skies);
        foreach (int count in counts)
        {
            Catalog.Template(PathOf(count), () => BuildStretch(count));
            foreach (var weapon in Enum.GetValues<EpicSlicerType>())
                Catalog.Template(DoorPath(weapon, count), () => BuildDoor(weapon, count));
        }
    }

    static string DoorPath(EpicSlicerType weapon, int targets) => $"Gates/{weapon} {targets}";

    static EpicSlicerSkyboxCatalog Skies() =>
        new()
        {
            axeMat = PortalLevels.SkyOf(EpicSlicerType.Axe),
            lazerSwordMat = PortalLevels.SkyOf(EpicSlicerType.LightSaber),
            maceMat = PortalLevels.SkyOf(EpicSlicerType.Mace),
            chainsawMat = PortalLevels.SkyOf(EpicSlicerType.Chainsaw),
            musicMat = PortalLevels.SkyOf(EpicSlicerType.Music),
        };

    static Entity BuildStretch(int targets)
    {
        var root = Entity.New("Portal");
        var place = Entity.New("Place", root);
        place.LocalPosition = Vector3.UnitZ;
        place.Add<PortalOfTheLevel>(it =>
            it.Doors = [
                .. Enum.GetValues<EpicSlicerType>()
                    .Select(weapon => Catalog.Load<Entity>(DoorPath(weapon, targets))!),
            ]
        );
        root.Add<ChunkGroupDoor>(it => it.chunkZSize = Length).AddEnd();
        return root;
    }

    static Entity BuildDoor(EpicSlicerType weapon, int targets)
    {
        var root = Entity.New(titles[weapon]);
        root.LocalPosition = Vector3.UnitX * Aside;
        var look = Entity.New("Portal", root);
        var (title, whirl, window) = PortalLook.Build(look, titles[weapon], 0xE08BFF, 0x6A2FE0);
        var level = Entity.New("Level", root);
        level.LocalPosition = new Vector3(-Aside, LevelHeight, 0);
        var inside = Entity.New("Inside", root);
        inside.LocalPosition = new Vector3(0, PortalLook.Middle, .6f);
        var collider = root.AddSensor(new Vector3(DoorWidth, 4, .5f));
        var left = BuildPassage(root, -1, window);
        var right = BuildPassage(root, +1, window);
        root.Add<EpicSlicerDoor>(it =>
        {
            it.epicSlicerType = weapon;
            it.epicSlicerLevel = Catalog
                .Load<Entity>(PortalLevels.PathOf(weapon, targets))!
                .Get<EpicSlicerChunk>();
            it.spawnRoot = level;
            it.getInsidePos = inside;
            it.portalDoor = look;
            it.portalRenderer = whirl;
            it.doorCollider = collider;
            it.doorThresholdLeft = left;
            it.doorThresholdRight = right;
            it.enterSfx = PortalLook.Sound;
            it.skyboxCatalog = Catalog.Load<EpicSlicerSkyboxCatalog>(SkiesPath);
        });
        root.Add<PortalWindow>(it =>
        {
            it.Window = window;
            it.Title = title;
            it.Name = titles[weapon];
            it.Sky = PortalLevels.SkyColourOf(weapon);
        });
        return root;
    }

    /// <summary>Closes the portal when somebody runs here: he doesn't want to go in.</summary>
    static EpicSlicerDoorThreshold BuildPassage(Entity root, int side, LightPanel window)
    {
        var passage = Entity.New("Passage", root);
        passage.LocalPosition = Vector3.UnitX * (side * (DoorWidth + PassageWidth) / 2);
        passage.AddSensor(new Vector3(PassageWidth, 4, .5f));
        return passage.Add<EpicSlicerDoorThreshold>(it =>
            it.OnThresholdEntered.Wire(() => window.Entity.Shown = false)
        );
    }
}

/// <summary>
/// Each portal on the way leads to the next weapon, and to the same one when its level is begun again.
/// </summary>
public sealed class PortalOfTheLevel : Component
{
    /// <summary>In the order in which players meet them.</summary>
    public List<Entity> Doors = [];

    protected override void OnCreated()
    {
        int level = (Singleton.Get<SectorManager>()?.CurrentRoad ?? 0) + 1;
        Doors[SectorPaths.PortalsBefore(level) % Doors.Count].Copy(Entity);
    }
}

/// <summary>Shows the other world in the ring until somebody has gone in or past.</summary>
public sealed class PortalWindow : Component
{
    const int Pixels = 256;

    public LightPanel Window = null!;
    public WorldText Title = null!;
    public string Name = "";
    public Colour Sky;

    CameraTarget? picture;
    Entity? eye;

    protected override void OnFirstFrame()
    {
        Title.Text = Name;
        if (Entity.Below<EpicSlicerChunk>() is not { } level)
            return;
        Window.Picture = picture = new CameraTarget(Pixels, Pixels);
        eye = Entity.New("Eye", level.Entity);
        eye.LocalPosition = new Vector3(0, 5, -4);
        eye.LocalAngles = new Vector3(12, 0, 0);
        eye.Add<Camera>(it =>
        {
            it.Target = picture;
            it.ClearColour = Sky;
            it.FieldOfView = 52;
            // Pale roads would drown in the light of the ring.
            it.Effects = false;
            it.Dimmed = .35f;
        });
    }

    protected override void OnFrame()
    {
        if (eye != null && eye.Shown && !Window.Entity.ShownInTree)
            eye.Shown = false;
    }

    protected override void OnRemoved() => picture?.Dispose();
}

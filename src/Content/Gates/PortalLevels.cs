using Ashbrand.Content.Models;
using Ashbrand.Content.Roads;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;

namespace Ashbrand.Content.Gates;

/// <summary>
/// The short road behind a portal, one for each weapon: a row of targets that rises like a tune, and
/// the way back at its end.
/// </summary>
static class PortalLevels
{
    /// <summary>Metres of road before the first target, and behind the last one.</summary>
    const float Start = 10;
    const float End = 8;

    /// <summary>Road beyond the way back, so that it doesn't end in the picture.</summary>
    const float Beyond = 50;
    const int MostLevel = 13;

    /// <summary>How the road looks, how far apart the targets stand and the figure that they make.</summary>
    sealed record Look(Theme Theme, int Side, float Spacing, Figure Figure);

    static Look LookOf(EpicSlicerType weapon) =>
        weapon switch
        {
            EpicSlicerType.Axe => new(Theme.Sunset, 0xFF6A3D, 1.9f, Figure.Stairs),
            EpicSlicerType.LightSaber => new(Theme.Midnight, 0x2FF0FF, 1.8f, Figure.Weave),
            EpicSlicerType.Mace => new(Theme.Boss, 0xF0405A, 2, Figure.Pairs),
            EpicSlicerType.Chainsaw => new(Theme.Frost, 0x12A89A, 1.5f, Figure.Drum),
            // Here the road is more than twice as fast.
            _ => new(Theme.Midnight, 0xFF5FD2, 3.8f, Figure.Weave),
        };

    public static Sky SkyOf(EpicSlicerType weapon) =>
        Catalog.Load<Sky>($"Skies/{LookOf(weapon).Theme.Title}")!;

    /// <summary>Of the sky as a whole, deep enough for the light of a portal.</summary>
    public static Colour SkyColourOf(EpicSlicerType weapon) =>
        Engine.Mix.Of(Colour.Of(LookOf(weapon).Theme.SkyTop), Colour.Black, .35f);

    public static string PathOf(EpicSlicerType weapon, int targets) =>
        $"Portals/{weapon} {targets}";

    public static void Register(int[] counts)
    {
        foreach (int count in counts)
        foreach (var weapon in Enum.GetValues<EpicSlicerType>())
            Catalog.Template(PathOf(weapon, count), () => Build(weapon, count));
    }

    static Entity Build(EpicSlicerType weapon, int targets)
    {
        var look = LookOf(weapon);
        var root = Entity.New($"{weapon} road");
        var start = Entity.New("Start", root);
        start.LocalPosition = Vector3.UnitZ * 2;
        var group = RoadOfSofts.Build(
            root,
            targets,
            look.Figure,
            look.Spacing,
            MostLevel,
            RoadOfSofts.Riches.Portals
        );
        group.Entity.LocalPosition = Vector3.UnitZ * Start;
        float end = Start + group.chunkZSize + End;
        BuildRoad(root, look, end + Beyond);
        BuildEnd(root, end);
        root.Add<EpicSlicerChunk>(it =>
        {
            it.startPos = start;
            it.chunkGroupList = [group];
        });
        return root;
    }

    static void BuildRoad(Entity root, Look look, float length)
    {
        var slabs = new Material { Colour = Colour.Of(look.Theme.RoadLight) };
        var sides = new Material { Colour = Colour.Of(look.Side), Glow = look.Theme.KerbGlow };
        for (float z = -RoadModel.Length; z < length; z += RoadModel.Length)
        {
            var piece = root.Show("Road", Catalog.Load<Mesh>("Models/Road")!, Vector3.UnitZ * z);
            piece.Shared = [slabs, sides];
            piece.CastsShadow = false;
        }
    }

    static void BuildEnd(Entity root, float z)
    {
        var end = Entity.New("Way back", root);
        end.LocalPosition = Vector3.UnitZ * z;
        end.AddSensor(new Vector3(7, 4, .5f));
        PortalLook.Build(end, "HOME", 0xBFF4FF, 0x2E8BFF);
        var inside = Entity.New("Inside", end);
        inside.LocalPosition = new Vector3(0, PortalLook.Middle, .6f);
        end.Add<EpicSlicerLevelEnd>(it =>
        {
            it.getInsidePos = inside;
            it.enterSfx = PortalLook.Sound;
        });
    }
}

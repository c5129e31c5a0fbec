using Ashbrand.Content.Models;
using Ashbrand.Content.Roads;
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Runner;

namespace Ashbrand.Content.Finales;

/// <summary>The way that the won sword is tried on. At its end the run is won.</summary>
static class PrizeRoad
{
    const string ArchPath = "Models/Prize arch";
    const int TargetCount = 20;
    const float Spacing = 2;

    /// <summary>Metres from the shrine to the first target.</summary>
    const float Start = 8;
    const float BeforeFinish = 5;

    public static void Register() =>
        MadeOnce.Add(
            ArchPath,
            () =>
            {
                var door = new DoorModel();
                return door.Coloured.Append(door.Trim, Matrix4x4.Identity).ToMesh("finish");
            }
        );

    /// <summary>The road stays hidden until the sword is won.</summary>
    public static Entity Build(Entity under)
    {
        var road = Entity.New("Prize road", under);
        road.Shown = false;
        var targets = RoadOfSofts.Build(
            road,
            TargetCount,
            Figure.Drum,
            Spacing,
            mostLevel: 4,
            RoadOfSofts.Riches.Prizes
        );
        targets.Entity.LocalPosition = Vector3.UnitZ * Start;
        BuildFinish(road, Start + targets.chunkZSize + BeforeFinish);
        road.Add<BuildsStretches>(it => it.Stretches = [targets]);
        return road;
    }

    static void BuildFinish(Entity road, float z)
    {
        var finish = Entity.New("Finish", road);
        finish.LocalPosition = Vector3.UnitZ * z;
        finish.Show("Arch", Catalog.Load<Mesh>(ArchPath)!).Shared =
        [
            new Material { Colour = Colour.Of(0xFFD66B) },
        ];
        finish.Write(
            "FINISH",
            new Vector3(0, DoorModel.TitleHeight, DoorModel.TitleDepth),
            1,
            new Vector2(4.7f, 1.1f),
            0x8A4A12
        );
        finish.AddSensor(new Vector3(DoorModel.Opening, 4, .5f));
        finish.Add<HighScoreSwordLevelFinishDoor>();
        finish.Add<FadesNearEye>();
    }
}

/// <summary>Its stretches belong to no sector, so nobody else builds them.</summary>
public sealed class BuildsStretches : Component
{
    public List<ChunkGroupBase> Stretches = [];

    protected override void OnFirstFrame()
    {
        foreach (var stretch in Stretches)
            stretch.Build();
    }
}

using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Runner;

/// <summary>
/// A road without end: pieces that were passed come again in front, and wear the colour of the door
/// that the player went through.
/// </summary>
public sealed class RoadLooper : Component
{
    const float SecondsBetweenChecks = 3;
    const float SecondsBetweenColours = .04f;

    static readonly Comparison<RoadBase> nearestFirst = (a, b) => ZOf(a).CompareTo(ZOf(b));

    public List<RoadBase> roadList = [];

    /// <summary>How far behind the player a piece may be.</summary>
    public float respawnDistance = 30;

    /// <summary>Length of a piece of the road.</summary>
    public float roadSize = 10;
    public Material? startMaterial;

    readonly BusListener bus = new();
    readonly List<RoadBase> ordered = [];
    readonly List<Vector3> firstPositions = [];
    Sequence? colouring;
    Material? lastMaterial;
    bool isColouring;

    /// <summary>The player is in a level with a road of its own.</summary>
    bool isPaused;

    protected override void OnFirstFrame()
    {
        foreach (var road in roadList)
            firstPositions.Add(road.Entity.Position);
        ordered.AddRange(roadList);
        SetLastDoorMaterial(startMaterial);
        Every(SecondsBetweenChecks, SecondsBetweenChecks, CheckRoads);

        bus.Hear<OnEpicSlicerLevelEnterREvent>(_ => isPaused = true);
        bus.Hear<OnEpicSlicerLevelEndREvent>(_ => isPaused = false);
        bus.Hear<OnSectorDoorBuiltREvent>(door => Colour(ordered, door.SelectedRoadMaterial));
        bus.Hear<OnSectorDoorTriggeredREvent>(door =>
        {
            lastMaterial = door.SelectedRoadMaterial;
            Colour(roadList, lastMaterial);
        });
        bus.Hear<OnReleaseButtonClickedREvent>(_ => Restart());
    }

    static float ZOf(RoadBase road) => (road.roadTransform ?? road.Entity).Position.Z;

    public void CheckRoads()
    {
        if (isColouring || isPaused || ordered.Count == 0)
            return;
        if (Singleton.Get<Player>() is not { } player)
            return;
        ordered.Sort(nearestFirst);
        float front = ZOf(ordered[^1]);
        float playerZ = player.Entity.Position.Z;
        foreach (var road in ordered)
        {
            if (playerZ - ZOf(road) < respawnDistance)
                continue;
            front += roadSize;
            road.Entity.SetZ(front);
        }
    }

    /// <summary>The pieces change their colour one after another.</summary>
    void Colour(List<RoadBase> roads, Material? material)
    {
        colouring.Stop();
        isColouring = true;
        colouring = Sequence.New();
        foreach (var road in roads)
            colouring.Then(Tween.Delay(SecondsBetweenColours, () => Colour(road, material)));
        colouring.Done = () => isColouring = false;
    }

    static void Colour(RoadBase road, Material? material)
    {
        if (material == null)
            return;
        SetSide(road, material);
        SetLastDoorMaterial(material);
    }

    static void SetSide(RoadBase road, Material material)
    {
        const int sideSlot = 1;
        if (road.sideRenderer?.Shared is { Count: > sideSlot } materials)
            materials[sideSlot] = material;
    }

    static void SetLastDoorMaterial(Material? material) =>
        Singleton.Get<SectorManager>()?.LastDoorMaterial = material;

    /// <summary>Lays the road anew when the player is back at the beginning.</summary>
    void Restart()
    {
        colouring.Stop();
        isColouring = false;
        ResetRoads();
        if (lastMaterial != null)
            foreach (var road in roadList)
                SetSide(road, lastMaterial);
    }

    public void ResetRoads()
    {
        ordered.Clear();
        ordered.AddRange(roadList);
        for (int i = 0; i < firstPositions.Count; i++)
            roadList[i].Entity.Position = firstPositions[i];
    }
}

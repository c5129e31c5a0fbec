using Ashbrand.Content.Models;
using Ashbrand.Content.Sectors;
using Ashbrand.Content.Targets.Cuts;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Targets;

/// <summary>
/// All targets by path: "Targets/melon", "Targets/post", "Targets/boss"; pickups are beside them.
/// </summary>
public static class TargetTemplates
{
    public static void Register()
    {
        TargetLayers.Register();
        TargetSigns.Register();
        TargetTraits.Register();
        CutStage.Register();
        foreach (var kind in TargetKinds.All)
            Catalog.Template(kind.Path, () => TargetBuilder.Build(kind));
        Pickups.Register();
        RunBoss.Register();
    }

    /// <summary>Builds the models while something else is shown, in the order in which they are met.</summary>
    public static void Prepare(IEnumerable<TargetKind> ahead) =>
        PropWorkshop.Prepare(
            ahead
                .Concat(TargetKinds.ByLevel)
                .Distinct()
                .Select(kind => (PropLibrary.Of(kind.Name), kind.Cut))
                .Append((RunBoss.Giant, RunBoss.Cut))
                .Concat(Moments.Moment.Props)
        );

    /// <summary>
    /// Kinds that can win stars: each is offered three times, in rounds, and first what stands on most roads. Posts
    /// and money have none.
    /// </summary>
    public static void Describe(SliceTargetManager kinds)
    {
        const int Stars = 3;
        var starred = TargetKinds
            .ByLevel.Where(kind => kind.Class is not (TargetClass.Post or TargetClass.Chest))
            .ToList();
        kinds.sliceTargetCatalog =
        [
            .. starred.Select(kind => new SliceTargetShowRoomData
            {
                id = kind.Name,
                showroomName = kind.Title,
                showroomPath = kind.Path,
            }),
        ];
        var roads = SectorPaths.KindsOfTurn.ToLookup(kind => kind.Name);
        var order = starred
            .Select(kind => kind.Name)
            .OrderByDescending(name => roads[name].Count())
            .ToList();
        kinds.orderList = [.. Enumerable.Repeat(order, Stars).SelectMany(round => round)];
        kinds.oreChanceParticle = Catalog.Load<Entity>(Pickups.OreDropPath);
    }
}

/*
 * Supplies a stand-by road for sector paths that have no template. Register has to run after the
 * real sectors are registered, since it fills only the paths that the catalog lacks. Build lays
 * out the targets and closes with the end registered under EndPath.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Sectors;
using Ashbrand.Content.Targets;
using Ashbrand.Game.Runner;

namespace Ashbrand.Content.Run;

/// A plain road for every level that has no sector of its own yet.
static class PracticeRoad
{
    const string EndPath = "Ends/Practice";

    public static void Register()
    {
        Catalog.Template(EndPath, BuildEnd);
        foreach (
            string path in SectorPaths
                .Tutorial.Concat(SectorPaths.Main)
                .Concat(SectorPaths.Random)
                .Distinct()
        )
            if (!Catalog.Has(path))
                Catalog.Template(path, Build);
    }

    static Entity Build()
    {
        var kinds = new Dictionary<char, string>();
        // The first letter becomes the sign in the map below, so the letters must differ: a
        // "bottle" beside "barrel" would make Add throw. First throws as well if a name is missing
        // from TargetKinds.
        foreach (string kind in (string[])["candle", "soap", "jelly", "melon", "log", "barrel"])
            kinds.Add(kind[0], TargetKinds.All.First(it => it.Name == kind).Path);
        var road = new SectorBuilder("Practice", SectorTypes.Level, new LevelText(kinds));
        // Nine rows laid six times, 54 in all.
        for (int i = 0; i < 6; i++)
            road.Targets(
                """
                c . . . s . .
                . c . . . s .
                . . c . . . s
                . . . m . . .
                j . . . . l .
                . j . . l . .
                . . j b . . .
                . . . . . . .
                . s . m . c .
                """
            );
        return road.Gap(6).End(EndPath);
    }

    static Entity BuildEnd()
    {
        var end = Entity.New("End");
        var finish = Entity.New("Finish", end);
        finish.Add<Collider>(it =>
        {
            it.Shape = new Box { Size = new Vector3(RoadModel.HalfWidth * 2, 3, .4f) };
            it.IsSensor = true;
        });
        finish.Add<HighScoreSwordLevelFinishDoor>();
        end.Add<SectorLevelEndController>();
        return end;
    }
}

using Ashbrand.Content.GunRun;
using Ashbrand.Content.Run;
using Ashbrand.Content.Sectors;
using Ashbrand.Content.Sounds;
using Ashbrand.Content.Sword;
using Ashbrand.Content.Targets;
using Ashbrand.Game.AdMediation;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Scenes;

/// <summary>
/// Uses the time in which the first picture is shown to make what the run begins with. Models are made
/// on other threads; the rest a little at a time, so that the picture goes on moving.
/// </summary>
public sealed class GettingReady : Component
{
    const float SecondsBetweenSteps = .12f;

    protected override void OnFirstFrame() => Run(Steps());

    static IEnumerator<Wait?> Steps()
    {
        // The picture comes first: it needs all cores too.
        yield return null;
        yield return null;
        // For nobody: a run's first advertisement would stop the picture until its record can be written.
        Task.Run(static () => Ilrd.ConvertToJson(new Ilrd()));
        RunContent.Prepare();
        SoundBank.Prepare();
        var core = Load<CoreSaveData>(SavePathHelper.CorePath);
        if (GameModeHelper.TargetOf(core) == GameModesType.Shooter)
        {
            GunPreparation.Begin();
            yield break;
        }
        int level = core.TotalSectorLevel;
        // Reading what stands on the roads takes longer than a picture.
        Task.Run(() => TargetTemplates.Prepare(SectorPaths.KindsFrom(level + 1)));
        SectorTemplates.Prepare();
        yield return Wait.Seconds(SecondsBetweenSteps);
        _ = SwordCatalogs.Parts;
        yield return Wait.Seconds(SecondsBetweenSteps);
        _ = SwordCatalogs.Templates;
        yield return Wait.Seconds(SecondsBetweenSteps);
        RunContent.PrepareSword();
        yield return Wait.Seconds(SecondsBetweenSteps);
        Catalog.Load<ManagerContainer>("Managers/Run");
        // By now the models of its targets are there.
        yield return Wait.Seconds(1);
        var sectors = ManagerLists.Of<SectorManager>();
        sectors.GetSpawnSector(level);
        yield return Wait.Seconds(SecondsBetweenSteps);
        sectors.GetSpawnSector(level + 1);
    }

    static T Load<T>(string path)
        where T : BaseSaveData, new() => new LocalDiskSaveManager(path).Load<T>() ?? new T();
}

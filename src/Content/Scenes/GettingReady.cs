using Ashbrand.Content.Run;
using Ashbrand.Content.Sectors;
using Ashbrand.Content.Sounds;
using Ashbrand.Content.Sword;
using Ashbrand.Content.Targets;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Scenes;

/// Uses the time in which the first picture is shown to make what the run begins with. Models are made
/// on other threads; the rest a little at a time, so that the picture goes on moving.
public sealed class GettingReady : Component
{
    const float SecondsBetweenSteps = .12f;

    protected override void OnFirstFrame() => Run(Steps());

    static IEnumerator<Wait?> Steps()
    {
        // The picture comes first: it needs all cores too.
        yield return null;
        yield return null;
        RunContent.Prepare();
        TargetTemplates.Prepare();
        SectorTemplates.Prepare();
        SoundBank.Prepare();
        yield return Wait.Seconds(SecondsBetweenSteps);
        _ = SwordCatalogs.Templates;
        yield return Wait.Seconds(SecondsBetweenSteps);
        Catalog.Load<ManagerContainer>("Managers/Run");
        // By now the models of its targets are there.
        yield return Wait.Seconds(1);
        Catalog.Load<Entity>(SectorPaths.Tutorial[0]);
    }
}

using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>On some levels a super ore lies here, on others what always does.</summary>
public sealed class SpecialItemPoint : Component
{
    public Entity? defaultItem;
    public Entity? spawnRoot;

    /// <summary>Shows authors what may come.</summary>
    public Entity? exampleMesh;
    public Entity? superOreTemplate;

    /// <summary>Counted from 1.</summary>
    public static string[] SuperOreShowLevels =>
        RunnerRemote.SuperOreShowLevels.Value.Split(GeneralHelper.VariableSeparator);

    protected override void OnCreated() => exampleMesh?.Shown = false;

    protected override void OnFirstFrame()
    {
        int level = Records.Core.ActiveLevelNumber + 1;
        bool hasSuperOre = Array.Exists(
            SuperOreShowLevels,
            text => Numbers.TryRead(text, out int shown) && shown == level
        );
        (hasSuperOre ? superOreTemplate : defaultItem)?.Copy(spawnRoot ?? Entity);
    }
}

using Ashbrand.Game.Battle;
using Ashbrand.Game.Flow;

namespace Ashbrand.Content.Battle;

/// <summary>
/// Makes models on another thread before they are needed: the fighters while the button of the league
/// waits to be pressed, the arena while the player looks at the fighters.
/// </summary>
public sealed class GetsFightReady : Component
{
    /// <summary>Seconds that are left to the models of the present picture.</summary>
    const float SecondsBefore = 1.5f;

    public bool IsArena;

    protected override void OnFirstFrame() => Later(IsArena ? .5f : SecondsBefore, Prepare);

    void Prepare()
    {
        if (Records.Battle is not { } saved)
            return;
        if (IsArena)
            Make(Arena.All.GetArenaTemplate(saved.LeagueLevel), ArmourOf(saved));
        else
            Make(
                FigureTemplates.Hero.Entity,
                BossRoll.BodyOf<BattleArmorSlotManager>(FigureTemplates.BossPaths, saved)!.Entity
            );
    }

    /// <summary>What the player fights with for the first time.</summary>
    static Entity? ArmourOf(BattleSaveData saved) =>
        saved.PlayerArmors is { Count: > 0 } worn
            ? ArmourTemplates.Sets.Find(worn[^1])?.Entity
            : null;

    /// <summary>One after the other: the run goes on meanwhile.</summary>
    static void Make(params Entity?[] templates)
    {
        var meshes = new List<Mesh>();
        foreach (var template in templates)
        foreach (var renderer in template?.AllBelow<Renderer>(hidden: true) ?? [])
            if (renderer.Mesh is { } mesh)
                meshes.Add(mesh);
        Background.Run(() => meshes.ForEach(mesh => _ = mesh.Levels));
    }
}

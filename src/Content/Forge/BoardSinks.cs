using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Forge;

/// <summary>
/// Clears the view for the melt: once the equipped ores are on their way, table, bench and slots sink
/// into the floor, and what lay on the table falls with them.
/// </summary>
public sealed class BoardSinks : Component
{
    const float Delay = .12f;
    const float Seconds = .5f;
    const float Depth = 3.4f;

    /// <summary>Loose ores lie on it.</summary>
    public Entity? Floor;
    public Entity? Ores;
    public List<Entity> Sinking = [];

    /// <summary>The interface of the board, which has nothing to say during the melt.</summary>
    public Entity? Interface;

    readonly BusListener bus = new();

    protected override void OnCreated() => bus.Hear<OnReleaseButtonClickedREvent>(_ => Sink());

    void Sink()
    {
        Singleton.Get<DragAndDropManager>()?.DisableDragAndDrop();
        Tween.Delay(Delay, () => Floor?.Shown = false).GameTime();
        Interface?.Shown = false;
        foreach (var entity in Sinking)
            Tween
                .MoveY(entity, entity.Position.Y - Depth, Seconds)
                .With(Ease.InQuad)
                .After(Delay)
                .WhenDone(() => entity.Shown = false);
        Tween.Delay(Delay + Seconds, () => Ores?.Shown = false).GameTime();
    }
}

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

    /// <summary>The old weapon only falls into the lava, and melts on the way.</summary>
    const float LavaDepth = 1.3f;
    const float LeftOfWeapon = .15f;

    /// <summary>Loose ores lie on it.</summary>
    public Entity? Floor;
    public Entity? Ores;
    public List<Entity> Sinking = [];
    public List<SwordPartOreSlot> Slots = [];
    public List<Entity> Weapons = [];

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
            Sink(entity, Depth);
        foreach (var slot in Slots)
        {
            Sink(slot.Get<SlotLife>()!.Look!, Depth);
            // Beside a super ore the others stay where they are.
            if (slot.CurrentOre is { } ore)
                Sink(ore.Entity, Depth);
        }
        foreach (var weapon in Weapons)
        {
            Sink(weapon, LavaDepth);
            Tween.Scale(weapon, LeftOfWeapon, Seconds).With(Ease.InQuad).After(Delay);
        }
        Tween.Delay(Delay + Seconds, () => Ores?.Shown = false).GameTime();
    }

    static void Sink(Entity entity, float depth) =>
        Tween
            .MoveY(entity, entity.Position.Y - depth, Seconds)
            .With(Ease.InQuad)
            .After(Delay)
            .WhenDone(() => entity.Shown = false);
}

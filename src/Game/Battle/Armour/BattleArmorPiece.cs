using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Battle;

/// <summary>One piece that a fighter wears. It can be struck off, and flies back when he revives.</summary>
public sealed class BattleArmorPiece : BattleArmorPieceBase
{
    const float Push = 5;
    const float MostSpin = 10;
    const float SecondsBack = 1.2f;
    const float NoDistance = 1e-5f;

    /// <summary>Heard when the piece comes back.</summary>
    public SfxData? armorBreakSfx;
    public ArmorPieceData armorPieceData = new();

    Entity? parent;
    Tween? moving;
    Tween? turning;

    public Listeners<BattleArmorPiece> OnBreak { get; } = new();

    /// <summary>It is back in its place.</summary>
    public Listeners<BattleArmorPiece> OnArmorReset { get; } = new();

    protected override void OnSwitchedOff() => StopReset();

    void StopReset()
    {
        moving.Stop();
        turning.Stop();
    }

    public void ChangeMaterial(Material material) => Below<Renderer>(hidden: true)?.Wear(material);

    /// <summary>It flies away from that point.</summary>
    public void BreakArmor(Vector3 breakPos)
    {
        StopReset();
        parent = Entity.Parent;
        var way = Entity.Position - breakPos;
        Entity.SetParent(null);
        if (Get<Body>() is { } body)
        {
            if (way.Length() > NoDistance)
                body.Add(Vector3.Normalize(way) * Push, Engine.Push.Impulse);
            // As a speed: the same push would make a glove whirl a hundred times faster than a shield.
            body.AddTurn(
                new Vector3(
                    Dice.Float(0, MostSpin),
                    Dice.Float(0, MostSpin),
                    Dice.Float(0, MostSpin)
                ),
                Engine.Push.Speed
            );
            body.Held = false;
            body.HasGravity = true;
        }
        OnBreak.Raise(this);
    }

    public void ResetArmor()
    {
        if (Get<Body>() is { } body)
        {
            body.Held = true;
            body.HasGravity = false;
        }
        if (parent.IsAlive())
            Entity.SetParent(parent);
        moving = Tween.MoveLocal(Entity, Vector3.Zero, SecondsBack).With(Ease.InOutCubic);
        turning = Tween
            .TurnLocal(Entity, Vector3.Zero, SecondsBack)
            .With(Ease.InOutCubic)
            .WhenDone(() => OnArmorReset.Raise(this));
        armorBreakSfx?.PlaySfx();
    }
}

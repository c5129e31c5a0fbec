using Ashbrand.Content.Battle;
using Ashbrand.Content.Models;
using Ashbrand.Game.Battle;

namespace Ashbrand.Content.Screens;

/// <summary>On the arm a glove is a fist; the one that is put here stretches its fingers.</summary>
public sealed class OpensGlove : Component
{
    public ArmourSlot Hand;

    protected override void OnFirstFrame()
    {
        if (Entity.Below<BattleArmorPiece>() is not { armorPieceData: { } data } glove)
            return;
        string open = ArmourTemplates.OpenGlove(data.setType, Hand);
        glove.Entity.Below<Renderer>()!.Mesh = Catalog.Load<Mesh>(open);
    }
}

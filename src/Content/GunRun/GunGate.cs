/*
 * Puts together a gate that is only seen: posts, a pane of light and two texts, with no sensor and
 * no door logic. Build makes it below the level entity and colours it by the sign of its value.
 * Chain and Overgrow then hang a lock before the gate that Build returned; `isLocked` only makes
 * room for one in the texts.
 */
using Ashbrand.Content.Gates;
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.GunRun;

/// <summary>A gate that changes one track of the gun. Chains or ivy may keep its gift back.</summary>
static class GunGate
{
    const float PaneWidth = UpgradeGate.Width - .26f;
    const float PaneHeight = 2.3f;
    const int Raising = 0x1B4FD0;
    const int Lowering = 0xB01E4E;

    public static Entity Build(Entity level, string track, int value, Vector3 place, bool isLocked)
    {
        // Zero counts as raising and gets the blue look.
        bool raises = value >= 0;
        var gate = Entity.New(track, level);
        gate.LocalPosition = place;
        gate.Show("Posts", GunRunModels.Of(raises ? "Raising posts" : "Lowering posts"));
        gate.Shine(
            LightKind.Field,
            UpgradeGate.PaneMiddle,
            new Vector2(PaneWidth, PaneHeight),
            raises ? 0x35E0FF : 0xFF8A7A,
            raises ? 0x2E6BFF : 0xFF2E5E,
            .75f
        ).Detail = raises ? 1 : -1;
        int edge = raises ? Raising : Lowering;
        // The padlock hangs over the lower third.
        float up = isLocked ? .14f : 0;
        Write(gate, track, .66f + up, .4f, edge);
        // Locked, the number moves up 2.6 times as far as the name: -.26 + .14 * 2.6 is about .1,
        // while the name goes from .66 to .8. It also shrinks to .78, so that it still fits below
        // the name.
        Write(gate, $"{value}", -.26f + up * 2.6f, isLocked ? .78f : 1, edge);
        return gate;
    }

    static void Write(Entity gate, string text, float up, float height, int edge) =>
        gate.Write(
            text,
            UpgradeGate.PaneMiddle + new Vector3(0, up, -.05f),
            height,
            new Vector2(PaneWidth - .2f, height),
            edge
        );

    public static void Chain(Entity gate)
    {
        var front = Vector3.UnitZ * -.12f;
        for (int i = 0; i < ChainLock.Chains; i++)
            gate.Show($"Chain {i}", GunRunModels.Of($"Chain {i}"), front);
        // The padlock has a place of its own on the gate, so the offset to the front is added to
        // it, while the chains use the offset alone.
        gate.Show("Padlock", GunRunModels.Of("Padlock"), ChainLock.Middle.InGame() + front);
    }

    /// <summary>`fallen` strands are gone already.</summary>
    public static void Overgrow(Entity gate, int fallen)
    {
        var front = Vector3.UnitZ * -.15f;
        gate.Show("Beam", GunRunModels.Of("Ivy beam"), front);
        // Strands go missing from the lowest index up: with 2 fallen, "Strand 0" and "Strand 1"
        // are left out and the others keep their numbers and models. If `fallen` reaches the
        // number of strands, only the beam remains.
        for (int i = fallen; i < IvyCurtain.Strands; i++)
            gate.Show($"Strand {i}", GunRunModels.Of($"Ivy {i}"), front);
    }
}

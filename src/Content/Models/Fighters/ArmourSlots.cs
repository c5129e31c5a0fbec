/*
 * Names the places where armour can be worn and maps each to the joint that carries it, so that a
 * piece modelled about that joint moves with it.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public enum ArmourSlot
{
    Front,
    Back,
    Cape,
    Helmet,
    LeftUpperArm,
    LeftLowerArm,
    LeftHand,
    RightUpperArm,
    RightLowerArm,
    RightHand,
    Shield,
}

/// <summary>One piece of armour, modelled on the hero's body about the joint of its slot.</summary>
public sealed record ArmourPiece(ArmourSlot Slot, MeshBuilder Shape);

public static class ArmourSlots
{
    /// <summary>
    /// Shield shares the left lower arm with its bracer. The last case is meant for RightHand but
    /// catches unlisted values too, so a new slot needs its own line.
    /// </summary>
    public static Joint JointOf(this ArmourSlot slot) =>
        slot switch
        {
            ArmourSlot.Front or ArmourSlot.Back or ArmourSlot.Cape => Joint.Chest,
            ArmourSlot.Helmet => Joint.Head,
            ArmourSlot.LeftUpperArm => Joint.LeftUpperArm,
            ArmourSlot.LeftLowerArm or ArmourSlot.Shield => Joint.LeftLowerArm,
            ArmourSlot.LeftHand => Joint.LeftHand,
            ArmourSlot.RightUpperArm => Joint.RightUpperArm,
            ArmourSlot.RightLowerArm => Joint.RightLowerArm,
            _ => Joint.RightHand,
        };
}

/*
 * Holds the measurements from which a figure is put together, with the hero's values as defaults.
 * A boss sets only what differs and inherits the rest, so changing a default also changes each
 * plan that leaves it out.
 */
namespace Ashbrand.Content.Models;

/// <summary>Lengths of a body. The hero is the measure; every boss is a variation.</summary>
public sealed record BodyPlan
{
    public static readonly BodyPlan Hero = new();

    public float Size { get; init; } = 1;
    public float HipWidth { get; init; } = .16f;
    public float ThighLength { get; init; } = .25f;
    public float ShinLength { get; init; } = .24f;
    public float AnkleHeight { get; init; } = .10f;
    public float WaistHeight { get; init; } = .14f;
    public float NeckHeight { get; init; } = .45f;
    public float ShoulderWidth { get; init; } = .34f;
    public float ShoulderHeight { get; init; } = .36f;
    public float UpperArmLength { get; init; } = .27f;
    public float LowerArmLength { get; init; } = .25f;
    public float HandSize { get; init; } = 1;
    public float SwordScale { get; init; } = .46f;
    public Vector3 TorsoArmour { get; init; } = Vector3.One;
    public Vector3 HeadArmour { get; init; } = Vector3.One;
    public Vector3 ArmArmour { get; init; } = Vector3.One;

    /// <summary>
    /// Armour is modelled on the hero, so a scale of one leaves it as made. The last case covers
    /// arms, hands and the shield.
    /// </summary>
    public Vector3 ArmourScale(ArmourSlot slot) =>
        slot switch
        {
            ArmourSlot.Front or ArmourSlot.Back or ArmourSlot.Cape => TorsoArmour,
            ArmourSlot.Helmet => HeadArmour,
            _ => ArmArmour,
        };
}

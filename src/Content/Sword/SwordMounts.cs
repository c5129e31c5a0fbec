using Ashbrand.Content.Models;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Sword;

/// <summary>
/// What a weapon is assembled on: places for the parts, and the roots that width and length stretch. The
/// middle of the grip is the origin, the weapon points along z.
/// </summary>
sealed record SwordMounts(
    Entity Root,
    Entity Bounce,
    Entity? Grip,
    SerializedDictionary<SwordPartsType, Entity> Stretched,
    SerializedDictionary<SwordPartsType, Entity> Places
)
{
    // Cutscenes move the parts by these names.
    public const string BladePlace = "BladePlace";
    public const string GuardPlace = "GuardPlace";
    public const string HandlePlace = "HandlePlace";

    public static SwordMounts OfSword(Entity root)
    {
        var bounce = Entity.New("Bounce", root);
        var length = Entity.New("Length", bounce);
        length.LocalPosition = new Vector3(0, 0, BladeModel.Foot);
        var width = Entity.New("Width", length);
        var grip = Entity.New("Grip", bounce);
        return new SwordMounts(
            root,
            bounce,
            grip,
            Stretch(width, length),
            new()
            {
                [SwordPartsType.Power] = Entity.New(BladePlace, width),
                [SwordPartsType.Durability] = HoldsForm.New(
                    GuardPlace,
                    grip,
                    grip,
                    new Vector3(.2f, .2f, 1)
                ),
                [SwordPartsType.Speed] = HoldsForm.New(
                    HandlePlace,
                    grip,
                    grip,
                    new Vector3(.3f, .3f, 1)
                ),
            }
        );
    }

    /// <summary>A longer axe has a longer shaft below the same head.</summary>
    public static SwordMounts OfAxe(Entity root)
    {
        var bounce = Entity.New("Bounce", root);
        var length = Entity.New("Length", bounce);
        var shaft = HoldsForm.New("Shaft", length, length, new Vector3(1, 1, .6f));
        var head = HoldsForm.New("Head", shaft, length, new Vector3(1, 1, .7f));
        head.LocalPosition = new Vector3(0, 0, AxeModel.HeadHeight(0));
        var width = Entity.New("Width", head);
        return new SwordMounts(
            root,
            bounce,
            null,
            Stretch(width, length),
            new()
            {
                [SwordPartsType.Power] = Entity.New(BladePlace, width),
                [SwordPartsType.Durability] = Entity.New(GuardPlace, head),
                [SwordPartsType.Speed] = Entity.New(HandlePlace, shaft),
            }
        );
    }

    static SerializedDictionary<SwordPartsType, Entity> Stretch(Entity width, Entity length) =>
        new() { [SwordPartsType.Width] = width, [SwordPartsType.Length] = length };
}

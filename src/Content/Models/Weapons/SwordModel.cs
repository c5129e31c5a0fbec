using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>The five levels that make a sword.</summary>
public readonly record struct SwordLevels(
    int Durability,
    int Power,
    int Speed,
    int Width,
    int Length
)
{
    public static SwordLevels All(int level) => new(level, level, level, level, level);
}

/// <summary>
/// A sword: the guard shows durability, the blade power, the handle speed; width and length stretch
/// them.
/// </summary>
public static class SwordModel
{
    public static float WidthOf(int level) => .72f + .018f * level;

    public static float LengthOf(int level) => .70f + .018f * level;

    /// <summary>
    /// How broad anything is made that stands out from a blade. In a run the highest blades are stretched to
    /// twice their width: their thorns and flames keep their form, or they would hide the road.
    /// </summary>
    public static float AsideOf(int power) => 1 / (1 + power / 32f);

    /// <summary>How high a sword of one level reaches above the middle of its grip.</summary>
    public static float TipOf(int level) => BladeModel.Foot + BladeModel.Length * LengthOf(level);

    /// <summary>
    /// Each part has the metal of its own level, but an element gives its look to guard and handle.
    /// </summary>
    public static MeshBuilder Make(SwordLevels levels, MetalAge? element = null) =>
        Blade(levels)
            .Append(Guard(levels, element), Matrix4x4.Identity)
            .Append(Handle(levels, element), Matrix4x4.Identity);

    public static MeshBuilder Blade(SwordLevels levels) =>
        BladeModel.Make(
            levels.Power,
            WidthOf(levels.Width),
            LengthOf(levels.Length),
            MetalAge.Of(levels.Power)
        );

    public static MeshBuilder Guard(SwordLevels levels, MetalAge? element = null) =>
        Fitted(
            GuardModel.Make(levels.Durability, element ?? MetalAge.Of(levels.Durability)),
            levels
        );

    public static MeshBuilder Handle(SwordLevels levels, MetalAge? element = null) =>
        Fitted(HandleModel.Make(levels.Speed, element ?? MetalAge.Of(levels.Speed)), levels);

    /// <summary>
    /// Guard and handle follow the width by half, so that the hand still closes around them.
    /// </summary>
    static MeshBuilder Fitted(MeshBuilder part, SwordLevels levels)
    {
        float width = MathF.Sqrt(WidthOf(levels.Width));
        return new MeshBuilder().Append(part, Matrix4x4.CreateScale(width, 1, width));
    }
}

using Ashbrand.Game.Flow;

namespace Ashbrand.Content.Sword;

/// <summary>What each part of a weapon is worth at a level. An empty slot counts as level 0.</summary>
static class PartValues
{
    public static float OfSword(SwordPartsType type, int level) =>
        type switch
        {
            SwordPartsType.Durability => Whole(100 + 27 * level + 1.2f * level * level),
            SwordPartsType.Power => Whole(10 + 3 * level + .1f * level * level),
            SwordPartsType.Speed => 4 + .09f * level,
            SwordPartsType.Width => 1 + .06f * level - .0008f * level * level,
            SwordPartsType.Length => 1 + .05f * level - .0006f * level * level,
            _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
        };

    /// <summary>0 for what an axe has in common with a sword: it lasts as long, or it would lose late fights.</summary>
    public static float OfAxe(SwordPartsType type, int level) =>
        type == SwordPartsType.Power ? Whole(13 + 1.2f * level + .15f * level * level) : 0;

    /// <summary>A super ore makes all parts at once, each at least as good as any other ore does.</summary>
    public static float OfSuperOre(SwordPartsType type) =>
        type switch
        {
            SwordPartsType.Durability => 2650,
            SwordPartsType.Power => 400,
            SwordPartsType.Speed => 7.25f,
            SwordPartsType.Width => 2.15f,
            SwordPartsType.Length => 2.4f,
            _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
        };

    static float Whole(float value) => MathF.Round(value);
}

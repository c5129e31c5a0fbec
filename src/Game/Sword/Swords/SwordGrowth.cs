using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Sword;

/// <summary>
/// Lets the parts of a sword grow and jump when they get better, as on the melt board. Stands beside the
/// `SwordBase`.
/// </summary>
public sealed partial class SwordGrowth : Component
{
    const float PunchSeconds = .5f;

    /// <summary>Keeps a full growth from starting over at none.</summary>
    const float GrowthMargin = .01f;

    /// <summary>Jumps when a part gets better.</summary>
    public Entity? boingScaleRoot;
    public Particles? levelUpParticle;
    public Material? epicSwordMaterial;
    public Material? epicHandleMaterial;

    readonly Dictionary<SwordPartsType, Tween> growths = [];
    readonly Dictionary<SwordPartsType, float> grown = [];
    Tween? punch;

    /// <summary>The parts take the shape that they had before: there is nothing to cheer about.</summary>
    public bool IsQuiet { get; set; }

    SwordBase Sword => Get<SwordBase>()!;

    protected override void OnSwitchedOff() => punch.Stop();

    public void Stop()
    {
        foreach (var growth in growths.Values)
            growth.Stop();
    }

    /// <summary>Takes the shape that the part has at that level.</summary>
    public void LevelUpBlendLevel(SwordPartsType targetType, int targetLevel)
    {
        if (levelUpParticle != null && !IsQuiet)
            levelUpParticle.Copy(null, Entity.Position);
        Punch();
        if (Sword.GetSwordPart(targetType) == null)
            return;
        float growth = grown.GetValueOrDefault(targetType) + 1;
        grown[targetType] = growth;
        Grow(targetType, Sword.Entry(targetType, targetLevel), (growth - GrowthMargin) % 1);
    }

    void Punch()
    {
        punch.Stop();
        if (boingScaleRoot is not { } root)
            return;
        punch = Tween.PunchScale(root, new Vector3(.2f), PunchSeconds);
        punch.Ended = () => root.LocalScale = Vector3.One;
    }

    void Grow(SwordPartsType type, SwordPartDataBase? goal, float share)
    {
        if (goal?.PartTemplate is not { } template || Sword.GetSwordPart(type) is not { } part)
            return;
        growths.GetValueOrDefault(type).Stop();
        growths[type] = part.BlendBlendLevels(share, template.CachedBlendsList);
    }
}

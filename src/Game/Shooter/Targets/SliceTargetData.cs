using Ashbrand.Game.Presentation;

namespace Ashbrand.Game.Shooter;

/// <summary>What targets of a kind do to who drives into them, and how they sound.</summary>
public sealed class SliceTargetData : DataAsset
{
    public bool haveStun;

    /// <summary>The speed at which the player is thrown back: -30 to 0 metres a second.</summary>
    public float stunPower;

    public SfxData? bulletHitSfxData;
    public SfxData? deathSfxData;
    public SfxData? playerHitSfxData;
}

/// <summary>A mesh that gives way as its target loses health.</summary>
public sealed class SliceTargetSkinnedMeshContainer
{
    public Renderer? skinnedMeshRenderer;

    /// <summary>The blend shape, and its weights without health and with all of it.</summary>
    public int targetBlendIndex;
    public int targetBlendValue;
    public int defaultBlendValue;

    /// <summary>Seconds.</summary>
    public float blendUpdateTime;

    /// <summary>Towards the weight for a share of damage; never past `most`.</summary>
    public Tween? Blend(float share, float most)
    {
        if (skinnedMeshRenderer is not { } renderer)
            return null;
        float goal = defaultBlendValue + (targetBlendValue - defaultBlendValue) * share;
        return Tween.Value(
            renderer.GetWeight(targetBlendIndex),
            goal,
            blendUpdateTime,
            weight => renderer.SetWeight(targetBlendIndex, Math.Clamp(weight, 0, most))
        );
    }
}

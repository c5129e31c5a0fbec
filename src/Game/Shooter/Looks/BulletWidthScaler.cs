/*
 * Sets the scale of root once, on the first frame, from the level of the Length ore. A later
 * change of that level is not followed here.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Shooter;

/// <summary>The ore that lets bullets fly far makes them larger too.</summary>
public sealed class BulletWidthScaler : Component
{
    const int LevelOfMaxScale = 24;

    public Entity? root;

    // Which ways it grows.
    public bool xScale;
    public bool yScale;
    public bool zScale;
    public float minScale = 1;
    public float maxScale = 1;

    protected override void OnFirstFrame()
    {
        if (root == null)
            return;
        int ore = ShooterRoadRules.OreLevel(SwordPartsType.Length);
        // Levels up to OreIgnoreLevel all count as 0, the end that is mapped to minScale.
        int level = Math.Max(ore - SwordRemote.OreIgnoreLevel, 0);
        float size = (float)Mathc.Map(level, 0, LevelOfMaxScale, minScale, maxScale);
        var scale = root.LocalScale;
        root.LocalScale = new Vector3(
            xScale ? size : scale.X,
            yScale ? size : scale.Y,
            zScale ? size : scale.Z
        );
    }
}

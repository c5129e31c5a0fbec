using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Shooter;

/// <summary>Money that falls from a column to its foot. Nobody calls it.</summary>
public sealed partial class LevelEndBreakableColumn
{
    const float FallingSeconds = .25f;

    public Entity? money;
    public Entity? moneyTargetPos;
}

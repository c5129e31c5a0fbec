/*
 * Adds two actions to the finale: a wall that raises onPlayerHit on demand, and a column that lets
 * its money fall.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Shooter;

public abstract partial class LevelEndWallBase
{
    public void SuccessfulMigration() => onPlayerHit.Raise(this, true);
}

public sealed partial class LevelEndBreakableColumn
{
    const float FallingSeconds = .25f;

    public Entity? money;
    public Entity? moneyTargetPos;

    /// <summary>Both stay when the column goes.</summary>
    public void DownMoney()
    {
        if (money == null || moneyTargetPos == null)
            return;
        var level = Singleton.Get<Level>()?.Entity;
        money.SetParent(level);
        moneyTargetPos.SetParent(level);
        // The target's position is read once, here; moving the target later doesn't redirect the
        // money.
        Tween.Move(money, moneyTargetPos.Position, FallingSeconds);
    }
}

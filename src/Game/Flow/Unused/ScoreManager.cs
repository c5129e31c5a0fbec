/*
 * Lets others read the permanent and level score variables.
 */
namespace Ashbrand.Game.Flow;

public sealed partial class ScoreManager
{
    public FloatVariable PermanentScore => permanentScore;
    public FloatVariable LevelScore => levelScore;
}

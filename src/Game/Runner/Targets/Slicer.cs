using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Targets;

/// <summary>
/// Marks a collider that cuts, on the same entity, and says what kind of cutter it is. Without any
/// other kind it is the sword in the hand.
/// </summary>
public sealed class Slicer : VelmorObject<Slicer>
{
    public bool isPlayer;
    public bool isHelper;
    public bool isBouncyThrowKnife;
    public bool isCatapultBomb;
    public bool isEpicSlicer;
    public bool isCrossbowCartProjectile;
    public bool isTNT;

    public SwordBullet? swordBullet;
    public BouncyThrowKnife? bouncyThrowKnife;
    public SliceTargetCatapultBomb? catapultBomb;
    public EpicSlicerBase? epicSlicerBase;
    public CrossbowCartProjectile? crossbowCartProjectile;
    public TNTBomb? tntBomb;

    /// <summary>Its hits count for the clone sword.</summary>
    public bool IsClone { get; set; }

    /// <summary>Whichever sword is in the hand at this moment.</summary>
    public SwordBase? GetSword()
    {
        var player = Singleton.Get<Player>();
        return IsClone ? player?.CloneSword : player?.MeltedSword;
    }
}

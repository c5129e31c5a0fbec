namespace Ashbrand.Game.Battle;

/// <summary>An armour that can be won. The ratings only compare one with another.</summary>
public abstract class BattleArmorPieceBase : Component
{
    public string displayName = "";
    public int defenseRating;
    public int damageRating;
    public int staminaRating;

    public void SetRating(int def, int dmg, int sta)
    {
        defenseRating = def;
        damageRating = dmg;
        staminaRating = sta;
    }
}

/// <summary>Several pieces that are won at once, with ratings for all of them together.</summary>
public sealed class BattleMultipleArmorPieces : BattleArmorPieceBase
{
    public List<BattleArmorPiece> armorPieces = [];
}

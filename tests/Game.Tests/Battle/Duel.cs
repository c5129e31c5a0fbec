/*
 * Builds fighters and their armour in code for the battle tests. Duel.NewFighter puts a Duellist
 * together from stats, slots, handlers and a sword, and leaves him ready to fight. Wardrobe
 * supplies the sets that he looks his armour up in and the slots that carry it. Slots, pieces and
 * sets all go by ArmorSlotType, so a new value there needs a slot in AddSlots too.
 */
using Ashbrand.Game.Battle;
using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Tests.Battle;

/// <summary>A fighter without a will of his own.</summary>
sealed class Duellist : BattleCharacter
{
    /// <summary>As if he tapped all the time.</summary>
    public bool Slashes
    {
        set => CanPlayAttackSequence = value;
    }
}

/// <summary>Two bare fighters who know one blow each.</summary>
static class Duel
{
    public const int Health = 100;

    public static BattleAttackDataSO Blow(int damage, float seconds, int stamina) =>
        new()
        {
            damageAmount = damage,
            totalAttackTime = seconds,
            staminaCost = stamina,
        };

    /// <summary>
    /// Makes a fighter with Health points who wears the given pieces; without arguments he is bare.
    /// His one blow does 1 damage, takes 1 second and costs 25 stamina.
    /// </summary>
    public static Duellist NewFighter(params ArmorPieceData[] armour)
    {
        var entity = Entity.New("Fighter");
        var fighter = entity.Add<Duellist>(it =>
        {
            it.battleStats = new BattleStats(5, 5, 5, 10, 10)
            {
                battleAttacks = [Blow(1, 1, 25)],
                armorPieces = [.. armour],
            };
        });
        fighter.armorAttackCatalog = Wardrobe.Sets;
        fighter.armorSlotManager = Wardrobe.AddSlots(entity);
        fighter.armorHandler = entity.Add<BattleCharacterArmorHandler>();
        fighter.debuffEffectHandler = entity.Add<BattleCharacterDebuffHandler>();
        fighter.battleSword = Entity.New("Sword", entity).Add<BattleSword>();
        fighter.battleSword.attackEffectHandler =
            fighter.battleSword.Entity.Add<BattleSwordEffectHandler>();
        // Init comes after the catalogue, slots, handlers and sword are assigned, so that it finds
        // them in place. The health is set after it, and the fight is enabled last.
        fighter.Init();
        fighter.SetMaxHealth(Health);
        fighter.EnableFight();
        return fighter;
    }
}

/// <summary>One set with a piece for every slot.</summary>
static class Wardrobe
{
    /// <summary>
    /// None is left out because it is no place to wear anything; otherwise each set would get a
    /// piece without a slot.
    /// </summary>
    static readonly ArmorSlotType[] slots =
    [
        .. Enum.GetValues<ArmorSlotType>().Where(slot => slot != ArmorSlotType.None),
    ];

    /// <summary>
    /// Each read builds a new catalogue and registers the templates of its pieces again.
    /// </summary>
    public static BattleArmorSetCatalog Sets =>
        new() { setDataList = [SetOf(ArmorSetType.Spartan), SetOf(ArmorSetType.Viking)] };

    static BattleArmorSetDataSO SetOf(ArmorSetType set) =>
        new()
        {
            armorSetType = set,
            armorList =
            [
                .. slots.Select(slot =>
                {
                    // The name is the key of the template, so it must differ for each pair of set
                    // and slot, such as "Spartan Cape"; otherwise one piece would be loaded for
                    // another.
                    string name = $"{set} {slot}";
                    Catalog.Template(name, () => Piece(name, set, slot));
                    return Catalog.Load<Entity>(name)!.Get<BattleArmorPiece>()!;
                }),
            ],
        };

    static Entity Piece(string name, ArmorSetType set, ArmorSlotType slot)
    {
        var piece = Entity.New(name);
        piece.Add<Body>(body => body.Held = true);
        piece.Add<BattleArmorPiece>(it => it.armorPieceData = new ArmorPieceData(set, slot));
        return piece;
    }

    public static BattleArmorSlotManager AddSlots(Entity fighter)
    {
        // Each slot is an entity of its own under the fighter and gets its type while it is added.
        BattleArmorSlot Add(ArmorSlotType type) =>
            Entity.New($"{type}", fighter).Add<BattleArmorSlot>(slot => slot.armorSlotType = type);
        return fighter.Add<BattleArmorSlotManager>(all =>
        {
            all.front = Add(ArmorSlotType.Front);
            all.back = Add(ArmorSlotType.Back);
            all.cape = Add(ArmorSlotType.Cape);
            all.helmet = Add(ArmorSlotType.Helmet);
            all.leftUpperArm = Add(ArmorSlotType.LeftUpperArm);
            all.leftLowerArm = Add(ArmorSlotType.LeftLowerArm);
            all.leftHand = Add(ArmorSlotType.LeftHand);
            all.rightUpperArm = Add(ArmorSlotType.RightUpperArm);
            all.rightLowerArm = Add(ArmorSlotType.RightLowerArm);
            all.rightHand = Add(ArmorSlotType.RightHand);
            all.shield = Add(ArmorSlotType.Shield);
        });
    }

    /// <summary>
    /// Gives Spartan pieces for the first slots in the order of the enum's values. 0 gives none,
    /// and a count beyond the number of slots gives one for each.
    /// </summary>
    public static ArmorPieceData[] First(int count) =>
        [.. slots.Take(count).Select(slot => new ArmorPieceData(ArmorSetType.Spartan, slot))];
}

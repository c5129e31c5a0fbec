/*
 * Registers the armour of three sets and the lists that the rules read from it. For each set and
 * slot there is a mesh, built from a shared model of the whole set, and a template that joins this
 * mesh with name, slot and ratings. The three lists are stored as functions: sets and rewards load
 * the templates through Of, while the bosses' equipment only names sets and slots. Set, slot and
 * path must agree throughout, since lookups go by path and by enum number.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Battle;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;

namespace Ashbrand.Content.Battle;

/// <summary>Three sets of eleven pieces, and the order in which they are won.</summary>
static class ArmourTemplates
{
    const string SetsPath = "Battle/Armour sets";
    const string RewardsPath = "Battle/Armour rewards";
    const string EquipsPath = "Battle/Armour of nameless bosses";

    /// <summary>Set and slot, and what the three ratings are.</summary>
    readonly record struct Rating(ArmourSlot Slot, params int[] Numbers);

    /// <summary>
    /// Defence, damage and stamina in Spartan, Viking and Samurai. Every number is higher than the one
    /// before, or the next reward would look like a loss.
    /// </summary>
    static readonly Rating[] ratings =
    [
        new(ArmourSlot.Shield, 7, 3, 4, 40, 25, 26, 73, 47, 48),
        new(ArmourSlot.Cape, 8, 5, 7, 41, 27, 29, 74, 49, 51),
        new(ArmourSlot.LeftHand, 11, 8, 8, 44, 30, 30, 77, 52, 52),
        new(ArmourSlot.RightHand, 14, 10, 10, 47, 32, 32, 80, 54, 54),
        new(ArmourSlot.LeftLowerArm, 17, 12, 12, 50, 34, 34, 83, 56, 56),
        new(ArmourSlot.RightLowerArm, 20, 14, 14, 53, 36, 36, 86, 58, 58),
        new(ArmourSlot.LeftUpperArm, 23, 16, 16, 56, 38, 38, 89, 60, 60),
        new(ArmourSlot.RightUpperArm, 26, 18, 18, 59, 40, 40, 92, 62, 62),
        new(ArmourSlot.Back, 31, 19, 20, 64, 41, 42, 97, 63, 64),
        new(ArmourSlot.Front, 34, 21, 22, 67, 43, 44, 100, 65, 66),
        new(ArmourSlot.Helmet, 37, 23, 24, 70, 45, 46, 103, 67, 68),
    ];

    /// <summary>The player owns the first two.</summary>
    const int Owned = 2;

    /// <summary>Bosses cover their arms only: head and chest are their character.</summary>
    public static readonly ArmorSlotType[] SlotsOfBosses =
    [
        ArmorSlotType.LeftHand,
        ArmorSlotType.RightHand,
        ArmorSlotType.LeftLowerArm,
        ArmorSlotType.RightLowerArm,
        ArmorSlotType.LeftUpperArm,
        ArmorSlotType.RightUpperArm,
    ];

    /// <summary>
    /// The order in which sets are won and in which MakeEquips counts them. The ratings go by the
    /// enum's number instead, so both orders must agree for the rewards to keep rising.
    /// </summary>
    static readonly ArmorSetType[] sets =
    [
        ArmorSetType.Spartan,
        ArmorSetType.Viking,
        ArmorSetType.Samurai,
    ];

    public static BattleArmorSetCatalog Sets => Catalog.Load<BattleArmorSetCatalog>(SetsPath)!;
    public static BattleArmorRewardCatalog Rewards =>
        Catalog.Load<BattleArmorRewardCatalog>(RewardsPath)!;
    public static BattleArmorEquipsDataSO Equips =>
        Catalog.Load<BattleArmorEquipsDataSO>(EquipsPath)!;

    /// <summary>Models and rules count the slots alike.</summary>
    public static ArmorSlotType SlotOf(ArmourSlot slot) => (ArmorSlotType)(int)slot;

    /// <summary>
    /// The piece on the registered template, found by set and slot; Register must have run before.
    /// </summary>
    public static BattleArmorPiece Of(ArmorSetType set, ArmourSlot slot) =>
        Catalog.Load<Entity>(PathOf(set, slot))!.Get<BattleArmorPiece>()!;

    static string PathOf(ArmorSetType set, ArmourSlot slot) => $"Armour/{set}/{slot}";

    /// <summary>
    /// Meshes and templates have separate paths; Build loads the one to make the other.
    /// </summary>
    static string MeshOf(ArmorSetType set, ArmourSlot slot) => $"Models/Armour/{set}/{slot}";

    public static void Register()
    {
        foreach (var set in sets)
        {
            // Open gloves are extra models beside the worn ones, mirrored by -1 for left and 1 for
            // right.
            foreach (var hand in new[] { ArmourSlot.LeftHand, ArmourSlot.RightHand })
                MadeOnce.Add(
                    OpenGlove(set, hand),
                    () =>
                        GloveOf(set)
                            .Open(hand == ArmourSlot.LeftHand ? -1 : 1)
                            .Cast()
                            .ToMesh("glove")
                );
            // The model yields all pieces of a set at once, so it is built when the first mesh is
            // asked for and then shared by the other slots.
            var shapes = new Lazy<ArmourPiece[]>(() =>
                Meshes.AtDetail(HeroBody.DetailWithFineHands, () => Model(set))
            );
            // A second, separate build for shadows, shared in the same way.
            var shadows = new Lazy<ArmourPiece[]>(() => Meshes.ForShadow(() => Model(set)));
            foreach (var slot in Enum.GetValues<ArmourSlot>())
            {
                MadeOnce.Add(
                    MeshOf(set, slot),
                    () => Meshes.Near($"{slot}", Find(shapes.Value), Find(shadows.Value))
                );
                Catalog.Template(PathOf(set, slot), () => Build(set, slot));

                // Throws if a set's model lacks the slot: each set has to bring a piece for every
                // slot.
                MeshBuilder Find(ArmourPiece[] pieces) =>
                    pieces.First(piece => piece.Slot == slot).Shape;
            }
        }
        // Functions, not finished lists: MakeSets and MakeRewards load the templates, which have
        // to be registered by the time they run.
        Catalog.Add(SetsPath, MakeSets);
        Catalog.Add(RewardsPath, MakeRewards);
        Catalog.Add(EquipsPath, MakeEquips);
    }

    /// <summary>The model of a glove that nobody wears.</summary>
    public static string OpenGlove(ArmorSetType set, ArmourSlot hand) =>
        $"{MeshOf(set, hand)} open";

    /// <summary>
    /// Samurai is the fallback here and in Model, so a new set needs its own case in both.
    /// </summary>
    static Gauntlet GloveOf(ArmorSetType set) =>
        set switch
        {
            ArmorSetType.Spartan => SpartanArmour.Glove,
            ArmorSetType.Viking => VikingArmour.Glove,
            _ => SamuraiArmour.Glove,
        };

    static ArmourPiece[] Model(ArmorSetType set) =>
        set switch
        {
            ArmorSetType.Spartan => SpartanArmour.Build(),
            ArmorSetType.Viking => VikingArmour.Build(),
            _ => SamuraiArmour.Build(),
        };

    static Entity Build(ArmorSetType set, ArmourSlot slot)
    {
        var entity = Entity.New($"{set} {slot}");
        entity.Show("Look", Catalog.Load<Mesh>(MeshOf(set, slot))!);
        // Gives the piece a rough box size for when it comes off the fighter.
        entity.GoesLoose(SizeOf(slot));
        var numbers = ratings.First(rating => rating.Slot == slot).Numbers;
        // Each row holds three numbers for each set, in the order defence, damage, stamina. For a
        // set with number 1 this is 3, so its shield gets 40, 25 and 26. A fourth set would need
        // three more numbers in each row.
        int first = (int)set * 3;
        entity.Add<BattleArmorPiece>(piece =>
        {
            piece.displayName = $"{set} {NameOf(slot)}";
            piece.armorPieceData = new ArmorPieceData(set, SlotOf(slot));
            piece.SetRating(numbers[first], numbers[first + 1], numbers[first + 2]);
            piece.armorBreakSfx = SfxData.Of("Sounds/SFX_BladeClash");
        });
        return entity;
    }

    /// <summary>
    /// Flat for trunk and cape, thin sideways for the shield, and one small box for hands and arms.
    /// </summary>
    static Vector3 SizeOf(ArmourSlot slot) =>
        slot switch
        {
            ArmourSlot.Front or ArmourSlot.Back or ArmourSlot.Cape => new(.6f, .7f, .2f),
            ArmourSlot.Helmet => new(.7f, .6f, .7f),
            ArmourSlot.Shield => new(.16f, .7f, .7f),
            _ => new(.26f, .22f, .26f),
        };

    /// <summary>
    /// The shown name, as in "Viking Left Pauldron". Shield, Cape and Helmet keep the name of their
    /// slot.
    /// </summary>
    static string NameOf(ArmourSlot slot) =>
        slot switch
        {
            ArmourSlot.Front => "Breastplate",
            ArmourSlot.Back => "Backplate",
            ArmourSlot.LeftUpperArm => "Left Pauldron",
            ArmourSlot.RightUpperArm => "Right Pauldron",
            ArmourSlot.LeftLowerArm => "Left Bracer",
            ArmourSlot.RightLowerArm => "Right Bracer",
            ArmourSlot.LeftHand => "Left Glove",
            ArmourSlot.RightHand => "Right Glove",
            _ => $"{slot}",
        };

    /// <summary>
    /// Pieces stand in the order of the slot enum here, not in the order in which they are won.
    /// </summary>
    static BattleArmorSetCatalog MakeSets() =>
        new()
        {
            setDataList =
            [
                .. sets.Select(set => new BattleArmorSetDataSO
                {
                    armorSetType = set,
                    armorList = [.. Enum.GetValues<ArmourSlot>().Select(slot => Of(set, slot))],
                }),
            ],
        };

    /// <summary>
    /// Goes through the ratings table from top to bottom for one set after the other: 33 pieces,
    /// less the Spartan shield and cape that the player owns. The 31 rewards run from the Spartan
    /// left glove to the Samurai helmet, so moving a row in the table changes the order of winning.
    /// </summary>
    static BattleArmorRewardCatalog MakeRewards() =>
        new()
        {
            rewardedArmorList =
            [
                .. sets.SelectMany(set => ratings.Select(rating => Of(set, rating.Slot)))
                    .Skip(Owned),
            ],
        };

    /// <summary>The same slots with sets that are mixed in five ways.</summary>
    static BattleArmorEquipsDataSO MakeEquips()
    {
        // The set index is place * (list + 1) / 2, rounded down, modulo 3. List 0 gives 0, 0, 1,
        // 1, 2, 2, a pair of each set; list 1 gives 0, 1, 2, 0, 1, 2; list 2 gives 0, 1, 0, 1, 0,
        // 1. The multiplication has to come before the division, or the mixes change. Place 0, the
        // left hand, is Spartan in every list.
        const int Lists = 5;
        return new BattleArmorEquipsDataSO
        {
            equipsList =
            [
                .. Enumerable
                    .Range(0, Lists)
                    .Select(list => new BattleArmorEquips
                    {
                        armorPieceDataList =
                        [
                            .. SlotsOfBosses.Select(
                                (slot, place) =>
                                    new ArmorPieceData(
                                        sets[place * (list + 1) / 2 % sets.Length],
                                        slot
                                    )
                            ),
                        ],
                    }),
            ],
        };
    }
}

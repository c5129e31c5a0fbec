/*
 * Checks the ore board: equipping, merging, buying, rewards, super ores and damaged saves. A
 * Smithy starts the board with ores of the given levels, and tests act through Drop, Carry, Say or
 * the board's own methods. Three views must agree afterwards: OwnedLevels for what the player has,
 * LevelsOnBoard for what lies there, and SavedLevels for the slots. SavedLevels has one number for
 * each of five slots, with Power at index 1, Speed at 2 and Width at 3, and 0 for an empty one.
 * Play lets time pass where movement or a later frame matters.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Tests.Sword;

public class OreBoardTests
{
    [Fact]
    public void ANewPlayerFindsHisFirstOres()
    {
        var smithy = new Smithy();
        Assert.Equal([1, 1], smithy.OwnedLevels());
        Assert.Equal([1, 1], smithy.LevelsOnBoard());
    }

    [Fact]
    public void AnOreMovesFromSlotToSlotAndStaysThere()
    {
        var smithy = new Smithy(6, 2);
        var ore = smithy.OreOf(6);
        Smithy.Drop(ore, smithy.Places[SwordPartsType.Power]);
        // Asserted before any time is played: the save changes with the drop, not when the ore has
        // arrived.
        Assert.Equal([0, 6, 0, 0, 0], smithy.SavedLevels());
        Play(.5f);
        // Onto its own slot again, then into another.
        Smithy.Drop(ore, smithy.Places[SwordPartsType.Power]);
        Play(1);
        Assert.True(ore.Rb!.Held);
        Assert.Equal(smithy.Places[SwordPartsType.Power].Entity.Position, ore.Entity.Position);
        Smithy.Drop(ore, smithy.Places[SwordPartsType.Speed]);
        Assert.Equal([0, 0, 6, 0, 0], smithy.SavedLevels());
        Assert.Null(smithy.Places[SwordPartsType.Power].CurrentOre);
    }

    [Fact]
    public void AFingerEquipsMergesAndLetsGoAnywhere()
    {
        var smithy = new Smithy(2, 2, 5);
        Smithy.AddFinger();
        var ores = smithy.Board.SpawnedOreList;
        for (int i = 0; i < ores.Count; i++)
            ores[i].Entity.Position = new Vector3(i * 3, 0, 0);
        Play(1);
        var power = smithy.Places[SwordPartsType.Power].Entity.Position;
        Smithy.Carry(ores[0].Entity.Position, power);
        Assert.Equal([0, 2, 0, 0, 0], smithy.SavedLevels());
        // The second level 2 ore lands on the first one in the slot. They become one of level 3,
        // which keeps the slot.
        Smithy.Carry(ores[1].Entity.Position, power);
        Assert.Equal([0, 3, 0, 0, 0], smithy.SavedLevels());
        Assert.Equal([3, 5], smithy.OwnedLevels());
        // An occupied slot, its own one, and none at all.
        Smithy.Carry(smithy.OreOf(5).Entity.Position, power);
        Assert.Null(smithy.OreOf(5).SnappedOreSlot);
        Smithy.Carry(power, power);
        Assert.True(smithy.OreOf(3).Rb!.Held);
        // Let go far from any slot, the ore leaves its slot in the save but is still owned and on
        // the board.
        Smithy.Carry(power, new Vector3(1000, 0, 0));
        Assert.False(smithy.OreOf(3).Rb!.Held);
        Assert.Equal([0, 0, 0, 0, 0], smithy.SavedLevels());
        Assert.Equal([3, 5], smithy.LevelsOnBoard());
    }

    [Fact]
    public void WhatDoesntFitIsThrownBack()
    {
        var smithy = new Smithy(6, 2);
        smithy.Places[SwordPartsType.Length].Lock("FORGE LEVEL 8");
        Smithy.Drop(smithy.OreOf(6), smithy.Places[SwordPartsType.Power]);
        // Three reasons to refuse a level 2 ore: the slot holds a 6, with which it cannot merge;
        // the slot is locked; the slot is for super ores.
        foreach (
            var slot in new[]
            {
                smithy.Places[SwordPartsType.Power],
                smithy.Places[SwordPartsType.Length],
                smithy.SuperPlace,
            }
        )
        {
            Smithy.Drop(smithy.OreOf(2), slot);
            Assert.Null(smithy.OreOf(2).SnappedOreSlot);
        }
        Assert.Equal([0, 6, 0, 0, 0], smithy.SavedLevels());
    }

    [Fact]
    public void EquippedOresComeBackWithTheNextVisit()
    {
        var smithy = new Smithy(3, 5, 3);
        // Two slots ask for level 3 and two such ores are owned, so each slot must get its own.
        // One ore serving both would leave a slot empty.
        smithy.Saved.AddEquippedOreSlot(SwordPartsType.Power, 3);
        smithy.Saved.AddEquippedOreSlot(SwordPartsType.Width, 3);
        Smithy.Say(new OnMergeAreaOpenedREvent());
        Play(.5f);
        Assert.Equal([0, 3, 0, 3, 0], smithy.SavedLevels());
        Assert.Equal(3, smithy.Places[SwordPartsType.Power].OreLevel);
        Assert.Equal(3, smithy.Places[SwordPartsType.Width].OreLevel);
        Assert.Equal([3, 3, 5], smithy.OwnedLevels());
    }

    [Fact]
    public void AnOreOfALockedSlotLiesOnTheBoardAndCountsNoMore()
    {
        var smithy = new Smithy(3, 5);
        smithy.Saved.AddEquippedOreSlot(SwordPartsType.Width, 3);
        smithy.Saved.AddEquippedOreSlot(SwordPartsType.Length, 5);
        // Width is locked before the visit opens and Length just after. Either way the slot's
        // entry is cleared and the ore stays owned.
        smithy.Places[SwordPartsType.Width].Lock("LATER");
        Smithy.Say(new OnMergeAreaOpenedREvent());
        // On the real board the slots ask for their ores before the forge locks them.
        smithy.Places[SwordPartsType.Length].Lock("LATER");
        Play(.5f);
        Assert.Equal([0, 0, 0, 0, 0], smithy.SavedLevels());
        Assert.Equal([3, 5], smithy.OwnedLevels());
    }

    [Fact]
    public void TwoMergeIntoTheNextLevelInTheSlotOfTheFirst()
    {
        var smithy = new Smithy(3, 3, 3);
        var (first, second, third) = (
            smithy.Board.SpawnedOreList[0],
            smithy.Board.SpawnedOreList[1],
            smithy.Board.SpawnedOreList[2]
        );
        Smithy.Drop(first, smithy.Places[SwordPartsType.Power]);
        Play(.5f);
        // The third one comes too late, within the same frame.
        first.MergeOre(second);
        first.MergeOre(third);
        Play(.1f);
        Assert.Equal([3, 4], smithy.OwnedLevels());
        Assert.Equal([3, 4], smithy.LevelsOnBoard());
        Assert.Equal([0, 4, 0, 0, 0], smithy.SavedLevels());
    }

    [Fact]
    public void TwoOfTheHighestLevelStayTwo()
    {
        int highest = SessionStatic.MaxSwordPartLevel;
        var smithy = new Smithy(highest, highest, highest - 1, highest - 1);
        foreach (int level in new[] { highest, highest - 1 })
        {
            var twins = smithy.Board.SpawnedOreList.FindAll(ore => ore.oreLevel == level);
            // MergeOre reports whether it merged: false for the highest level, true for the one
            // below. That second pair becomes one more of the highest, which makes three.
            Assert.Equal(level < highest, twins[0].MergeOre(twins[1]));
            Play(.1f);
        }
        Assert.Equal([highest, highest, highest], smithy.OwnedLevels());
    }

    [Fact]
    public void WhatIsLowerThanTheOresOnSaleIsReplacedInItsSlot()
    {
        var smithy = new Smithy(2, 1, 7);
        Smithy.Drop(smithy.OreOf(2), smithy.Places[SwordPartsType.Speed]);
        // Ores below 3 are raised to 3 and the 7 stays. The 2 lies in the Speed slot, so the save
        // must name its replacement there.
        smithy.Saved.MinimumOreLevel = 3;
        smithy.Board.CheckOreLevelUps();
        Assert.Equal([3, 3, 7], smithy.OwnedLevels());
        Assert.Equal([3, 3, 7], smithy.LevelsOnBoard());
        Assert.Equal([0, 0, 3, 0, 0], smithy.SavedLevels());
    }

    [Fact]
    public void EveryPurchaseMakesTheNextOneDearer()
    {
        var smithy = new Smithy(1);
        Singleton.Get<ScoreManager>()!.SetScore(40);
        // Each purchase now brings two ores: 1 + 2 × 2 = 5 after two sales.
        smithy.Saved.IsDoubleOreActive = true;
        var button = Entity.New("buy").Add<Button>();
        var sale = new OnBuyOreButtonClickedREvent(button, null, false);
        Smithy.Say(sale);
        Smithy.Say(sale);
        Assert.Equal([1, 1, 1, 1, 1], smithy.OwnedLevels());
        Assert.Equal((17, 16), (smithy.Game.gameScore.Value, smithy.Board.CurrentButtonPrice));
        // Money and ores are saved in one step.
        Assert.Equal(17, smithy.Game.CoreSaveData.Score);
        // 17 is left and the next ore costs 16, so one more sale is possible. It leaves 1, and the
        // button goes off.
        Assert.True(button.Usable);
        Smithy.Say(sale);
        Assert.False(button.Usable);
    }

    /// <summary>The publisher may let them fall from afar.</summary>
    [Fact]
    public void NoPriceFallsSoFarThatBuyingPays()
    {
        var smithy = new Smithy(1);
        // Each step takes 7 off the price. It has to stop at 0, since a price below that would
        // hand out money.
        smithy.Shop.costList = new NewCostList { minMaxMultipliers = [new(0, 100, -7)] };
        for (int i = 0; i < 3; i++)
            smithy.Shop.IncreaseCurrentButtonPrice();
        Assert.Equal(0, smithy.Shop.CurrentButtonPrice);
    }

    /// <summary>Near the player's best one, up to what the publisher allows.</summary>
    [Theory]
    [InlineData(1, 3, 3)]
    [InlineData(3, 5, 5)]
    [InlineData(5, 5, 6)]
    [InlineData(7, 7, 8)]
    [InlineData(9, 9, 9)]
    [InlineData(10, 9, 9)]
    [InlineData(20, 19, 20)]
    [InlineData(30, 25, 25)]
    public void TheOreForAnAdvertisementGoesByTheBest(int best, int least, int most)
    {
        var smithy = new Smithy(best);
        // The level is drawn at random, so one draw proves little. Ten draws must all stay within
        // the limits, both included.
        for (int i = 0; i < 10; i++)
        {
            smithy.Shop.RandomizeRewardedLevel();
            Assert.InRange(smithy.Shop.GetRewardedOreLevel(), least, most);
        }
    }

    [Fact]
    public void SuperOresAreNoMeasureForOthers()
    {
        var smithy = new Smithy(3, 1, 1, 2);
        var super = smithy.Board.ClaimSuperOre()!;
        smithy.Shop.RandomizeRewardedLevel();
        // The best ordinary ore is 3, which gives 5, as in the table above. A super ore that
        // counted as the best would change this.
        Assert.Equal(5, smithy.Shop.GetRewardedOreLevel());
        smithy.Board.ClaimSuperOre();
        // The merges follow on from each other: 1 and 1 make 2, 2 and 2 make 3, 3 and 3 make 4.
        // With the two super ores, which the magnet leaves alone, three ores remain.
        smithy.Board.Get<OreMagnet>()!.Magnet(3);
        Assert.Equal([4], smithy.OwnedLevels());
        Assert.Equal(3, smithy.Board.SpawnedOreList.Count);
        Smithy.Drop(super, smithy.SuperPlace);
        Assert.True(SessionStatic.IsSuperOreEquipped);
        Assert.Equal([0, 0, 0, 0, 0], smithy.SavedLevels());
    }

    [Fact]
    public void AnEditedFileBreaksNothing()
    {
        Loop.Reset();
        var saved = new OreSaveData
        {
            EquippedOreSlots = [null!, new(0, 3), new(5, 3), new(1, -2)],
            TotalEarnedOreSlotsByLevelList = [3, 0, -7],
            BuyOreAdditionalPrice = -50,
            ClaimedSuperOreCount = 1000,
        };
        // Zero and negative counts at the end of the list go too, a negative price becomes 0, and
        // 1000 super ores are cut to 99.
        saved.DropNonsense();
        Assert.Equal(0, Assert.Single(saved.EquippedOreSlots).SlotIndex);
        Assert.Equal([3], saved.TotalEarnedOreSlotsByLevelList);
        Assert.Equal((0, 99), (saved.BuyOreAdditionalPrice, saved.ClaimedSuperOreCount));
    }

    /// <summary>An edited file, or years of play: the board stays a board, and nothing is lost.</summary>
    [Fact]
    public void WhatHasNoRoomOnTheBoardWaitsUntilMergesMakeSome()
    {
        // The two 9s come last among 1000 ores and must still be found on the board, so the places
        // cannot simply go to the first ones in the list.
        int[] many = [.. Enumerable.Repeat(2, 998), 9, 9];
        var smithy = new Smithy(many);
        Assert.InRange(smithy.Board.SpawnedOreList.Count, 30, 100);
        int shown = smithy.Board.SpawnedOreList.Count;
        Assert.Equal(1000, smithy.OwnedLevels().Length);

        var twins = smithy.Board.SpawnedOreList.FindAll(ore => ore.oreLevel == 9);
        smithy.Board.MergeOres(twins[0], twins[1]);

        // Two ores became one and freed a place, which a waiting ore takes at once; the number
        // shown stays the same.
        Assert.Equal(shown, smithy.Board.SpawnedOreList.Count);
        Assert.Equal([.. Enumerable.Repeat(2, 998), 10], smithy.OwnedLevels());

        // Raising the lowest level must also reach the ores that wait without a place: all 998
        // become 3.
        smithy.Saved.MinimumOreLevel = 3;
        smithy.Board.CheckOreLevelUps();
        Assert.Equal([.. Enumerable.Repeat(3, 998), 10], smithy.OwnedLevels());
    }
}

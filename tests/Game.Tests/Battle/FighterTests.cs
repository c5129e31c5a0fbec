/*
 * Puts one fighter through scratches, blows, pauses, skills, elements and death, and checks what
 * he has left in health, breath and armour. A test takes a new fighter from Duel, sometimes
 * dressed by Wardrobe, calls his methods directly and lets time pass only through Play. What is
 * checked before the first Play must therefore hold at once, while timers, recovery and burning
 * need frames. Loop and Clock are shared by the whole process, so the constructor resets the loop
 * before each case.
 */
using Ashbrand.Game.Battle;
using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Tests.Battle;

public class FighterTests
{
    /// <summary>
    /// xUnit builds a new instance for each case, so no case inherits entities or timers from the
    /// one before.
    /// </summary>
    public FighterTests() => Loop.Reset();

    /// <summary>The first scratch takes one piece more than its share.</summary>
    [Theory]
    [InlineData(2, 1, 2)]
    [InlineData(10, 15, 3)]
    [InlineData(10, 100, 10)]
    public void LosesArmourWithHealthAndGetsItBack(int pieces, int damage, int broken)
    {
        // Full health is 100. With 10 pieces a share is 10 health, so 15 damage is 1.5 shares;
        // rounded up to 2, and with the extra one, 3 pieces break. The last case would come to 11
        // and stops at the 10 that he wears.
        var fighter = Duel.NewFighter(Wardrobe.First(pieces));
        fighter.DecreaseHealth(damage);
        var slots = fighter.armorSlotManager!;
        Assert.Equal(
            (pieces - broken, broken),
            (slots.CurrentArmors.Count, slots.BrokenArmors.Count)
        );
        fighter.Revive();
        // The pieces are given time to return to their slots, and each must then be held there
        // again and not fall as a loose body.
        Play(1.5f);
        Assert.Equal((pieces, 0), (slots.CurrentArmors.Count, slots.BrokenArmors.Count));
        Assert.All(slots.CurrentArmors, piece => Assert.True(piece.Get<Body>()!.Held));
        Assert.Equal(Duel.Health, fighter.CurrentHealth);
    }

    [Fact]
    public void ANewPieceTakesThePlaceOfTheOldOne()
    {
        var fighter = Duel.NewFighter(Wardrobe.First(3));
        var viking = fighter
            .armorAttackCatalog!.GetArmorSet(ArmorSetType.Viking)!
            .GetArmorPiece(ArmorSlotType.Back)!;
        // His first three pieces already fill the back slot, so the count must stay at 3 and the
        // slot's entity must keep a single child. A second child would mean that the old piece
        // still hangs there.
        fighter.armorHandler!.AddArmor(viking);
        Play(.1f);
        Assert.Equal(3, fighter.armorSlotManager!.CurrentArmors.Count);
        Assert.Single(fighter.armorSlotManager.back!.Entity.Children);

        // The saved list obeys the same rule as the body: one entry for a slot, whatever the set,
        // so Viking replaces Spartan.
        var worn = new List<ArmorPieceData> { new(ArmorSetType.Spartan, ArmorSlotType.Back) };
        BattlePlayerCharacter.CheckAndAddArmorDataToArmorList(worn, viking.armorPieceData);
        Assert.Equal(ArmorSetType.Viking, Assert.Single(worn).setType);
    }

    /// <summary>He has 100 of breath and one blow for 25.</summary>
    [Theory]
    [InlineData(24, false)]
    [InlineData(25, true)]
    public void ABlowNeedsItsWholeBreath(int breath, bool strikes)
    {
        var fighter = Duel.NewFighter();
        fighter.DecreaseStamina(100 - breath);
        Assert.Equal(breath < 25, fighter.IsExhausted);
        fighter.Attack();
        Assert.Equal(strikes, fighter.Attacking);
        // A refused blow costs nothing. No frame passes between the loss and this check, so
        // recovery cannot blur the numbers.
        Assert.Equal(strikes ? breath - 25 : breath, fighter.CurrentStamina);
    }

    [Fact]
    public void OneSwingHurtsOnceAndNoneRightAfterAnother()
    {
        var fighter = Duel.NewFighter();
        Strike(1);
        Play(.3f);
        // The same swing number again: it does no harm, even after the short protection that
        // follows a hit has run out.
        Strike(1);
        Assert.Equal(90, fighter.CurrentHealth);
        Strike(2);
        // A new number, but right after a hit, so it is refused. The refusal does not use the
        // number up: the same swing 3 lands .3 seconds later and brings him from 80 to 70.
        Strike(3);
        Assert.Equal(80, fighter.CurrentHealth);
        Play(.3f);
        Strike(3);
        Assert.Equal(70, fighter.CurrentHealth);

        void Strike(int swing) => fighter.TakeDamage("", 10, false, false, swing);
    }

    /// <summary>The player may look at the menu for as long as he likes.</summary>
    [Fact]
    public void APauseEatsNoSkill()
    {
        var fighter = Duel.NewFighter();
        fighter.UseSkill(new BattleSkillDataSO { totalSkillTime = 1 });
        fighter.TakeDamage("", 10, false, false, 1);
        Clock.IsHalted = true;
        // Five seconds would end a skill of one second many times over, so both states can only
        // last if their timers stand still with the halted clock.
        Play(5);
        Assert.Equal((true, true), (fighter.UsingSkill, fighter.TakingDamage));
        Clock.IsHalted = false;
        // Slow motion is no pause.
        Clock.Scale = .1f;
        // At a tenth of the speed only about .1 seconds of game time pass here. The skill still
        // ends, so its timer must ignore the scale and heed only the halt.
        Play(1.05f);
        Assert.Equal((false, false), (fighter.UsingSkill, fighter.TakingDamage));
    }

    /// <summary>The end of a blow is told last: what it sets off must not be taken back.</summary>
    [Fact]
    public void ABlowMaySetOffTheNextOne()
    {
        var fighter = Duel.NewFighter();
        int ends = 0;
        fighter.OnAttackEnd.Add(() =>
        {
            // Only the first end starts another blow; without the counter the chain would never
            // stop.
            if (ends++ == 0)
                fighter.Attack();
        });
        fighter.Attack();
        Play(1.05f);
        // The second blow began inside the callback. If the fighter or his sword cleared their
        // state after telling the end, they would wipe it out and these flags would be false.
        Assert.Equal((1, true, true), (ends, fighter.Attacking, fighter.battleSword!.Attacking));
        Play(1);
        Assert.Equal((2, false, false), (ends, fighter.Attacking, fighter.battleSword.Attacking));
    }

    [Fact]
    public void SlashesForAsLongAsHeWantsAndHasBreath()
    {
        var fighter = Duel.NewFighter();
        fighter.Slashes = true;
        Play(2);
        Assert.True(fighter.battleSword!.Attacking);
        Assert.Equal(7, fighter.battleSword.CurrentDamageAmount);
        // Two seconds of slashing take 25 of his 100, and one second of rest gives back 10. Both
        // add up frame by frame, hence the tolerance.
        Assert.Equal(75, fighter.CurrentStamina, .5);
        fighter.Slashes = false;
        Play(1);
        Assert.False(fighter.battleSword.Attacking);
        Assert.Equal(85, fighter.CurrentStamina, .5);
    }

    [Fact]
    public void ASkillTakesPointsAndLocksWithUse()
    {
        var skill = new BattleSkillDataSO { skillName = "Kick", skillUnlockAmount = 3 }.Copy();
        var missing = new List<int>();
        skill.OnNewUnlockAmount.Add(missing.Add);
        skill.IncreaseUnlockCount(2);
        Assert.False(skill.Unlocked);
        skill.IncreaseUnlockCount(5);
        skill.IncreaseUnlockCount(1);
        Assert.True(skill.Unlocked);
        skill.UseSkill();
        Assert.False(skill.Unlocked);
        // 3 - 2 leaves 1, and 1 - 5 is told as -4 without being cut at zero. After use the whole 3
        // is missing again although 8 points were given: the surplus is not saved.
        Assert.Equal([1, -4, 0, 3], missing);
    }

    // ---- elements ----

    [Fact]
    public void FireBurnsByItselfAndOnlyOnce()
    {
        var fighter = Duel.NewFighter();
        Entity.New("State").Add<Flow.GameStateHandler>();
        var fire = new FireBattleAttackEffect(5, 2, 3, false);
        var ended = 0;
        fire.OnEndEffect += _ => ended++;
        fire.DoDamage(fighter);
        fire.DoDamage(fighter);
        fire.DoDamage(fighter);
        // Two contacts of 5 use up the effect, so the third does nothing and the end is told once.
        // No frame has passed, so the burn has not taken its share yet.
        Assert.Equal((90, 1), (fighter.CurrentHealth, ended));
        Play(3);
        // It burned for the two uses that the sword had at the first contact.
        Assert.Equal(84, fighter.CurrentHealth);
        Assert.False(fighter.debuffEffectHandler!.Has(BattleAttackEffectType.Fire));
    }

    [Fact]
    public void IceSlowsUntilItMeltsOrIsCleared()
    {
        var fighter = Duel.NewFighter();
        new IceBattleAttackEffect(5, 6, 5, false).DoDamage(fighter);
        Assert.Equal(.2f, fighter.CurrentAnimationTimerMultiplier);
        Assert.Equal(1.25f, fighter.AttackSequenceTimeLimit, 3);
        // The ice lasts 6 seconds: it still holds at 5.9 and is gone at 6.1.
        Play(5.9f);
        Assert.Equal(.2f, fighter.CurrentAnimationTimerMultiplier);
        Play(.2f);
        Assert.Equal(1, fighter.CurrentAnimationTimerMultiplier);
        new IceBattleAttackEffect(5, 6, 5, true).DoDamage(fighter);
        new FireBattleAttackEffect(5, 6, 5, true).DoDamage(fighter);
        // Clearing must work at once, for both elements, without waiting for a frame.
        fighter.debuffEffectHandler!.ClearDebuffs();
        Assert.Equal(1, fighter.CurrentAnimationTimerMultiplier);
        Assert.False(fighter.debuffEffectHandler.Has(BattleAttackEffectType.Fire));
    }

    [Fact]
    public void TheDeadDoNothingUntilTheyAreRevived()
    {
        var fighter = Duel.NewFighter(Wardrobe.First(2));
        var deaths = new List<BattleCharacter>();
        fighter.OnCharacterDied.Add(deaths.Add);
        // Far more than he has: health stops at 0, and the hit that follows must not announce a
        // second death.
        fighter.DecreaseHealth(500);
        fighter.TakeDamage("", 10, true, false, 9);
        fighter.Attack();
        Assert.Equal((0, false), (fighter.CurrentHealth, fighter.Attacking));
        Assert.Equal(fighter, Assert.Single(deaths));
        fighter.Revive();
        // Still protected just after the revival. The hit is refused without spending swing 9,
        // which lands once 2.6 seconds have passed.
        fighter.TakeDamage("", 10, true, false, 9);
        Assert.Equal(Duel.Health, fighter.CurrentHealth);
        Play(2.6f);
        fighter.TakeDamage("", 10, true, false, 9);
        Assert.Equal(90, fighter.CurrentHealth);
    }
}

/*
 * Makes the player from the equipped ores and the boss from the catalogue and the saved progress,
 * and removes both again. InitPlayer has to run before InitBoss, because the boss takes the
 * player's entity as his target. Create ties a fighter to the start and end of the fight, and
 * Destroy unties it. ChooseBoss also sets bossIndex, from which the victory later works out the
 * next boss.
 */
using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Battle;

/// <summary>Puts the two fighters into the arena.</summary>
public sealed partial class BattleManager
{
    BattleCharacter? player;
    BattleCharacter? boss;

    /// <summary>Of the present boss, in the catalogue.</summary>
    int bossIndex;

    public BattleCharacter? Player => player;
    public BattleCharacter? Boss => boss;

    public void InitPlayer()
    {
        player = Create(playerCharacterTemplate, playerSpawnPos);
        if (player == null)
            return;
        player.OnCharacterDied.Add(SetPlayerDeathValues);
        player.indicatorRoot?.Shown = true;
        // The stats must be in place before Init.
        player.battleStats = StatsOfPlayer();
        player.Init();
    }

    BattleCharacter? Create(BattleCharacter? template, Entity? place)
    {
        if (template?.Copy(place) is not { } fighter)
            return null;
        OnFightStarted.Add(fighter.EnableFight);
        OnFightEnded.Add(fighter.DestroyAllSkillButtons);
        return fighter;
    }

    /// <summary>The sword that was forged is the one that fights.</summary>
    static BattleStats StatsOfPlayer()
    {
        var stats = new BattleStats();
        // A part without an equipped ore keeps the default level of BattleStats; a slot index that
        // names none of the five parts throws in LevelOf.
        foreach (var slot in Records.Ore.ActiveEquippedOreSlots)
            LevelOf(stats, (SwordPartsType)slot.SlotIndex) = slot.OreLevel;
        return stats;
    }

    /// <summary>
    /// Returns the field itself, so that the caller can assign to it. This needs BattleStats to be
    /// a class.
    /// </summary>
    static ref int LevelOf(BattleStats stats, SwordPartsType part)
    {
        switch (part)
        {
            case SwordPartsType.Durability:
                return ref stats.health;
            case SwordPartsType.Power:
                return ref stats.power;
            case SwordPartsType.Speed:
                return ref stats.speed;
            case SwordPartsType.Width:
                return ref stats.width;
            case SwordPartsType.Length:
                return ref stats.length;
            default:
                throw new ArgumentOutOfRangeException(nameof(part), part, null);
        }
    }

    public void InitBoss()
    {
        if (bossStatsCatalog is not { } bosses)
            return;
        // Comes before the roll and the choice of the body, since it may change the saved record
        // that both of them use.
        var data = ChooseBoss(bosses);
        // While IsWaiting is set there is no roll here; the flag is cleared below, so the next
        // fight rolls again unless it is set anew.
        if (!StaticBossStatTransfer.IsWaiting)
            RollBoss(bosses, Records.Battle);
        StaticBossStatTransfer.IsWaiting = false;
        boss = Create(
            BossRoll.BodyOf<BattleCharacter>(bossTemplatePathList, Records.Battle),
            bossSpawnPos
        );
        if (boss == null)
            return;
        boss.OnCharacterDied.Add(SetBossDeathValues);
        boss.SetBattleStatsFromData(data);
        boss.TargetEnemyTransform = player?.Entity;
        boss.Init();
        InitBattleProgress();
        // Added after InitBattleProgress, because FillProgress reckons from the place in the
        // league that is set there.
        boss.OnNewHealth.Add(_ => FillProgress());
    }

    BattleStatsDataSO ChooseBoss(BattleBossStatsCatalog bosses)
    {
        var saved = Records.Battle;
        int count = bosses.battleStatsDataList.Count;
        if (saved.CurrentBossDataListCount < count)
        {
            // There are new ones: the player goes on in the list.
            saved.IsRandomBoss = false;
            // Remembered so that this happens once for each growth of the list. If it grows from
            // 10 to 12, a player at index 9 in random mode is back in the list and can go on to 10
            // and 11.
            saved.CurrentBossDataListCount = count;
            ForgetLostBoss(saved);
            saved.RandomBossNameIndex = 0;
            Records.Battle.Save();
        }
        // Possible when the list has become shorter than the saved progress.
        if (saved.BossIndex >= count && !saved.IsRandomBoss)
        {
            saved.IsRandomBoss = true;
            Records.Battle.Save();
        }
        // ForgetLostBoss writes -1, so 0 and above name a lost boss who is to be met again.
        bool isRepeated = saved.LastRandomLostBossIndex >= 0;
        // Held to the last entry: a saved 12 in a list of 10 gives 9. An empty list would give -1
        // and throw below, so the catalogue needs at least one boss.
        bossIndex = Math.Min(
            isRepeated ? saved.LastRandomLostBossIndex : saved.BossIndex,
            count - 1
        );
        var data = bosses.battleStatsDataList[bossIndex];
        if (!saved.IsRandomBoss)
            return data;
        // The new name goes into a copy, so that the catalogue entry keeps its own.
        data = data.Copy();
        var names = bosses.randomBossNameCatalog?.bossNames ?? [];
        // A boss met again keeps the name he won under. Otherwise the names go round: index 7 of 5
        // names takes the one at 2. Without names the catalogue's own stays.
        if (isRepeated)
            data.characterName = saved.LastRandomLossBossName;
        else if (names.Count > 0)
            data.characterName = names[saved.RandomBossNameIndex % names.Count];
        return data;
    }

    static void ForgetLostBoss(BattleSaveData saved)
    {
        saved.LastRandomLostBossIndex = -1;
        saved.LastRandomLossBossName = "";
    }

    /// <summary>For who comes into the arena without having seen the reels.</summary>
    void RollBoss(BattleBossStatsCatalog bosses, BattleSaveData saved)
    {
        var roll = new BossRoll(bosses, saved);
        BossRoll.RollLeader(leaderDataContainer);
        roll.RollStats();
        BossRoll.RollElement();
        if (armorCatalog != null)
            roll.RollArmor(armorCatalog, randomEquipData);
    }

    // ---- the end of both ----

    public void DestroyCharacters()
    {
        DestroyBoss();
        DestroyPlayer();
    }

    public void DestroyBoss() => Destroy(ref boss);

    public void DestroyPlayer() => Destroy(ref player);

    /// <summary>
    /// Takes the field by reference, so it ends up null even when the body is already gone. Without
    /// the removals below, the next fight would still call the old fighter.
    /// </summary>
    void Destroy(ref BattleCharacter? fighter)
    {
        if (fighter.IsAlive())
        {
            OnFightStarted.Remove(fighter.EnableFight);
            OnFightEnded.Remove(fighter.DestroyAllSkillButtons);
            fighter.Entity.Remove();
        }
        fighter = null;
    }
}

using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Battle;

/// <summary>
/// Leads one boss fight, from the open arena to the way back. This file holds how it begins; the others
/// hold who fights, how it ends, and what is won.
/// </summary>
public sealed partial class BattleManager : ManagerBase
{
    /// <summary>Fights are reported as levels from 2001 on.</summary>
    const int LevelFunnelStartValue = 2000;

    const int FightsOfLeague = 3;
    const float BarOfFight = .33f;
    const int ForgeLevelsOfDiamond = 2;

    /// <summary>It has a scene of its own, and begins with it.</summary>
    public bool inDifferentScene;

    public BattleCharacter? playerCharacterTemplate;

    /// <summary>The bodies of the bosses take turns, fight by fight; only one is made for each.</summary>
    public List<string> bossTemplatePathList = [];
    public BattleBossStatsCatalog? bossStatsCatalog;
    public Entity? playerSpawnPos;
    public Entity? bossSpawnPos;
    public Entity? skillButtonHolder;
    public BattleSlider? playerBattleSlider;
    public BattleSlider? bossBattleSlider;
    public BattleArmorRewardCatalog? rewardedArmorCatalog;
    public BattleArmorSetCatalog? armorCatalog;

    /// <summary>What bosses wear who stand in no list.</summary>
    public BattleArmorEquipsDataSO? randomEquipData;
    public Label? bossLevelField;
    public Label? bossNameField;
    public Entity? battleCanvasRoot;
    public Entity? tapToStartRoot;

    public PopupDataOffer? battleSpinOfferData;
    public PopupDataOffer? battleWinOfferData;
    public PopupDataOffer? battlePresentRewardOfferData;
    public PopupDataOffer? battleReminderOfferData;
    public PopupDataOffer? battleGiftOfferData;
    public PopupDataOffer? battleReviveOfferData;
    public PopupDataOffer? leaderboardPopupData;
    public PopupDataOffer? battleDiamondPresentData;

    public BattleDiamondCatalog? battleDiamondCatalog;
    public SwordTemplateCatalog? swordTemplateCatalog;
    public ProgressBarBase? battleProgressBar;
    public Label? leagueTextField;
    public Picture? bossCountryImage;
    public LeaderDataContainer? leaderDataContainer;
    public BattleArenaCatalog? arenaCatalog;

    bool battleAreaStarted;
    bool inBattleArea;

    /// <summary>Place in the league: 0, 1 or 2.</summary>
    int bossLevelIndex;

    /// <summary>By this fight.</summary>
    bool isLeagueCompleted;

    readonly List<Entity> hits = [];
    readonly Action completeFight;

    public BattleManager() => completeFight = CompleteFight;

    /// <summary>The first tap has come.</summary>
    public Listeners OnFightStarted { get; } = new();
    public Listeners OnFightEnded { get; } = new();

    public bool IsFightStarted { get; private set; }

    /// <summary>The finger is on a button and not in the arena.</summary>
    public bool IsInputOnUI { get; private set; }

    public Entity? SkillButtonHolder => skillButtonHolder;
    int DiamondCount => battleDiamondCatalog?.diamondSpriteHolders.Count ?? 0;
    static int LevelInReports => Records.Battle.BossLevelIndex + LevelFunnelStartValue + 1;

    public override void Construct() => MakeSingleton<BattleManager>();

    public override void EndInitialization()
    {
        battleCanvasRoot?.Shown = false;
        tapToStartRoot?.Shown = false;
        if (inDifferentScene)
            StartBattleArea();
    }

    static void Show(Component? part, bool isShown) => part?.Entity.Shown = isShown;

    void ShowBars(bool areShown)
    {
        Show(playerBattleSlider, areShown);
        Show(bossBattleSlider, areShown);
    }

    // ---- the arena opens ----

    public void StartBattleArea()
    {
        if (battleAreaStarted)
            return;
        battleAreaStarted = true;
        arenaCatalog?.GetArenaTemplate(Records.Battle.LeagueLevel).Copy(Entity);
        GameStateHandler.Instance?.ChangeGameState(GameState.Battle);
        GameModeHelper.ChangeGameMode(GameModesType.Battle);
        DestroyCharacters();
        Singleton.Get<StartUpgradeManagerBase>()?.Hide();
        Singleton.Get<Fader>()?.Fade();
        InitBattleArea();
    }

    public void InitBattleArea()
    {
        Init();
        reviveCount = 0;
        inBattleArea = true;
        Singleton.Get<StateDrivenCameraManager>()?.ChangeCameraState(VelmorCameraState.Battle);
        ReactiveMessageHelper.Publish(new OnBattleAreaStartedREvent());
        InitCharacterSliders();
        UpdateLeagueText(Records.Battle.LeagueLevel);
    }

    public void Init()
    {
        battleCanvasRoot?.Shown = true;
        ShowBars(false);
        tapToStartRoot?.Shown = true;
        IsFightStarted = isFightEnded = false;
        InitPlayer();
        InitBoss();
        // A boss can always take as much as the player.
        if (player != null && boss != null && boss.MaxHealth < player.MaxHealth)
            boss.SetMaxHealth(player.MaxHealth);
    }

    public void InitCharacterSliders()
    {
        if (player == null || boss == null)
            return;
        ShowBars(true);
        playerBattleSlider?.Init(player);
        bossBattleSlider?.Init(boss);
        bossLevelField?.Text = $"Level {Records.Battle.BossIndex + 1}";
        Show(bossLevelField, true);
        var leader = leaderDataContainer?.CurrentLeaderData;
        bossNameField?.Text = leader?.name ?? "";
        Show(bossNameField, true);
        if (leader?.countrySprite != null)
            bossCountryImage?.Image = leader.countrySprite;
    }

    public void UpdateLeagueText(int index) => leagueTextField?.Text = $"LEAGUE {index + 1}";

    // ---- the first tap ----

    protected override void OnFrame()
    {
        IsInputOnUI = IsRaycastHittingUIObject(Pointer.Position);
        if (IsFightStarted || !inBattleArea || !Pointer.WentDown || IsInputOnUI)
            return;
        tapToStartRoot?.Shown = false;
        IsFightStarted = true;
        SendLevelStartedEvent();
        OnFightStarted.Raise();
    }

    public bool IsRaycastHittingUIObject(Vector2 position)
    {
        Engine.Interface.Hits(position, hits);
        return hits.Count > 0;
    }

    public void SendLevelStartedEvent()
    {
        PublisherEvents.LevelStarted(LevelInReports);
        ReactiveMessageHelper.Publish(new QuestEvent(QuestType.BossFight, 1));
    }

    // ---- the league above ----

    public void InitBattleProgress()
    {
        if (battleProgressBar is not { } bar)
            return;
        bar.Build();
        bossLevelIndex = Records.Battle.BossLevelIndex % FightsOfLeague;
        bar.DeActivateAllDots();
        bar.SetFill(bossLevelIndex * BarOfFight);
        for (int i = 0; i < bossLevelIndex; i++)
            bar.ActivateDot(i);
        bar.SetCurrentDot(bossLevelIndex);
    }

    /// <summary>The bar grows as the boss's health falls; he dies at the end of his third of it.</summary>
    public void FillProgress()
    {
        if (boss == null)
            return;
        float health =
            boss.MaxHealth > 0 ? Math.Clamp(boss.CurrentHealth / (float)boss.MaxHealth, 0, 1) : 0;
        float start = bossLevelIndex * BarOfFight;
        float mark = (bossLevelIndex + 1) * BarOfFight;
        battleProgressBar?.Fill(mark + health * (start - mark), mark, completeFight);
    }

    void CompleteFight()
    {
        battleProgressBar?.ActivateDot(bossLevelIndex);
        battleProgressBar?.DeactiveCurrentDots();
        UpdateLeagueText(Records.Battle.LeagueLevel);
    }

    /// <summary>
    /// Three won fights make a league. All that it brings is written down with the kill: the player may
    /// close the game before the bar is full.
    /// </summary>
    void CheckLeague()
    {
        if (isLeagueCompleted || bossLevelIndex < FightsOfLeague - 1)
            return;
        isLeagueCompleted = true;
        var saved = Records.Battle;
        saved.LeagueLevel++;
        if (saved.BattleDiamondIndex + 1 < DiamondCount)
            saved.BattleDiamondIndex++;
        Singleton.Get<ForgeManager>()?.LevelUpForge(ForgeLevelsOfDiamond);
        Records.Upgrade.Save();
        ReactiveMessageHelper.Publish(new QuestEvent(QuestType.BattleLeagueComplete, 1));
        PublisherEvents.VelmorEvent(
            "league_finished",
            VelmorParams.New().Set("league_level", saved.LeagueLevel)
        );
    }
}

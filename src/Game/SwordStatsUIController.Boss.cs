/*
 * Runs the boss part of the panel from bus messages: the start of a battle fills and fades in the
 * boss panel, hits refresh its health, and death hides it. The help text is separate: it appears
 * when a sector spawns and goes at the first touch or when a battle starts. The score count and
 * its label are shared with the rest of the class, which also hides the boss panel on entering a
 * sector or the finale.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game;

/// <summary>Who the player fights, and how often he may still try.</summary>
public sealed partial class SwordStatsUIController
{
    const float FadeSeconds = 1;

    public Group? bossCanvasGroup;
    public Picture? bossHealthFillImage;
    public Label? bossHealthTextField;
    public Label? bossRetryCountTextField;
    public Label? bossNameTextField;
    public Label? bossLevelTextField;

    /// <summary>Before the run: how much stronger the sword is for runs that were lost here.</summary>
    public Label? bossHelpTextField;

    Tween? bossFading;

    public bool IsBossActive { get; private set; }

    void HearBoss()
    {
        bus.Hear<OnBossBattleStartedREvent>(message => ShowBoss(message.Boss));
        bus.Hear<OnBossHitREvent>(message => ShowBossHealth(message.Boss));
        bus.Hear<OnBossDeathREvent>(_ => HideBoss());
        // The sword enters the sector right after this message.
        bus.HearLate<OnSectorSpawnedREvent>(1, _ => ShowHelp());
        bus.Hear<OnFirstTouchREvent>(_ => Show(bossHelpTextField, false));
    }

    void HideBoss()
    {
        IsBossActive = false;
        Show(bossCanvasGroup, false);
    }

    void ShowBoss(BossTarget boss)
    {
        // A battle starts the score afresh and takes its label away.
        highScoreCount = 0;
        Show(bonusHighScoreTextField, false);
        ShowBossHealth(boss);
        bossNameTextField?.Text = boss.BossName;
        // BossLevel counts from 0, so 0 reads "Lv.1".
        bossLevelTextField?.Text = $"Lv.{boss.BossLevel + 1}";
        ShowTries();
        Show(bossHelpTextField, false);
        // Set before the panel is looked for, so it holds even without one.
        IsBossActive = true;
        if (bossCanvasGroup is not { } panel)
            return;
        // A fade still running would go on writing the opacity that restarts at 0 below.
        bossFading.Stop();
        panel.Entity.Shown = true;
        panel.Opacity = 0;
        bossFading = Tween.Fade(panel, 1, FadeSeconds);
    }

    void ShowBossHealth(BossTarget boss)
    {
        int left = boss.GetCurrentHealth();
        int full = boss.GetBossMaxHealth();
        // Share takes floats, so 3 of 4 gives .75 and not an integer 0.
        bossHealthFillImage?.Fill = Share(left, full);
        bossHealthTextField?.Text = $"{left}/{full}";
    }

    void ShowTries()
    {
        var sectors = Singleton.Get<SectorManager>();
        // With 3 allowed and 1 used, 2 are left; at 0 or below the last-chance text is chosen.
        int tries = (sectors?.BossBattleTryCountMax ?? 0) - Records.Core.LastBossRetryCount;
        bossRetryCountTextField?.Text =
            tries > 0 ? $"You Have{tries}try left" : "This is your last chance";
        Show(bossRetryCountTextField, sectors is { IsBossSector: true });
    }

    void ShowHelp()
    {
        // A factor: 1.25 reads "+25%", while 1, also used without a player or sword, hides the
        // text.
        float help = Singleton.Get<Player>()?.MeltedSword?.BossHelp ?? 1;
        bossHelpTextField?.Text = $"+{Numbers.Text(100 * (help - 1), "0")}% POWER FOR THIS TRY";
        Show(bossHelpTextField, help > 1);
    }
}

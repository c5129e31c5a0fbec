/*
 * Builds the run screen's display of the sword's durability, the bonus score, the boss and the
 * helper switch, and hands the pieces to a `SwordStatsUIController`. `Build` makes the durability
 * bar first, since the second bar and the "x2" hang below it, then fills the controller's fields
 * and lets `AddBoss` add the boss's part under the same root. The second bar is painted by
 * `secondHalf` from its own fill.
 */
using Ashbrand.Content.Interface;
using Ashbrand.Game;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;

namespace Ashbrand.Content.Screens;

/// <summary>
/// What is left of the sword, the score of a bonus, the boss, and the switch of the cannon.
/// </summary>
static class SwordPanel
{
    public static SwordStatsUIController Build(Entity holder, Entity inRun)
    {
        var root = Kit.Part(inRun, "Sword", Spot.All);
        var numbers = Kit.DurabilityPanel(root, Icons.Of("sword"), out var bar);
        // The name must match the part that `Kit.DurabilityPanel` makes: the `!` silences the
        // compiler but finds nothing by itself.
        root.BelowNamed("Weapon")!.Add<ShowsHeldWeapon>();
        var second = Kit.Picture(bar.Entity, "Second sword", secondHalf, Spot.All);
        // Moved to the front of the bar's children, ahead of whatever the panel has already put
        // there.
        second.Entity.SiblingIndex = 0;
        ShowsLoss.AddTo(root, bar);
        var twice = Kit.Bold(bar.Entity, "x2", 48, Spot.Right(56, 90, 60));
        twice.Entity.Shown = false;
        // A boss's sector names its help there.
        var score = Kit.Bold(root, "", 46, Spot.Top(206, 700, 64));
        var helper = Kit.SideButton(
            root,
            "HELPER",
            Icons.Of("cannon"),
            ButtonColour.Green,
            RunScreen.Side(4)
        );
        helper.Clicks();
        return Entity
            .New("Sword panel", holder)
            .Add<SwordStatsUIController>(panel =>
            {
                panel.root = root;
                panel.healthRoot = bar.Entity.Parent;
                panel.durabilityFillImage = bar;
                panel.durabilityCloneFillImage = second;
                panel.durabilityTextField = numbers;
                panel.doubleTextField = twice;
                panel.bonusHighScoreTextField = score;
                panel.helperSwitchButton = helper;
                panel.helperSwitchOn = Faces.Raised(ButtonColour.Green);
                panel.helperSwitchOff = Faces.Raised(ButtonColour.Off);
                panel.cameraParticlePlay = root.Add<CameraParticlePlay>(confetti =>
                    confetti.playWhenEnabled = false
                );
                panel.healthParticle = root.Add<Burst>(burst =>
                {
                    burst.Image = Icons.Stat(SwordPartsType.Durability);
                    burst.Goal = bar.Get<Area>();
                });
                AddBoss(panel, root);
            });
    }

    /// <summary>The second half of the bar, which begins where the first sword ends.</summary>
    static readonly Painter secondHalf = (canvas, area, picture) =>
    {
        // The first half of the fill belongs to the first sword, so the picture's 0.5 to 1 is
        // stretched to 0 to 1: a fill of 0.75 gives 0.5, and 0.5 or less paints nothing.
        float more = picture.Filled * 2 - 1;
        if (more <= 0)
            return;
        // The rim is 13% of the height but at least 4: a height of 100 gives 13, one of 20 gives
        // 4. The half is measured on the whole area, before the rim is taken off.
        var inside = area.Shrink(MathF.Max(4, area.Height * .13f)).RightPart(area.Width / 2);
        canvas.BarFill(inside, more, ButtonColour.Blue);
    };

    static void AddBoss(SwordStatsUIController panel, Entity root)
    {
        var boss = Kit.Part(root, "Boss", Spot.Top(316, 800, 240));
        panel.bossCanvasGroup = boss.Add<Group>();
        panel.bossNameTextField = Kit.Bold(
            boss,
            "",
            44,
            Spot.Middle(-100, 74, 600, 60),
            align: Align.Left
        );
        panel.bossLevelTextField = Kit.Bold(
            boss,
            "",
            38,
            Spot.Middle(290, 74, 220, 60),
            align: Align.Right
        );
        var bar = Kit.Bar(boss, "Health", ButtonColour.Red, Spot.Middle(800, 76));
        panel.bossHealthFillImage = bar;
        panel.bossHealthTextField = Kit.Bold(
            bar.Entity,
            "",
            42,
            Spot.All,
            ButtonColour.Red.Letters
        );
        // Lies at the same height as the bonus score, hence hidden from the start. It hangs below
        // the root and not below the boss, so the boss's group does not cover it.
        var help = Kit.Bold(root, "", 46, Spot.Top(206, 940, 64));
        Kit.Lead(help, Icons.Stat(SwordPartsType.Power));
        help.Entity.Shown = false;
        panel.bossHelpTextField = help;
    }
}

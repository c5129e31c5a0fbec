/*
 * Puts up a button that trades a rewarded advertisement for a skill of the sword. Add builds it
 * and wires its click to Ask, which plays the advertisement with a reward that holds this
 * component, or claims at once; Claim publishes the skill's name and hides the button.
 */
using Ashbrand.Content.Interface;
using Ashbrand.Game.Battle;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Screens;

/// <summary>
/// Sets the player's sword on fire, or covers it with ice, for an advertisement: the way past a boss who is
/// too strong. Nobody is offered it before his first victory.
/// </summary>
public sealed class ElementBoost : StartUpgradeButtonControllerBase
{
    public string SkillName = "";

    internal static void Add(Entity under, string word, string icon, float size)
    {
        var root = Kit.Part(under, $"{word} boost", Spot.Middle(size, size));
        var button = Kit.IconButton(
                root,
                word,
                Icons.Of(icon),
                ButtonColour.Pink,
                Spot.Middle(size, size)
            )
            .Clicks();
        var face = button.Get<ButtonLook>()!.Face!.Entity;
        Kit.Bold(face, word, 34, Spot.BottomStrip(28, 44, 12), ButtonColour.Pink.Letters);
        Kit.Picture(root, "Film", Signs.Film, Spot.TopRight(14, 14, 72, 72));
        var boost = root.Add<ElementBoost>(it =>
        {
            it.eventName = $"Battle_{word}";
            // The first letter stays and the rest is lowered: FIRE gives FireSword. An empty word
            // would throw at word[0].
            it.SkillName = $"{word[0]}{word[1..].ToLowerInvariant()}Sword";
        });
        button.Clicked.Wire(boost.Ask);
    }

    /// <summary>
    /// Without a GameManager the pattern fails too, so the button is hidden.
    /// </summary>
    protected override void OnFirstFrame() =>
        Entity.Shown = Singleton.Get<GameManager>() is { BattleSaveData.BossLevelIndex: > 0 };

    void Ask()
    {
        if (IsActivated)
            return;
        // With no AdsManager about, the skill is given without an advertisement.
        if (Singleton.Get<AdsManager>() is { } ads)
            ads.PlayRewardedAd(new StartUpgradeAdReward(this));
        else
            Claim();
    }

    public override void Claim()
    {
        base.Claim();
        ReactiveMessageHelper.Publish(new OnRewardedSkillUsedREvent(SkillName));
        Entity.Shown = false;
    }
}

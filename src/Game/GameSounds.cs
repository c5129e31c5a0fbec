/*
 * Turns messages of the bus into sounds. The listeners for activated and disabled weapons keep two
 * flags, and these choose the sound of a hit: the lazer sword goes before the chainsaw, and the
 * chainsaw before the target's own sound. A target that ignores the default sounds stays silent
 * here for both hit and death.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game;

/// <summary>Lets what happens on the melt board and on the road be heard.</summary>
public sealed class GameSounds : Component
{
    readonly BusListener bus = new();
    bool hasLazerSword;
    bool hasChainsaw;

    protected override void OnCreated()
    {
        HearButtons();
        HearTargets();
    }

    void HearButtons()
    {
        bus.Hear<OnReleaseButtonClickedREvent>(_ => PlayFx.UIClick(false));
        bus.Hear<OnBuyOreButtonClickedREvent>(_ => PlayFx.OrePurchased(false));
        bus.Hear<OnOpenToMergeButtonClickedREvent>(_ => PlayFx.UIClick(false));
    }

    void HearTargets()
    {
        bus.Hear<OnLazerSwordActivatedREvent>(_ => hasLazerSword = true);
        bus.Hear<OnLazerSwordDisabledREvent>(_ => hasLazerSword = false);
        bus.Hear<OnChainsawActivatedREvent>(_ => hasChainsaw = true);
        bus.Hear<OnChainsawDisabledREvent>(_ => hasChainsaw = false);
        bus.Hear<OnSliceTargetHitREvent>(PlayHit);
        bus.Hear<OnSliceTargetDeathREvent>(message =>
        {
            var target = message.TargetBase;
            // With the lazer sword on, death makes no sound of its own, as PlayHit has already
            // played the cut. The chainsaw does not silence it.
            if (!target.IgnoreDefaultSfx && !hasLazerSword)
                PlayFx.PlaySfx(target.deathSfx, target.changePitch);
        });
        bus.Hear<PlayerRevivedREvent>(_ => PlayFx.Play("SFX_Revive", false));
        bus.Hear<OnCollectableCollected>(message =>
            PlayFx.PlaySfx(message.Collectable.collectAudio, message.Collectable.changePitch)
        );
    }

    void PlayHit(OnSliceTargetHitREvent hit)
    {
        var target = hit.TargetBase;
        if (target.IgnoreDefaultSfx || !hit.PlayAudio)
            return;
        if (hasLazerSword)
        {
            // It drowns the sound of death too, so the last hit must be heard.
            PlayFx.LazerSwordCut();
            return;
        }
        // Leaves a deadly hit to the sound of death. This relies on the health being lowered
        // before the message is sent: a target with 5 health that takes 5 must arrive here with 0.
        if (target.CurrentHealth <= 0 && target.ignoreHitSfxOnDeath)
            return;
        if (hasChainsaw)
            PlayFx.ChainsawCut();
        else
            PlayFx.PlaySfx(target.hitSfx, target.changePitch);
    }
}

/*
 * Changes the hand between its running pose and the special ones by switching the bones, setting
 * flags of the animator and weighting its layers. OnCreated ties the messages of the road to these
 * changes; many go through Settle, which stiffens the bones and waits a moment before the pose is
 * switched. The three Active flags remember which stretch is open, so that opening or closing
 * twice does nothing and Revive can open it again. Rebind resets the animator, so a pose is set
 * after it, not before.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game.Runner;

/// <summary>What the hand does where the road is special: on stretches, ramps and in finales.</summary>
public sealed class HandPoses : Component
{
    const string SwerveSliceLayer = PlayerHand.SwerveSliceLayer;
    const string VerticalSliceLayer = "VerticalSlice";
    const string VerticalRotationLayer = "VerticalRotation";
    const string SharpenerLayer = "Sharpener";
    const string StunLayer = "Stun";

    const string VerticalSlice = "VerticalSlice";
    const string SwerveBonus = "SwerveBonus";
    const string SwerveRamp = "SwerveRamp";
    const string HighScore = "HighScore";
    const string SliceSpeed = "SliceSpeed";

    const float FadeSeconds = .2f;

    /// <summary>The bones catch up with the pose before they are switched.</summary>
    const float SettleSeconds = .1f;

    /// <summary>The speed of bones that are where the pose is, without lag.</summary>
    public const float StiffBones = 999;
    const float LooseBones = 1;

    const float TrailDelay = .3f;
    const float StabDelay = 1;
    const float BladeDelay = .5f;
    const float ParticleEndDelay = .4f;

    readonly BusListener bus = new();
    PlayerHand hand = null!;
    /// <summary>
    /// Pace of the sword taken last, kept so that Rebind can set it again; 1 until there is a
    /// sword.
    /// </summary>
    float sliceSpeed = 1;

    /// <summary>
    /// Also set by the stab in a corridor, not by the one in a tower. Stun does nothing while it is
    /// set.
    /// </summary>
    public bool PatternCutActive { get; private set; }
    public bool VerticalRotationActive { get; private set; }
    public bool SharpenerActive { get; private set; }

    /// <summary>
    /// Looked up at each use, also inside delayed actions, because the sword may have broken or
    /// been exchanged during the wait. Null without a living sword.
    /// </summary>
    static SwordPartBase? Blade =>
        Singleton.Get<Player>()?.MeltedSword is { } sword && sword.IsAlive()
            ? sword.GetSwordPart(SwordPartsType.Power)
            : null;

    protected override void OnCreated()
    {
        hand = Get<PlayerHand>()!;
        // The animator stays off until TakeSword switches it on with the next sword.
        bus.Hear<PlayerSwordBrokenREvent>(_ => hand.handAnimator?.On = false);
        bus.Hear<ChunkHighScoreEnterREvent>(_ => StabUpwards());
        bus.Hear<HorizontalChunkHighScoreEnterREvent>(_ => StabForwards());
        bus.Hear<OnHighScoreEndedREvent>(_ =>
        {
            hand.highScoreTrailParticle?.Stop();
            hand.verticalCutParticle?.Stop();
            hand.mainBones?.Speed = LooseBones;
        });
        bus.Hear<SwordDurabilityFinishedREvent>(_ => hand.handAnimator?.Set(HighScore, false));
        bus.Hear<SwordBuiltREvent>(message => TakeSword(message.Sword));
        bus.Hear<OnSwordRefreshedREvent>(message => TakeSword(message.Sword));
        bus.Hear<OnSwordRunnerOpenedREvent>(_ => ReturnLayers());
        bus.Hear<OnHorizontalHighScoreBonusRoad>(_ => ReturnToRunSoon());
        bus.Hear<PlayerStunnedREvent>(Stun);
        bus.Hear<OnSliceTargetHitREvent>(hit =>
        {
            if (hit.Sword != null)
                hand.ImpactHand();
        });
        bus.Hear<OnSectorSpawnedREvent>(message => EnterSector(message.Sector));
        HearRamps();
        bus.Hear<OnNewSwordHighScoreEnterREvent>(_ =>
            Settle(() =>
            {
                PointAhead(SwerveBonus);
                ShowBonusTrail(true);
            })
        );
        bus.Hear<OnBossBattleStartedREvent>(_ =>
        {
            ShowBonusTrail(false);
            hand.mainBones?.On = true;
            hand.handAnimator?.Set(SwerveBonus, false);
            hand.handAnimator?.Set(VerticalSlice, false);
        });
        HearStretches();
        // The new sword is in the hand by then.
        bus.HearLate<PlayerRevivedREvent>(1, _ => Revive());
        bus.Hear<OnMeltButtonClickedREvent>(_ =>
        {
            // Each of these returns at once unless its own stretch is open, so there is no need to
            // ask which one it is.
            CloseSharpener();
            ClosePattenCut();
            CloseVerticalRotation();
        });
    }

    protected override void OnSwitchedOff() => bus.Leave();

    // ---- the stretches ----

    void HearStretches()
    {
        bus.Hear<OnPatternCutTriggerEnterREvent>(_ =>
        {
            // The blade touches nothing while the hand turns. Its colliders return half a second
            // after the player's own trigger, or at the exit at the latest.
            Blade?.DisableColliders();
            Settle(OpenPatternCut);
        });
        bus.Hear<OnPatternCutPlayerTriggerEnterREvent>(_ =>
            hand.After(
                BladeDelay,
                () =>
                {
                    hand.verticalCutParticle?.Play();
                    Blade?.EnableColliders();
                }
            )
        );
        bus.Hear<OnPatternCutTriggerExitREvent>(_ =>
        {
            // The pace is loosened now, but the bones are switched on a moment later in
            // ClosePattenCut. The particles run on for another .4 seconds after that.
            hand.mainBones?.Speed = LooseBones;
            Blade?.EnableColliders();
            hand.After(
                SettleSeconds,
                () =>
                {
                    ClosePattenCut();
                    hand.After(ParticleEndDelay, () => hand.verticalCutParticle?.Stop());
                }
            );
        });
        bus.Hear<OnSharpenerTriggerEnterREvent>(_ =>
        {
            Blade?.DisableColliders();
            // Waits without stiffening the bones, because OpenSharpener leaves them switched on.
            hand.After(SettleSeconds, OpenSharpener);
        });
        bus.Hear<OnSharpenerPlayerTriggerEnterREvent>(_ =>
            hand.After(BladeDelay, () => Blade?.EnableColliders())
        );
        bus.Hear<OnSharpenerTriggerExitREvent>(_ =>
        {
            Blade?.EnableColliders();
            hand.After(SettleSeconds, CloseSharpener);
        });
    }

    public void OpenPatternCut()
    {
        if (PatternCutActive)
            return;
        PatternCutActive = true;
        hand.HideCloneHand();
        OpenPatternCutForBonus();
        RunCameras.Show(VelmorCameraState.Bonus);
    }

    /// <summary>Whatever was open before, and with the camera as it is.</summary>
    public void OpenPatternCutForBonus()
    {
        hand.mainBones?.On = false;
        Rebind();
        // Set after Rebind, so that the reset does not take it away again.
        hand.handAnimator?.Set(VerticalSlice, true);
        Fade(SwerveSliceLayer, VerticalSliceLayer);
        hand.onVerticalSliceEnter.Raise();
    }

    public void ClosePattenCut()
    {
        // Fade starts from fixed weights, so closing what is not open would drop the running layer
        // to 0 and raise it anew. The camera would change as well.
        if (!PatternCutActive)
            return;
        PatternCutActive = false;
        hand.ShowCloneHand();
        hand.mainBones?.On = true;
        hand.handAnimator?.Set(VerticalSlice, false);
        Fade(VerticalSliceLayer, SwerveSliceLayer);
        // A broken run keeps its view.
        if (Singleton.Get<Player>()?.MeltedSword.IsAlive() == true)
            RunCameras.Show(VelmorCameraState.Preparing);
    }

    /// <summary>The controller of the rotation changes the camera.</summary>
    public void OpenVerticalRotation()
    {
        if (VerticalRotationActive)
            return;
        VerticalRotationActive = true;
        Rebind();
        Fade(SwerveSliceLayer, VerticalRotationLayer);
    }

    public void CloseVerticalRotation()
    {
        if (!VerticalRotationActive)
            return;
        VerticalRotationActive = false;
        Fade(VerticalRotationLayer, SwerveSliceLayer);
        hand.ShowCloneHand();
    }

    public void OpenSharpener()
    {
        if (SharpenerActive)
            return;
        SharpenerActive = true;
        Rebind();
        Fade(SwerveSliceLayer, SharpenerLayer);
        RunCameras.Show(VelmorCameraState.Sharpener);
        hand.HideCloneHand();
    }

    public void CloseSharpener()
    {
        if (!SharpenerActive)
            return;
        SharpenerActive = false;
        Fade(SharpenerLayer, SwerveSliceLayer);
        RunCameras.Show(VelmorCameraState.Preparing);
        hand.ShowCloneHand();
    }

    /// <summary>Goes on in the stretch where the sword broke.</summary>
    void Revive()
    {
        // The animator starts over for the new sword, so an open stretch has to be entered once
        // more from the beginning.
        Rebind();
        if (PatternCutActive)
        {
            // Cleared first, because the open method returns at once while its flag is set. The
            // two below do the same.
            PatternCutActive = false;
            OpenPatternCut();
        }
        if (VerticalRotationActive)
        {
            VerticalRotationActive = false;
            OpenVerticalRotation();
        }
        if (SharpenerActive)
        {
            SharpenerActive = false;
            OpenSharpener();
        }
        // Comes last, since each stretch opened above resets the animator again. The sector tells
        // whether the bonus pose is due.
        hand.handAnimator?.Set(SwerveBonus, SectorManager.IsInBonusSector);
        ShowBonusTrail(SectorManager.IsInBonusSector);
    }

    // ---- sectors, ramps and portals ----

    void EnterSector(SectorBase sector)
    {
        bool isBonus = sector.sectorType == SectorTypes.Bonus;
        // The bones move freely in plain sectors; the vertical and the bonus pose belong to the
        // animator alone.
        hand.mainBones?.On = !sector.verticalSlice && !isBonus;
        hand.SetWeight(VerticalSliceLayer, 0);
        hand.handAnimator?.Set(VerticalSlice, sector.verticalSlice);
        // In a vertical sector the bonus flag stays as it was, whereas the trail below follows the
        // type of the sector in either case.
        if (!sector.verticalSlice)
            hand.handAnimator?.Set(SwerveBonus, isBonus);
        ShowBonusTrail(isBonus);
    }

    void HearRamps()
    {
        bus.Hear<RampEnterREvent>(_ => Settle(() => PointAhead(SwerveRamp)));
        bus.Hear<RampExitREvent>(ramp =>
        {
            // In bonus mode the hand keeps pointing ahead: the bonus flag takes over from the ramp
            // flag, while the bones stay off and the clone hand stays hidden. Otherwise the hand
            // returns to running.
            if (ramp.IsBonusMode)
                hand.After(
                    SettleSeconds,
                    () =>
                    {
                        hand.handAnimator?.Set(SwerveBonus, true);
                        hand.handAnimator?.Set(SwerveRamp, false);
                    }
                );
            else
                Settle(LandFromRamp);
        });
        bus.Hear<RampJumpDownREvent>(_ =>
            Settle(() =>
            {
                LandFromRamp();
                // A jump down ends the bonus pose too, which a plain exit leaves alone.
                hand.handAnimator?.Set(SwerveBonus, false);
            })
        );
    }

    void PointAhead(string pose)
    {
        // Callers come here through Settle, so the bones have caught up with the pose before they
        // are switched off. LandFromRamp is the way back from a ramp.
        hand.HideCloneHand();
        hand.mainBones?.On = false;
        hand.handAnimator?.Set(pose, true);
    }

    void LandFromRamp()
    {
        hand.ShowCloneHand();
        LoosenBones();
        hand.handAnimator?.Set(SwerveRamp, false);
    }

    public void EnterHandAnimationForMusic()
    {
        hand.SetWeight(VerticalSliceLayer, 0);
        // On first, so that it lets go of the bones.
        hand.mainBones?.On = true;
        hand.mainBones?.On = false;
        hand.handAnimator?.Set(SwerveBonus, true);
        hand.handAnimator?.Set(VerticalSlice, false);
    }

    public void ExitHandAnimationFromMusic() => ReturnToRunSoon();

    // ---- finales ----

    void StabUpwards()
    {
        ShowBonusTrail(false);
        Settle(() =>
        {
            // Does not set PatternCutActive, so ClosePattenCut leaves this pose alone.
            OpenPatternCutForBonus();
            // Has to follow OpenPatternCutForBonus, which resets the animator.
            hand.handAnimator?.Set(HighScore, true);
            Stab(hand.highScoreTrailParticle);
        });
    }

    void StabForwards()
    {
        ShowBonusTrail(false);
        Settle(() =>
        {
            hand.HideCloneHand();
            hand.mainBones?.On = false;
            // Keeps a stun and a second opening away from the stab. ReturnToRunSoon clears it when
            // the run goes on.
            PatternCutActive = true;
            Rebind();
            hand.handAnimator?.Set(VerticalSlice, true);
            Fade(SwerveSliceLayer, VerticalSliceLayer);
            Stab(hand.horizontalHighScoreParticle);
        });
    }

    void Stab(Particles? trail)
    {
        // Both waits count from the moment the pose is taken. With the .1 seconds of Settle, the
        // trail starts .4 and the stab comes 1.1 seconds after the message of the finale.
        hand.After(TrailDelay, () => trail?.Play());
        hand.After(StabDelay, hand.onStab.Raise);
    }

    void ReturnToRunSoon() =>
        Settle(() =>
        {
            hand.highScoreTrailParticle?.Stop();
            hand.horizontalHighScoreParticle?.Stop();
            LoosenBones();
            // Cleared directly and not through ClosePattenCut, which would fade the layers and
            // change the camera. Here the layers jump to their running weights right after the
            // reset.
            PatternCutActive = false;
            Rebind();
            ReturnLayers();
        });

    void ReturnLayers()
    {
        hand.SetWeight(VerticalSliceLayer, 0);
        hand.SetWeight(SwerveSliceLayer, 1);
    }

    // ---- all of them ----

    void TakeSword(SwordBase sword)
    {
        hand.handAnimator?.On = true;
        // Remembered before it is set, because Rebind needs it long after this message is gone.
        sliceSpeed = sword.Speed;
        hand.handAnimator?.Set(SliceSpeed, sliceSpeed);
        hand.ChangeSwingType(hand.CurrentSwingType, 0);
    }

    /// <summary>
    /// The name of the swing type serves as the name of its layer in the animator.
    /// </summary>
    string CurrentStyle => hand.CurrentSwingType.ToString();

    void Stun(PlayerStunnedREvent stun)
    {
        // In a pattern cut the swerve layer is faded out; the end of a stun could bring it back at
        // full weight over the cutting pose.
        if (PatternCutActive)
            return;
        // Held for the whole stun, so that the layer that was silenced is the one brought back. If
        // the style is another one by then, its old layer stays at 0.
        string suspended = hand.useSwerveSlice ? SwerveSliceLayer : CurrentStyle;
        hand.SetWeight(suspended, 0);
        hand.SetWeight(StunLayer, 1);
        hand.handAnimator?.Trigger("Stun");
        hand.After(
            stun.Duration,
            () =>
            {
                // A gate may have changed the style meanwhile.
                if (suspended == SwerveSliceLayer || suspended == CurrentStyle)
                    hand.SetWeight(suspended, 1);
                hand.SetWeight(StunLayer, 0);
            }
        );
    }

    void Settle(Action thenDo)
    {
        // The bones stay this stiff after the wait, until LoosenBones or the end of a stretch or
        // finale sets the pace back to 1.
        hand.mainBones?.Speed = StiffBones;
        hand.After(SettleSeconds, thenDo);
    }

    void LoosenBones()
    {
        // Switched on together with the loose pace, so the bones lag behind the swing again as in
        // a normal run.
        hand.mainBones?.On = true;
        hand.mainBones?.Speed = LooseBones;
    }

    /// <summary>
    /// Back to the first pose. The swing keeps its pace, which only a new sword would tell again.
    /// </summary>
    void Rebind()
    {
        hand.handAnimator?.Reset();
        // The reset does not keep the pace, so it is set again right after.
        hand.handAnimator?.Set(SliceSpeed, sliceSpeed);
    }

    void Fade(string from, string to)
    {
        // Both start from fixed weights, not from the present ones: the first layer should be at 1
        // and the second at 0 when this is called. The guards in the open and close methods help
        // to keep it so.
        Tween.Value(1, 0, FadeSeconds, weight => hand.SetWeight(from, weight));
        Tween.Value(0, 1, FadeSeconds, weight => hand.SetWeight(to, weight));
    }

    void ShowBonusTrail(bool isShown) => hand.bonusTrail?.Entity.Shown = isShown;
}

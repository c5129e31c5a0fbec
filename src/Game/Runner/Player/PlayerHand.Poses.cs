/*
 * Turns messages of the run into what the hand shows: animator flags, layer weights, bone motion,
 * trails and camera views. HearRoad subscribes the handlers, and the stretches among them end in
 * pairs of Open and Close methods, guarded by flags such as PatternCutActive so that a repeated
 * message changes nothing. Many changes pass through Settle, which stiffens the bones and switches
 * the pose a moment later. Rebind resets the animator, so flags and weights that must last are set
 * after it. After a revival the raised flags tell which stretch to open again.
 */
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game.Runner;

/// <summary>What the hand does where the road is special.</summary>
public partial class PlayerHand
{
    /// <summary>
    /// The layer of the plain run: the stretches fade away from it when they open and back to it
    /// when they close.
    /// </summary>
    const string SwerveSliceLayer = "SwerveSlice";
    const string BareHandLayer = "Hand";
    const string VerticalSliceLayer = "VerticalSlice";
    const string VerticalRotationLayer = "VerticalRotation";
    const string SharpenerLayer = "Sharpener";
    const string StunLayer = "Stun";

    /// <summary>
    /// These are parameters of the animator, not layers. A vertical cut needs both: the flag picks
    /// the pose, and the weight of the layer with the same name makes it visible.
    /// </summary>
    const string VerticalSlice = "VerticalSlice";
    const string SwerveBonus = "SwerveBonus";
    const string SwerveRamp = "SwerveRamp";
    const string HighScore = "HighScore";
    const string SliceSpeed = "SliceSpeed";

    const float FadeSeconds = .2f;

    /// <summary>The bones catch up with the pose before they are switched.</summary>
    const float SettleSeconds = .1f;
    /// <summary>
    /// Settle sets this pace just before a switch; it lasts until something sets LooseBones again.
    /// </summary>
    const float StiffBones = 999;
    const float LooseBones = 1;

    const float TrailDelay = .3f;
    const float StabDelay = 1;
    const float BladeDelay = .5f;
    const float ParticleEndDelay = .4f;

    /// <summary>
    /// Looked up at each use, because melting replaces the sword. It is null while no sword is
    /// alive, and the callers then skip the colliders.
    /// </summary>
    static SwordPartBase? Blade =>
        Singleton.Get<Player>()?.MeltedSword is { } sword && sword.IsAlive()
            ? sword.GetSwordPart(SwordPartsType.Power)
            : null;

    static bool IsInBonusSector =>
        Singleton.Get<SectorManager>()?.CurrentSector is { sectorType: SectorTypes.Bonus };

    void HearRoad()
    {
        // TakeSword switches the animator on again when the next sword is built.
        bus.Hear<PlayerSwordBrokenREvent>(_ => handAnimator?.On = false);
        bus.Hear<ChunkHighScoreEnterREvent>(_ => StabUpwards());
        bus.Hear<HorizontalChunkHighScoreEnterREvent>(_ => StabForwards());
        bus.Hear<OnHighScoreEndedREvent>(_ =>
        {
            highScoreTrailParticle?.Stop();
            verticalCutParticle?.Stop();
            mainBones?.Speed = LooseBones;
        });
        bus.Hear<SwordDurabilityFinishedREvent>(_ => handAnimator?.Set(HighScore, false));
        bus.Hear<SwordBuiltREvent>(message => TakeSword(message.Sword));
        bus.Hear<OnSwordRefreshedREvent>(message => TakeSword(message.Sword));
        bus.Hear<OnSwordRunnerOpenedREvent>(_ => ReturnLayers());
        bus.Hear<OnHorizontalHighScoreBonusRoad>(_ => ReturnToRunSoon());
        bus.Hear<PlayerStunnedREvent>(Stun);
        bus.Hear<OnSliceTargetHitREvent>(hit =>
        {
            if (hit.Sword != null)
                ImpactHand();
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
            mainBones?.On = true;
            handAnimator?.Set(SwerveBonus, false);
            handAnimator?.Set(VerticalSlice, false);
        });
        HearStretches();
        // The new sword is in the hand by then.
        bus.HearLate<PlayerRevivedREvent>(1, _ => Revive());
        // The melt button may come in the middle of a stretch. Those that aren't open return at
        // their guard.
        bus.Hear<OnMeltButtonClickedREvent>(_ =>
        {
            CloseSharpener();
            ClosePattenCut();
            CloseVerticalRotation();
        });
    }

    // ---- the stretches ----

    void HearStretches()
    {
        // The blade cuts nothing while it turns into the new pose. Its colliders come back half a
        // second after the player's own trigger, or at the exit if that is earlier.
        bus.Hear<OnPatternCutTriggerEnterREvent>(_ =>
        {
            Blade?.DisableColliders();
            Settle(OpenPatternCut);
        });
        bus.Hear<OnPatternCutPlayerTriggerEnterREvent>(_ =>
            After(
                BladeDelay,
                () =>
                {
                    verticalCutParticle?.Play();
                    Blade?.EnableColliders();
                }
            )
        );
        bus.Hear<OnPatternCutTriggerExitREvent>(_ =>
        {
            mainBones?.Speed = LooseBones;
            Blade?.EnableColliders();
            // The pose closes .1 s after the exit and the particle stops .4 s after that, so it
            // runs on for half a second in all.
            After(
                SettleSeconds,
                () =>
                {
                    ClosePattenCut();
                    After(ParticleEndDelay, () => verticalCutParticle?.Stop());
                }
            );
        });
        bus.Hear<OnSharpenerTriggerEnterREvent>(_ =>
        {
            Blade?.DisableColliders();
            After(SettleSeconds, OpenSharpener);
        });
        bus.Hear<OnSharpenerPlayerTriggerEnterREvent>(_ =>
            After(BladeDelay, () => Blade?.EnableColliders())
        );
        bus.Hear<OnSharpenerTriggerExitREvent>(_ =>
        {
            Blade?.EnableColliders();
            After(SettleSeconds, CloseSharpener);
        });
    }

    public void OpenPatternCut()
    {
        // A second opening would reset the animator and start the fades again in the middle of the
        // cut.
        if (PatternCutActive)
            return;
        PatternCutActive = true;
        HideCloneHand();
        OpenPatternCutForBonus();
        RunCameras.Show(VelmorCameraState.Bonus);
    }

    /// <summary>Whatever was open before, and with the camera as it is.</summary>
    public void OpenPatternCutForBonus()
    {
        mainBones?.On = false;
        Rebind();
        // Must follow Rebind, whose reset would undo it.
        handAnimator?.Set(VerticalSlice, true);
        Fade(SwerveSliceLayer, VerticalSliceLayer);
        onVerticalSliceEnter.Raise();
    }

    public void ClosePattenCut()
    {
        // Finales and the melt button can come without an open cut; then the bones, the second
        // hand and the camera stay as they are.
        if (!PatternCutActive)
            return;
        PatternCutActive = false;
        ShowCloneHand();
        mainBones?.On = true;
        handAnimator?.Set(VerticalSlice, false);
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
        ShowCloneHand();
    }

    public void OpenSharpener()
    {
        if (SharpenerActive)
            return;
        SharpenerActive = true;
        Rebind();
        Fade(SwerveSliceLayer, SharpenerLayer);
        RunCameras.Show(VelmorCameraState.Sharpener);
        HideCloneHand();
    }

    public void CloseSharpener()
    {
        if (!SharpenerActive)
            return;
        SharpenerActive = false;
        Fade(SharpenerLayer, SwerveSliceLayer);
        RunCameras.Show(VelmorCameraState.Preparing);
        ShowCloneHand();
    }

    /// <summary>Goes on in the stretch where the sword broke.</summary>
    void Revive()
    {
        // The reset comes before the stretches are opened, as it would wipe their poses
        // afterwards.
        Rebind();
        if (PatternCutActive)
        {
            // The flag is still raised from before the break, and OpenPatternCut would return at
            // once. Lowered first, it lets the whole opening run again, with its fade and camera.
            // The two stretches below do the same.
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
        // Comes last, because opening a stretch above resets the animator once more.
        handAnimator?.Set(SwerveBonus, IsInBonusSector);
        ShowBonusTrail(IsInBonusSector);
    }

    // ---- sectors, ramps and portals ----

    void EnterSector(SectorBase sector)
    {
        bool isBonus = sector.sectorType == SectorTypes.Bonus;
        // The bones move by themselves in plain sectors only: a vertical slice or a bonus sector
        // switches them off.
        mainBones?.On = !sector.verticalSlice && !isBonus;
        // The layer starts hidden even where the sector wants a vertical slice; opening a cut
        // fades it in.
        SetWeight(VerticalSliceLayer, 0);
        handAnimator?.Set(VerticalSlice, sector.verticalSlice);
        if (!sector.verticalSlice)
            handAnimator?.Set(SwerveBonus, isBonus);
        ShowBonusTrail(isBonus);
    }

    void HearRamps()
    {
        bus.Hear<RampEnterREvent>(_ => Settle(() => PointAhead(SwerveRamp)));
        bus.Hear<RampExitREvent>(ramp =>
        {
            // In bonus mode the hand goes from one pose that points ahead to another, so the bones
            // stay off and the second hand stays hidden. Otherwise LandFromRamp brings both back.
            if (ramp.IsBonusMode)
                After(
                    SettleSeconds,
                    () =>
                    {
                        handAnimator?.Set(SwerveBonus, true);
                        handAnimator?.Set(SwerveRamp, false);
                    }
                );
            else
                Settle(LandFromRamp);
        });
        bus.Hear<RampJumpDownREvent>(_ =>
            Settle(() =>
            {
                LandFromRamp();
                handAnimator?.Set(SwerveBonus, false);
            })
        );
    }

    /// <summary>
    /// Called through Settle, so the bones have caught up before they are switched off and the
    /// animator's pose takes over.
    /// </summary>
    void PointAhead(string pose)
    {
        HideCloneHand();
        mainBones?.On = false;
        handAnimator?.Set(pose, true);
    }

    void LandFromRamp()
    {
        ShowCloneHand();
        LoosenBones();
        handAnimator?.Set(SwerveRamp, false);
    }

    public void EnterHandAnimationForMusic()
    {
        SetWeight(VerticalSliceLayer, 0);
        // On first, so that it lets go of the bones.
        mainBones?.On = true;
        mainBones?.On = false;
        handAnimator?.Set(SwerveBonus, true);
        handAnimator?.Set(VerticalSlice, false);
    }

    public void ExitHandAnimationFromMusic() => ReturnToRunSoon();

    // ---- finales ----

    void StabUpwards()
    {
        // Borrows the look of the pattern cut without raising PatternCutActive or changing the
        // camera.
        ShowBonusTrail(false);
        Settle(() =>
        {
            OpenPatternCutForBonus();
            handAnimator?.Set(HighScore, true);
            Stab(highScoreTrailParticle);
        });
    }

    void StabForwards()
    {
        ShowBonusTrail(false);
        Settle(() =>
        {
            HideCloneHand();
            mainBones?.On = false;
            // Raised by hand, since OpenPatternCut would also move the camera. While it is up
            // stuns are ignored, and ReturnToRunSoon lowers it.
            PatternCutActive = true;
            Rebind();
            handAnimator?.Set(VerticalSlice, true);
            Fade(SwerveSliceLayer, VerticalSliceLayer);
            Stab(horizontalHighScoreParticle);
        });
    }

    void Stab(Particles? trail)
    {
        // Both delays count from the pose, which itself comes .1 s after the message: the trail
        // plays at about .4 s and onStab is raised at about 1.1 s.
        After(TrailDelay, () => trail?.Play());
        After(StabDelay, onStab.Raise);
    }

    void ReturnToRunSoon() =>
        Settle(() =>
        {
            highScoreTrailParticle?.Stop();
            horizontalHighScoreParticle?.Stop();
            LoosenBones();
            // Lowered directly instead of through ClosePattenCut, so that neither the second hand
            // nor the camera changes here. The weights are set last, after the reset.
            PatternCutActive = false;
            Rebind();
            ReturnLayers();
        });

    void ReturnLayers()
    {
        SetWeight(VerticalSliceLayer, 0);
        SetWeight(SwerveSliceLayer, 1);
    }

    // ---- all of them ----

    void TakeSword(SwordBase sword)
    {
        handAnimator?.On = true;
        // Remembered because Rebind has to set it again after each reset.
        sliceSpeed = sword.Speed;
        handAnimator?.Set(SliceSpeed, sliceSpeed);
        // Applies the present style again to the layers; 0 means that later changes aren't held
        // off.
        ChangeSwingType(CurrentSwingType, 0);
    }

    void Stun(PlayerStunnedREvent stun)
    {
        // A stun would take weight from the swing layers while the cut owns the pose.
        if (PatternCutActive)
            return;
        // The name is kept for the end of the stun, so the layer that gets its weight back is the
        // one that lost it, even if the style changes meanwhile.
        string suspended = useSwerveSlice ? SwerveSliceLayer : CurrentSwingType.ToString();
        SetWeight(suspended, 0);
        SetWeight(StunLayer, 1);
        handAnimator?.Trigger("Stun");
        After(
            stun.Duration,
            () =>
            {
                SetWeight(suspended, 1);
                SetWeight(StunLayer, 0);
            }
        );
    }

    /// <summary>
    /// Only the pace changes at once; `thenDo` runs .1 s later. The pace isn't put back here: that
    /// is left to LoosenBones or to the handler that ends the stretch.
    /// </summary>
    void Settle(Action thenDo)
    {
        mainBones?.Speed = StiffBones;
        After(SettleSeconds, thenDo);
    }

    void LoosenBones()
    {
        mainBones?.On = true;
        mainBones?.Speed = LooseBones;
    }

    /// <summary>
    /// Back to the first pose. The swing keeps its pace, which only a new sword would tell again.
    /// </summary>
    void Rebind()
    {
        handAnimator?.Reset();
        handAnimator?.Set(SliceSpeed, sliceSpeed);
    }

    void Fade(string from, string to)
    {
        // Both fades start from fixed weights, 1 and 0, whatever the layers have now. So `from`
        // should be the layer that is showing.
        Tween.Value(1, 0, FadeSeconds, weight => SetWeight(from, weight));
        Tween.Value(0, 1, FadeSeconds, weight => SetWeight(to, weight));
    }

    void SetWeight(string layer, float weight)
    {
        // A fade or a delayed step can still call this when the animator is gone.
        if (handAnimator.IsAlive())
            handAnimator.SetWeight(handAnimator.LayerOf(layer), weight);
    }

    void ShowBonusTrail(bool isShown) => bonusTrail?.Entity.Shown = isShown;
}

/*
 * Gathers the effects for cuts, a broken sword, a won prize and a revival. PlayerRig wires the two
 * cut methods and Celebrate to the runner's events, and has Revive build a source that the runner
 * keeps. The methods hold no state: they find what they need through the scenes, the stage or
 * their arguments.
 */
using Ashbrand.Content.Targets.Cuts;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Run;

/// <summary>What the run shows and plays at its great moments.</summary>
static class RunEffects
{
    public static void CutSegment() =>
        PlayFx.PlaySfx("SFX_SoftHit", HapticPreset.LightImpact, changePitch: true);

    public static void CutLastSegment()
    {
        PlayFx.PlaySfx("SFX_HardHit", HapticPreset.HeavyImpact, changePitch: false);
        // Without a CutFeel in the scenes the sound still plays and only the kick is left out.
        Engine.Scenes.First<CutFeel>()?.Kick(1.8f);
    }

    /// <summary>The blade flies to pieces, and the run is over.</summary>
    public static void Shatter(SwordBase sword)
    {
        // A sword without a Power part has no blade to burst, so nothing is shown.
        if (sword.GetSwordPart(SwordPartsType.Power) is not { } blade)
            return;
        // Turns the blade's own point (0, .5, 0) into a place in the world, so the sprays start
        // there however the sword is held.
        var middle = blade.Entity.PointOutside(Vector3.UnitY / 2);
        CutStage.Here.Play(Spray.Ring, middle, Vector3.UnitY, 1.8f);
        CutStage.Here.Play(Spray.Stars, middle, Vector3.UnitY, 1.5f);
        CutStage.Here.Play(
            Spray.Sparks,
            middle,
            Vector3.UnitY,
            1.4f,
            [Colour.Of(0xFFF6C8), Colour.Of(0xFFC23D), Colour.Of(0xFF8A2E)]
        );
    }

    public static void Celebrate()
    {
        PlayFx.Confetti(false);
        ReactiveMessageHelper.Publish(
            new PlayCameraParticleREvent(CameraParticleEffectType.Confetti)
        );
    }

    /// <summary>Light that rises around the hand.</summary>
    public static Particles Revive(Entity player)
    {
        var source = Entity.New("Revive", player);
        source.LocalPosition = new Vector3(0, .1f, .6f);
        return source.Add<Particles>(light =>
        {
            // Stays quiet until the runner, which gets it as reviveParticle, sets it off.
            light.PlaysAtStart = false;
            light.Follows = true;
            light.Seconds = .5f;
            light.Bursts = [new(0, 30), new(.2f, 30)];
            light.Shape = BirthShape.Ring;
            light.Extent = new Vector3(1.1f);
            light.Spread = 8;
            light.Speed = new(2, 5.5f);
            light.Life = new(.5f, 1);
            light.Size = new(.12f, .34f);
            light.Sprite = Sprite.Star;
            light.Light = .6f;
            light.Palette = [Colour.Of(0xB6FFE0), Colour.Of(0x4BE7FF), Colour.White];
        });
    }
}

using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Run;

/// <summary>What the run shows and plays at its great moments.</summary>
static class RunEffects
{
    public static void CutSegment() =>
        PlayFx.PlaySfx("SFX_SoftHit", HapticPreset.LightImpact, changePitch: true);

    public static void CutLastSegment()
    {
        PlayFx.PlaySfx("SFX_HardHit", HapticPreset.HeavyImpact, changePitch: false);
        Engine.Scenes.First<CutFeel>()?.Kick(1.8f);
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

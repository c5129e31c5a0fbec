/*
 * Requests for particles travel over the bus: CameraParticlePlay publishes its kind, and
 * CameraParticleEffectController answers by restarting its confetti list. It ignores kinds other
 * than Confetti.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// <summary>Plays what was asked for right in front of the camera.</summary>
public sealed class CameraParticleEffectController : Component
{
    public List<Particles> confettiParticleList = [];

    readonly BusListener bus = new();

    protected override void OnCreated() =>
        bus.Hear<PlayCameraParticleREvent>(message =>
        {
            if (message.ParticleType == CameraParticleEffectType.Confetti)
                PlayConfettiParticle();
        });

    public void PlayConfettiParticle()
    {
        foreach (var particles in confettiParticleList)
        {
            // Stopped first, so that a request during a running effect begins it anew.
            particles.Stop(children: false);
            particles.Play();
        }
    }
}

/// <summary>Asks for them from anywhere.</summary>
public sealed class CameraParticlePlay : Component
{
    public CameraParticleEffectType particleType;
    /// <summary>
    /// When false, the request goes out only when PlayParticle is called.
    /// </summary>
    public bool playWhenEnabled = true;

    protected override void OnSwitchedOn()
    {
        if (playWhenEnabled)
            PlayParticle();
    }

    public void PlayParticle() =>
        ReactiveMessageHelper.Publish(new PlayCameraParticleREvent(particleType));
}

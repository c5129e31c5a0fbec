/*
 * Defines the game event that carries which particle effect is wanted.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

public enum CameraParticleEffectType
{
    Confetti = 0,
}

public sealed record PlayCameraParticleREvent(CameraParticleEffectType ParticleType)
    : ReactiveGameEvent;

using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// Somebody wants to go to the melt.
public sealed record LoadMergeSceneREvent : ReactiveGameEvent;

/// The melt board stands.
public sealed record OnMergeAreaOpenedREvent : ReactiveGameEvent;

public enum CameraParticleEffectType
{
    Confetti = 0,
}

public sealed record PlayCameraParticleREvent(CameraParticleEffectType ParticleType)
    : ReactiveGameEvent;

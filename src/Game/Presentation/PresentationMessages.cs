using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// <summary>Somebody wants to go to the melt.</summary>
public sealed record LoadMergeSceneREvent : ReactiveGameEvent;

/// <summary>The melt board stands.</summary>
public sealed record OnMergeAreaOpenedREvent : ReactiveGameEvent;

public enum CameraParticleEffectType
{
    Confetti = 0,
}

public sealed record PlayCameraParticleREvent(CameraParticleEffectType ParticleType)
    : ReactiveGameEvent;

using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Battle;

/// <summary>A boost from an advertisement was used in a fight.</summary>
public sealed record OnRewardedSkillUsedREvent(string SkillName) : ReactiveGameEvent;

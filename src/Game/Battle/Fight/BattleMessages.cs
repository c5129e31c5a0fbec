using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Battle;

/// <summary>The arena is open.</summary>
public sealed record OnBattleAreaStartedREvent : ReactiveGameEvent;

public sealed record OnBattleAreaClosedREvent : ReactiveGameEvent;

/// <summary>A boost from an advertisement was used in a fight.</summary>
public sealed record OnRewardedSkillUsedREvent(string SkillName) : ReactiveGameEvent;

using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Battle;

/// The arena is open.
public sealed record OnBattleAreaStartedREvent : ReactiveGameEvent;

public sealed record OnBattleAreaClosedREvent : ReactiveGameEvent;

/// A boost from an advertisement was used in a fight.
public sealed record OnRewardedSkillUsedREvent(string SkillName) : ReactiveGameEvent;

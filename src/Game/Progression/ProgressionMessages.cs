using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Progression;

public sealed record TutorialTask1StartedREvent : ReactiveGameEvent;

public sealed record OnTutorialTask5StartedREvent : ReactiveGameEvent;

/// <summary>The quests that were left to collect when their day ended have been paid.</summary>
public sealed record LastDayPaidREvent(IReadOnlyList<QuestReward> Rewards) : ReactiveGameEvent;

using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Progression;

public sealed record TutorialTask1StartedREvent : ReactiveGameEvent;

public sealed record OnTutorialTask5StartedREvent : ReactiveGameEvent;

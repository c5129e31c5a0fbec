using Ashbrand.Content.Models;
using Ashbrand.Content.Targets.Cuts;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Progression;

namespace Ashbrand.Content.Targets;

public enum TargetClass
{
    Soft,
    Firm,
    Hard,

    /// Carries money.
    Chest,

    /// Stands in the way and stuns.
    Post,
}

/// One kind of target: a row of the table. Names are those of the props.
public sealed record TargetKind(
    string Name,
    TargetClass Class,
    int FromLevel,
    int Health,
    int HealthCap,
    int Strength,
    int StrengthCap,
    int Reward,
    CutStyle Cut,
    Spray Spray,
    Colour[] Colours,
    SfxTypes HitSound,
    SfxTypes DeathSound,
    QuestType Quest,
    string[] Hidden
)
{
    public string Path => $"Targets/{Name}";

    /// As people read it.
    public string Title => char.ToUpperInvariant(Name[0]) + Name[1..];
}

using Ashbrand.Content.Models;
using Ashbrand.Content.Targets.Cuts;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;

namespace Ashbrand.Content.Targets;

public enum TargetClass
{
    Soft,
    Firm,
    Hard,

    /// <summary>Carries money.</summary>
    Chest,

    /// <summary>Stands in the way and stuns.</summary>
    Post,
}

/// <summary>One kind of target: a row of the table. Names are those of the props.</summary>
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
    string[] Hidden,
    TargetTrait[] Traits
)
{
    public string Path => $"Targets/{Name}";

    /// <summary>The name as people read it.</summary>
    public string Title => char.ToUpperInvariant(Name[0]) + Name[1..];
}

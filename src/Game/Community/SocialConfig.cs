namespace Ashbrand.Game.Community;

public enum QuendalEnvironment
{
    Development,
    Production,
}

/// <summary>Which services the library talks to.</summary>
public sealed class SocialConfig(QuendalEnvironment environment)
{
    public readonly QuendalEnvironment quendalEnvironment = environment;
}

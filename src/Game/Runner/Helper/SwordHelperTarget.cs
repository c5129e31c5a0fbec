using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>Something that the cannon aims at.</summary>
public sealed class SwordHelperTarget : VelmorObject<SwordHelperTarget>;

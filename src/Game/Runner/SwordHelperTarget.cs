using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// Something that the cannon aims at.
public sealed class SwordHelperTarget : VelmorObject<SwordHelperTarget>;

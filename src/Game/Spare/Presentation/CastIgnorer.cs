using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Presentation;

/// <summary>Nobody calls it.</summary>
public sealed class CastIgnorer : Component, ICastIgnore;

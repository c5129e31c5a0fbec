namespace Ashbrand.Game.Runner;

/// <summary>The hand's styles; each name is also that of a layer of its animator.</summary>
public enum SwingTypes
{
    Default = 0,
    Quick = 1,
    Penetrating = 2,
    Boomerang = 3,
}

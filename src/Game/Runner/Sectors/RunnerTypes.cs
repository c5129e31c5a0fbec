namespace Ashbrand.Game.Runner;

public enum SectorTypes
{
    Level = 0,
    Bonus = 1,
    Boss = 2,
}

/// <summary>The weapons of the portal levels.</summary>
public enum EpicSlicerType
{
    Axe = 0,
    LightSaber = 1,
    Mace = 2,
    Chainsaw = 3,
    Music = 4,
}

/// <summary>The hand's styles; each name is also that of a layer of its animator.</summary>
public enum SwingTypes
{
    Default = 0,
    Quick = 1,
    Penetrating = 2,
    Boomerang = 3,
}

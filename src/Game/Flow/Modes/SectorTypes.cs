namespace Ashbrand.Game.Flow;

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

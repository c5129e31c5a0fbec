namespace Ashbrand.Game.Flow;

/// <summary>The parts of a weapon. The number is also that of the ore slot which feeds the part.</summary>
public enum SwordPartsType
{
    /// <summary>Its value is how long the sword lasts.</summary>
    Durability = 0,

    /// <summary>The blade.</summary>
    Power = 1,

    /// <summary>Its value is how fast the hand swings.</summary>
    Speed = 2,

    /// <summary>Has no model; scales the blade and the handle sideways.</summary>
    Width = 3,

    /// <summary>Has no model; scales the blade lengthwise.</summary>
    Length = 4,
}

/// <summary>The weapon that the player uses.</summary>
public enum SwordModeTypes
{
    Sword = 0,
    Axe = 1,
    Shooter = 2,
}

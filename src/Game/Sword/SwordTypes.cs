namespace Ashbrand.Game.Sword;

/// The parts of a weapon. The number is also that of the ore slot which feeds the part.
public enum SwordPartsType
{
    /// Its value is how long the sword lasts.
    Durability = 0,

    /// The blade.
    Power = 1,

    /// Its value is how fast the hand swings.
    Speed = 2,

    /// Has no model; scales the blade and the handle sideways.
    Width = 3,

    /// Has no model; scales the blade lengthwise.
    Length = 4,
}

/// The weapon that the player uses.
public enum SwordModeTypes
{
    Sword = 0,
    Axe = 1,
    Shooter = 2,
}

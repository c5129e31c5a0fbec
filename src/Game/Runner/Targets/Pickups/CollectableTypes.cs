/*
 * Chooses how a `CollectableBase` pays; `SuperOre` has no case there.
 */
namespace Ashbrand.Game.Targets;

public enum CollectableTypes
{
    Money = 0,
    Durability = 1,
    Ore = 2,
    SuperOre = 3,
}

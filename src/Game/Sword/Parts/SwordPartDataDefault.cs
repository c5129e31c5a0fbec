/*
 * Makes the abstract part data concrete, adding no members of its own.
 */
namespace Ashbrand.Game.Sword;

public sealed class SwordPartDataDefault : SwordPartDataBase;

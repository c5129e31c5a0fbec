/*
 * Adds no member to `SwordPartDataBase`, only a type of its own.
 */
namespace Ashbrand.Game.Sword;

public class SwordPartDataDefault : SwordPartDataBase;

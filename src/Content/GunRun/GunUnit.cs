/*
 * Puts together ball, fork, gun and dial under one entity, so that place and scale set on the unit
 * hold for them all. The meshes come from `GunRunModels`, which must have registered them first.
 */
using Ashbrand.Content.Gates;
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.GunRun;

/// <summary>The ball that carries the gun. Its dial shows the power of the gun.</summary>
static class GunUnit
{
    const float Size = .92f;
    const float DialTilt = 32;

    public static Entity Build(Vector3 place)
    {
        var unit = Entity.New("Unit");
        unit.Position = place;
        unit.LocalScale = new Vector3(Size);
        // Raised by its radius, a ball modelled round its centre touches the ground at the unit's
        // own height.
        unit.Show(
            "Ball",
            GunRunModels.Of("Ball"),
            Vector3.UnitY * RollingUnit.BallRadius
        ).GroundShade = 1;
        unit.Show("Fork", GunRunModels.Of("Fork"));
        var gun = unit.Show("Gun", GunRunModels.Of("Gun"), RollingUnit.GunSeat.InGame());
        gun.Entity.LocalScale = new Vector3(RollingUnit.GunScale);
        // The offset is added after the change to the game's axes.
        var glass = RollingUnit.DialCentre.InGame() + new Vector3(0, .05f, -.08f);
        var dial = unit.Write("12", glass, .2f, new Vector2(.4f, .3f), 0x231A6E);
        dial.Colour = Colour.Of(0xC8FBFF);
        dial.Tilt = DialTilt;
        return unit;
    }
}

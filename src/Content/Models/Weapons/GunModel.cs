/*
 * Assembles a gun from separate parts, each of which takes its colours from the metal of a level
 * and its size from GrowthOf. Make joins them for a set of sword levels; GunMeshes calls the same
 * part methods one by one. Handle, Body, Barrel, Drum and Engine already lie in the gun's
 * coordinates, while Muzzle is built around its own foot and has to be moved to MuzzleAt. Round
 * parts are made standing along Y and then laid down with alongX, so inside those blocks a height
 * is a distance along the gun.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// The gun, built from the same five ore levels as the sword: durability is its ammunition, speed
/// its rate of fire, length its range. It points along +X; the hand holds it at the origin.
/// </summary>
public static class GunModel
{
    /// <summary>Ores up to this level change the metal of the gun, but not its form.</summary>
    const int IgnoredLevels = 11;
    /// <summary>
    /// A float, so that GrowthOf does not divide whole numbers: level 11 gives 0, level 12 gives
    /// 1/25 = .04 and level 36 gives 1.
    /// </summary>
    const float Highest = MetalAge.Highest - IgnoredLevels;

    /// <summary>
    /// A quarter turn clockwise takes +Y to +X: what is built at height .5 ends up .5 in front of
    /// the hand, and negative heights lie behind it.
    /// </summary>
    static readonly Matrix4x4 alongX = Matrix4x4.CreateRotationZ(-MathF.PI / 2);

    /// <summary>0 for the plain gun, 1 for the best one.</summary>
    public static float GrowthOf(int oreLevel) => Math.Max(oreLevel - IgnoredLevels, 0) / Highest;

    /// <summary>
    /// From .62 up to 1.67. Barrel and MuzzleAt both build on this, which keeps the muzzle on the
    /// end of the barrel at any range.
    /// </summary>
    static float BarrelLength(int range) => .62f + 1.05f * GrowthOf(range);

    static float BarrelRadius(int width) => .13f + .13f * GrowthOf(width);

    public static MeshBuilder Make(SwordLevels levels) =>
        new MeshBuilder()
            .Append(Handle(), Matrix4x4.Identity)
            .Append(Body(levels.Power), Matrix4x4.Identity)
            .Append(Barrel(levels.Power, levels.Length, levels.Width), Matrix4x4.Identity)
            .Append(
                Muzzle(levels.Power, levels.Width),
                Matrix4x4.CreateTranslation(MuzzleAt(levels), 0, 0)
            )
            .Append(Drum(levels.Durability), Matrix4x4.Identity)
            .Append(Engine(levels.Speed), Matrix4x4.Identity);

    /// <summary>
    /// The barrel ends at .45 plus its length, so the muzzle's foot sits .03 inside it and leaves
    /// no gap. The plain gun gives .42 + .62 = 1.04, the value that GunMeshes.MuzzlePlace holds
    /// too; they must change together.
    /// </summary>
    public static float MuzzleAt(SwordLevels levels) => .42f + BarrelLength(levels.Length);

    public static MeshBuilder Handle()
    {
        var mesh = new MeshBuilder();
        mesh.Paint(0x3A2F7E, .4f)
            .Placed(
                Placing.At(-.2f, -.62f, 0, turnZ: -.24f),
                grip => grip.Box(.3f, .72f, .26f, .09f, 3)
            );
        mesh.Paint(0x55479E, .5f);
        // The ribs step back as they go down, to follow the tilt of the grip. They are .02 wider
        // and .03 deeper than the grip, so they stand out a little on all four sides.
        for (int rib = 0; rib < 3; rib++)
            mesh.Placed(
                Placing.At(-.19f - .045f * rib, -.5f - .15f * rib, 0, turnZ: -.24f),
                part => part.Box(.32f, .06f, .29f, .025f)
            );
        // The quarter turn about X stands the ring upright, in the plane of the gun, so that it
        // encloses the trigger added next.
        mesh.Gold()
            .Placed(
                Placing.At(.12f, -.42f, 0, MathF.PI / 2),
                guard => guard.Torus(.17f, .035f, 20, 7)
            );
        mesh.Lacquer(0xFF4A5A)
            .Placed(
                Placing.At(.08f, -.38f, 0, turnZ: .3f),
                trigger => trigger.Box(.06f, .2f, .08f, .025f)
            );
        return mesh;
    }

    /// <summary>The receiver with a window onto its glowing heart.</summary>
    public static MeshBuilder Body(int power)
    {
        var age = MetalAge.Of(power);
        float size = .27f + .10f * GrowthOf(power);
        var mesh = new MeshBuilder();
        // Pairs of radius and place along the gun, from the back at -.5 to the front at .46. The
        // outline starts and ends with radius 0, which closes the shell at both ends.
        ProfilePoint[] shell =
        [
            new(0, -.5f),
            new(size * .8f, -.46f),
            new(size, -.2f),
            new(size, .25f),
            new(size * .72f, .46f),
            new(0, .46f),
        ];
        mesh.Rising(
            age.BodyLow,
            age.BodyHigh,
            body =>
            {
                body.Paint(0xFFFFFF, .75f, .1f);
                body.Placed(alongX, part => part.Lathe(Profile.Round(shell, .08f, 3), 24));
                // Keel, rail and windows are measured in size, so they stay attached when the
                // shell grows from .27 to .37. The keel reaches down to 1.2 times size and so
                // shows below the shell.
                body.Placed(
                    -.05f,
                    -size * .75f,
                    0,
                    keel => keel.Box(.8f, size * .9f, size * 1.1f, .09f, 3)
                );
            }
        );
        mesh.Metal(age.Trim)
            .Placed(.03f, size * 1.02f, 0, rail => rail.Box(.62f, .1f, .16f, .04f, 2));
        foreach (int side in new[] { -1, 1 })
        {
            mesh.Metal(age.Trim)
                .Placed(
                    Placing.At(-.02f, .02f, side * size * .88f, MathF.PI / 2),
                    rim => rim.Torus(size * .52f, size * .13f, 22, 8)
                );
            // Flattened first and then moved to the side. The stone reaches .9 + .48 * .45 = 1.12
            // times size, so it bulges out past the shell, whose radius is size.
            var heart =
                Matrix4x4.CreateScale(1, 1, .45f)
                * Matrix4x4.CreateTranslation(-.02f, .02f, side * size * .9f);
            mesh.Gem(age.Core, .8f).Placed(heart, stone => stone.Sphere(size * .48f, 18, 10));
        }

        return mesh;
    }

    /// <summary>Range makes it longer and adds rings, width makes it thicker.</summary>
    public static MeshBuilder Barrel(int power, int range, int width)
    {
        var age = MetalAge.Of(power);
        float length = BarrelLength(range);
        float radius = BarrelRadius(width);
        var mesh = new MeshBuilder();
        mesh.Metal(Tint.Lighter(age.BodyHigh, .45f));
        mesh.Placed(
            alongX,
            barrel => barrel.Cylinder(radius, radius * .92f, .35f, .45f + length, .02f, 20)
        );
        // From 1 to 5 rings. Range level 14 still has one, as 4 * .12 rounds to 0; level 15 brings
        // the second, as 4 * .16 rounds to 1.
        int rings = 1 + (int)MathF.Round(4 * GrowthOf(range));
        var ringAge = MetalAge.Of(range);
        for (int ring = 0; ring < rings; ring++)
        {
            // The stretch is cut into equal parts with a ring in the middle of each: a plain
            // barrel has its one ring at .52 + .42 / 2 = .73. The stretch ends at .32 plus the
            // length, just before the back edge of the muzzle at .34 plus the length.
            float at = .52f + (length - .2f) * (ring + .5f) / rings;
            mesh.Metal(ringAge.Trim);
            mesh.Placed(
                Matrix4x4.CreateTranslation(0, at, 0) * alongX,
                part => part.Cylinder(radius * 1.32f, radius * 1.32f, -.05f, .05f, .025f, 20)
            );
            // The glowing band is .05 wide and starts where the ring ends, so it touches the
            // ring's front face.
            mesh.Light(ringAge.Core);
            mesh.Placed(
                Matrix4x4.CreateTranslation(0, at + .075f, 0) * alongX,
                part => part.Cylinder(radius * 1.1f, radius * 1.1f, -.025f, .025f, .01f, 20)
            );
        }

        return mesh;
    }

    /// <summary>A bell that opens with the power; later, crystals stand around it.</summary>
    public static MeshBuilder Muzzle(int power, int width)
    {
        var age = MetalAge.Of(power);
        float growth = GrowthOf(power);
        // Slightly wider than the barrel, so that the foot of the bell closes around it. Width
        // therefore scales the whole muzzle, while power opens the mouth from 1.15 to 1.9 times
        // this radius.
        float radius = BarrelRadius(width) * 1.15f;
        float mouth = radius * (1.15f + .75f * growth);
        var mesh = new MeshBuilder();
        mesh.Placed(
            alongX,
            part =>
            {
                part.Metal(age.Trim);
                part.Lathe(
                    Profile.Round(
                        [
                            new(radius, -.08f),
                            new(radius * 1.1f, .05f),
                            new(mouth, .3f),
                            new(mouth, .38f),
                            new(mouth * .78f, .38f),
                            new(radius * .7f, .12f),
                        ],
                        .02f
                    ),
                    22
                );
                // This disc closes the throat: the outline ends at .7 of the radius at the same
                // height, and .72 lets the disc cut into the wall.
                part.Light(age.Core)
                    .Placed(
                        0,
                        .12f,
                        0,
                        glow => glow.Cylinder(radius * .72f, radius * .72f, -.02f, .02f, .005f, 18)
                    );
                // Rounded, then cut down to an even number by the whole division: level 26 gives 8
                // * .6 = 4.8, so 5, so 4. The first two appear at power level 16. With none, the
                // Math.Max below keeps the angle from being divided by zero.
                int crystals = (int)MathF.Round(8 * growth) / 2 * 2;
                part.Gem(age.Core, .6f);
                part.Around(
                    crystals,
                    mouth * .95f,
                    (tip, _) =>
                        tip.Placed(
                            Placing.At(0, .24f, 0, .28f),
                            spike => spike.Crystal(.06f, .3f, 5)
                        ),
                    MathF.PI / Math.Max(1, crystals)
                );
            }
        );
        return mesh;
    }

    /// <summary>A drum under the body; every glowing capsule is a shot.</summary>
    public static MeshBuilder Drum(int ammunition)
    {
        var age = MetalAge.Of(ammunition);
        float growth = GrowthOf(ammunition);
        float radius = .24f + .17f * growth;
        var mesh = new MeshBuilder();
        // The quarter turn lays the drum's axis across the gun. The middle sinks as the radius
        // grows, so the top hardly moves: it lies at -.23 for the smallest drum and at -.19 for
        // the largest.
        var facing = Placing.At(.42f, -.30f - radius * .72f, 0, MathF.PI / 2);
        mesh.Placed(
            facing,
            drum =>
            {
                drum.Paint(Tint.Mix(age.BodyLow, age.BodyHigh, .35f), .7f, .1f)
                    .Cylinder(radius, radius, -.17f, .17f, .05f, 26);
                drum.Metal(age.Trim);
                foreach (int side in new[] { -1, 1 })
                {
                    drum.Placed(0, side * .17f, 0, rim => rim.Torus(radius * .9f, .035f, 26, 7));
                    drum.Placed(
                        0,
                        side * .17f,
                        0,
                        hub => hub.Cylinder(radius * .26f, radius * .2f, -.04f, .04f, .015f, 12)
                    );
                }

                // From 4 to 9. Even nine do not touch: their middles are about .40 of the drum's
                // radius apart, and a capsule is .32 thick.
                int capsules = 4 + (int)MathF.Round(5 * growth);
                drum.Light(age.Core);
                drum.Around(
                    capsules,
                    radius * .58f,
                    (shot, _) =>
                        shot.Capsule(
                            new(0, -.17f, 0),
                            new(0, .17f, 0),
                            radius * .16f,
                            radius * .16f
                        )
                );
            }
        );
        return mesh;
    }

    /// <summary>The engine at the back: cooling discs, a glowing tail and fins.</summary>
    public static MeshBuilder Engine(int rate)
    {
        var age = MetalAge.Of(rate);
        float growth = GrowthOf(rate);
        float radius = .2f + .13f * growth;
        int discs = 2 + (int)MathF.Round(3 * growth);
        var mesh = new MeshBuilder();
        mesh.Placed(
            alongX,
            engine =>
            {
                // The tail ends .1 behind the middle of the last disc, so every further disc
                // lengthens the engine by the same step. With two discs this is -.7, with five -1.
                float end = -.5f - discs * .1f;
                engine.Light(age.Core).Cylinder(radius * .7f, radius * .7f, end, -.42f, .02f, 18);
                engine.Metal(age.Trim);
                for (int disc = 0; disc < discs; disc++)
                    engine.Placed(
                        0,
                        -.5f - .1f * disc,
                        0,
                        part =>
                            part.Cylinder(
                                radius * (1.05f - .05f * disc),
                                radius * (1.05f - .05f * disc),
                                -.03f,
                                .03f,
                                .015f,
                                20
                            )
                    );
                // The cap overlaps the end of the glowing core by .01, which hides the core's flat
                // end.
                engine
                    .Metal(Tint.Lighter(age.BodyHigh, .25f))
                    .Placed(
                        0,
                        end - .04f,
                        0,
                        cap => cap.Cylinder(radius * .62f, radius * .86f, -.08f, .05f, sides: 18)
                    );
            }
        );
        // Added outside the turned block, because the fins are placed in the gun's own
        // coordinates, with Y upwards.
        AddFins(mesh, age, growth, radius);
        return mesh;
    }

    static void AddFins(MeshBuilder mesh, MetalAge age, float growth, float radius)
    {
        // From 1 to 3; the second comes at rate level 18, where 2 * .28 rounds to 1. Each fin
        // further back is .06 shorter: .6, .54 and .48 on the best engine.
        int fins = 1 + (int)MathF.Round(2 * growth);
        for (int fin = 0; fin < fins; fin++)
        {
            float length = .3f + .3f * growth - .06f * fin;
            // The foot lies at .7 of the radius, below the rims of the discs, so the fin grows out
            // of the engine. The positive turn leans it backwards.
            var place = Placing.At(-.42f - .14f * fin, radius * .7f, 0, turnZ: .75f);
            mesh.Rising(
                age.BodyLow,
                age.BodyHigh,
                part =>
                    part.Paint(0xFFFFFF, .8f, .1f)
                        .Placed(
                            place,
                            plate =>
                                plate.Plate(Outlines.Feather(length), .1f, new(0, length * .5f))
                        )
            );
        }
    }
}

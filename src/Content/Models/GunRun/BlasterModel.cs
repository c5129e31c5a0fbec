using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>How far each part of the blaster has grown, from 0 to 25.</summary>
public readonly record struct BlasterLevels(int Ammo, int Range, int Rate, int Power, int Width)
{
    public const int Highest = 25;
}

/// <summary>
/// A blaster whose every part grows with its track and never changes its faces, so that parts of two
/// levels blend into each other. It points along -Z; the grip is at the origin. It is made to be seen from
/// behind, on its ball; `GunModel` is the gun as the forge shows it.
/// </summary>
public sealed class BlasterModel(BlasterLevels levels, SwordColours metals)
{
    const int Rings = 7;

    /// <summary>A plain gun shows the first of them; the others lie below the barrel, the last deepest.</summary>
    const int PlainRings = 2;
    const float RingWidth = .034f;
    const float RingStep = .016f;

    /// <summary>The muzzle lies around its own foot, which sits there on the shortest barrel.</summary>
    public static readonly Vector3 MuzzleFoot = new(0, .16f, -.5f - ShortestBarrel);

    /// <summary>Length of the barrel with the highest range, compared with the lowest.</summary>
    public const float LongerBarrel = BarrelGrowth * BlasterLevels.Highest;

    const float ShortestBarrel = .55f;
    const float BarrelGrowth = .03f;

    readonly Paint body = new(metals.Body, .7f, .25f);
    readonly Paint shell = new(metals.Edge, .75f, .1f);
    readonly Paint trim = Paint.Metallic(metals.Trim);
    readonly Paint light = Paint.Light(metals.Glow, 1);

    float BodyWidth => .40f + .010f * levels.Width + .004f * levels.Power;

    float BodyHeight => .40f + .004f * levels.Power;

    float BarrelLength => ShortestBarrel + BarrelGrowth * levels.Range;

    float BarrelRadius => .115f + .003f * levels.Width;

    float MuzzleRadius => .17f + .006f * levels.Power;

    float DrumRadius => .20f + .005f * levels.Ammo;

    float RateShare => (float)levels.Rate / BlasterLevels.Highest;

    /// <summary>The colours of an age's metals.</summary>
    public static SwordColours MetalsOf(MetalAge age) =>
        new(Tint.Mix(age.BodyLow, age.BodyHigh, .6f), age.Edge, age.Core, age.Trim);

    /// <summary>The gun in one piece, for one that doesn't grow.</summary>
    public MeshBuilder Whole() =>
        new Sculptor()
            .Add(BuildBody(), default)
            .Add(BuildDrum(), default)
            .Add(BuildBarrel(), default)
            .Add(BuildRings(), default)
            .Add(BuildMuzzle(), MuzzleFoot - Vector3.UnitZ * (BarrelLength - ShortestBarrel))
            .Cast();

    public MeshBuilder Body() =>
        new Sculptor().Add(BuildBody(), default).Add(BuildBarrel(), default).Cast();

    public MeshBuilder Drum() => BuildDrum().Cast();

    public MeshBuilder CoolingRings() => BuildRings().Cast();

    public MeshBuilder Muzzle() => BuildMuzzle().Cast();

    Sculptor BuildBody()
    {
        var model = new Sculptor().Use(body);
        model.Block(new(0, .14f, -.08f), new(BodyWidth, BodyHeight, .98f), .12f);
        model.Use(shell);
        foreach (int side in new[] { -1, 1 })
        {
            model.Block(new(side * BodyWidth * .5f, .15f, -.14f), new(.07f, .25f, .68f), .035f);
            model.Use(trim);
            model.Ball(new(side * (BodyWidth * .5f + .035f), .15f, -.32f), .045f, 12);
            model.Ball(new(side * (BodyWidth * .5f + .035f), .15f, .04f), .045f, 12);
            model.Use(shell);
        }
        model.Block(new(0, .36f, -.28f), new(.2f, .07f, .5f), .03f);
        model.Use(light);
        model.Block(new(0, .395f, -.28f), new(.08f, .03f, .42f), .012f);
        model.Use(trim);
        model.Hoop(new(0, .13f, .41f), .15f, .035f, new(90, 0, 0), 26);
        model.Use(shell);
        model.Egg(new(0, .13f, .40f), new(.15f, .15f, .06f));
        model.Use(Paint.Satin(ModelColours.DeepViolet));
        model.Block(new(0, -.17f, .16f), new(.17f, .34f, .22f), .06f, new(16, 0, 0));
        return model;
    }

    /// <summary>A revolving drum; its chambers glow.</summary>
    Sculptor BuildDrum()
    {
        const int Chambers = 6;
        var centre = new Vector3(0, .42f, .22f);
        var along = new Vector3(90, 0, 0);
        var model = new Sculptor().Use(shell);
        model.Turned(
            centre,
            [(0, -.2f), (DrumRadius, -.2f), (DrumRadius, .2f), (0, .2f)],
            .04f,
            30,
            along
        );
        model.Use(trim);
        model.Hoop(centre, DrumRadius, .028f, along);
        for (int chamber = 0; chamber < Chambers; chamber++)
        {
            float angle = MathF.Tau * chamber / Chambers;
            var offset = new Vector3(MathF.Sin(angle), MathF.Cos(angle), 0) * DrumRadius * .6f;
            model.Use(light);
            model.Egg(
                centre + offset + new Vector3(0, 0, .19f),
                new(.055f, .055f, .035f),
                detail: 12
            );
        }
        model.Use(trim);
        model.Ball(centre + new Vector3(0, 0, .2f), .055f, 12);
        return model;
    }

    Sculptor BuildBarrel()
    {
        var model = new Sculptor().Use(shell);
        var start = new Vector3(0, .16f, -.5f);
        var end = start - new Vector3(0, 0, BarrelLength);
        model.Limb(start, end, BarrelRadius, BarrelRadius, 22);
        model.Use(body);
        model.Turned(
            start,
            [(0, 0), (.19f, 0), (.15f, .14f), (0, .14f)],
            detail: 26,
            degrees: new(-90, 0, 0)
        );
        return model;
    }

    Sculptor BuildRings()
    {
        var model = new Sculptor();
        for (int ring = 0; ring < Rings; ring++)
        {
            float place = (ring + .7f) / Rings;
            float radius = BarrelRadius + .018f;
            if (ring < PlainRings)
                place = (1 - RateShare) * (ring + .7f) / PlainRings + RateShare * place;
            else
                radius -= (1 - RateShare) * (.018f + RingWidth + (ring - 1) * RingStep);
            var centre = new Vector3(0, .16f, -.58f - BarrelLength * place * .92f);
            model.Use(ring % 2 == 0 ? light : trim);
            model.Hoop(centre, radius, RingWidth, new(90, 0, 0), 24);
        }
        return model;
    }

    Sculptor BuildMuzzle()
    {
        var model = new Sculptor().Use(body);
        var root = Vector3.Zero;
        float wide = MuzzleRadius;
        model.Turned(
            root,
            [
                (0, 0),
                (wide * .7f, 0),
                (wide, .2f),
                (wide, .34f),
                (wide * .66f, .34f),
                (wide * .6f, .2f),
                (0, .2f),
            ],
            detail: 30,
            degrees: new(-90, 0, 0)
        );
        model.Use(trim);
        model.Hoop(root - new Vector3(0, 0, .32f), wide, .035f, new(90, 0, 0), 30);
        model.Use(light);
        model.Turned(root, [(0, .2f), (wide * .6f, .2f), (0, .24f)], .01f, 20, new(-90, 0, 0));
        return model;
    }
}

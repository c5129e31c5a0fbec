using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>The levels of the five gun tracks, 0 to 25.</summary>
public readonly record struct BlasterLevels(int Ammo, int Range, int Rate, int Power, int Width);

/// <summary>
/// A blaster whose every part grows with its track. It points along -Z; the grip is at the origin.
/// It is made to be seen from behind, on its ball; `GunModel` is the gun as the forge shows it.
/// </summary>
public sealed class BlasterModel(BlasterLevels levels, SwordColours metals)
{
    readonly Paint body = new(metals.Body, .7f, .25f);
    readonly Paint shell = new(metals.Edge, .75f, .1f);
    readonly Paint trim = Paint.Metallic(metals.Trim);
    readonly Paint light = Paint.Light(metals.Glow, 1);

    float BodyWidth => .40f + .010f * levels.Width;

    float BarrelLength => .55f + .030f * levels.Range;

    float BarrelRadius => .115f + .003f * levels.Width;

    float MuzzleRadius => .17f + .006f * levels.Power;

    float DrumRadius => .20f + .005f * levels.Ammo;

    int CoolingRings => 2 + levels.Rate / 5;

    /// <summary>Where the bullets leave.</summary>
    public Vector3 Muzzle => new(0, .16f, -.55f - BarrelLength - .34f);

    public MeshBuilder Build() =>
        new Sculptor()
            .Add(BuildBody(), default)
            .Add(BuildDrum(), default)
            .Add(BuildBarrel(), default)
            .Add(BuildRings(), default)
            .Add(BuildMuzzle(), default)
            .Cast();

    Sculptor BuildBody()
    {
        var model = new Sculptor().Use(body);
        model.Block(new(0, .14f, -.08f), new(BodyWidth, .40f, .98f), .12f);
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
        for (int ring = 0; ring < CoolingRings; ring++)
        {
            float share = (ring + .7f) / CoolingRings;
            var centre = new Vector3(0, .16f, -.58f - BarrelLength * share * .92f);
            model.Use(ring % 2 == 0 ? light : trim);
            model.Hoop(centre, BarrelRadius + .018f, .034f, new(90, 0, 0), 24);
        }
        return model;
    }

    Sculptor BuildMuzzle()
    {
        var model = new Sculptor().Use(body);
        var root = new Vector3(0, .16f, -.5f - BarrelLength);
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

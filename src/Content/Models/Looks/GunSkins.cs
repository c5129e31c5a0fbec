/*
 * Dresses the blaster in a skin from two independent halves: four colours for its metals, and a
 * mesh of ornaments in the gun's own space, which Whole joins for display. Ornament hands one
 * MeshBuilder to the helper of the chosen skin, and that helper passes it on to smaller ones. The
 * builder carries state between calls: a paint or placement holds for the shapes after it until
 * another replaces it. The order of the calls therefore decides which colour and place a shape
 * gets.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// A new member needs an entry in both switches below: without one, MetalsOf gives it Storm's
/// colours and Ornament gives it an empty mesh.
/// </summary>
public enum GunSkin
{
    Brass,
    Coral,
    Storm,
}

/// <summary>
/// Skins of the gun: the metals that `BlasterModel` is built in, and what grows on it. Ornaments
/// share the blaster's space: it points along -Z, the grip is at the origin.
/// </summary>
public static class GunSkins
{
    public static SwordColours MetalsOf(GunSkin skin) =>
        skin switch
        {
            GunSkin.Brass => new(0xC4722A, 0xFFDC8A, 0xFFB02E, 0xFFB42A),
            GunSkin.Coral => new(0xFF5470, 0xFFE6D6, 0x2FE0D0, 0xFFC46A),
            _ => new(0x3A3FC4, 0xDCE8FF, 0x5CF0FF, 0xB9C6FF),
        };

    public static MeshBuilder Ornament(GunSkin skin)
    {
        var model = new MeshBuilder();
        switch (skin)
        {
            case GunSkin.Brass:
                AddBoiler(model);
                break;
            case GunSkin.Coral:
                AddReef(model);
                break;
            case GunSkin.Storm:
                AddCloud(model);
                break;
        }
        return model.At();
    }

    // ---- brass: a steam engine ----

    static void AddBoiler(MeshBuilder model)
    {
        // Multiplying X by -1 or 1 mirrors the parts, so a change here shows on both flanks.
        foreach (int side in new[] { -1, 1 })
        {
            model.Paint(0xFF8F3A, .85f, .85f).At();
            model.Tube(
                [
                    new(side * .2f, .3f, .3f),
                    new(side * .34f, .34f, .2f),
                    new(side * .36f, .3f, -.3f),
                    new(side * .3f, .22f, -.62f),
                    new(side * .16f, .18f, -.74f),
                ],
                _ => .04f
            );
            // The two gears mesh: their centres are .32 apart in Z and .07 in Y, about .328 in
            // all, and their radii add up to .33. Moving or resizing one alone opens a gap or
            // drives the teeth into each other.
            AddGear(model, side, .2f, .07f, .2f, 10, 0xFFC94A);
            AddGear(model, side, -.12f, .0f, .13f, 8, 0xE0842E);
        }
        AddGauge(model);
        // The chimney runs from y .14 to .76 and its collar from .70 to .82. The lowest steam ball
        // starts at 1.02 - .13 = .89, just clear of it.
        model.Paint(0xB4602A, .8f, .7f).At(0, .34f, .5f).Cylinder(.1f, .1f, -.2f, .42f, .02f, 24);
        model.Gold().Cylinder(.15f, .15f, .36f, .48f, .03f, 26);
        model.Paint(0xFFFFFF, .1f);
        model.Finish = Surface.Pack(.1f, fill: .7f);
        (float X, float Y, float Size)[] steam =
        [
            (.0f, 1.02f, .13f),
            (.1f, 1.2f, .17f),
            (-.08f, 1.34f, .12f),
        ];
        // X of a puff is added to Z, so the steam drifts along the gun and not sideways: the balls
        // sit at z .5, .6 and .42.
        foreach (var (x, y, size) in steam)
            model.At(0, y, .5f + x).Sphere(size, 20, 14);
    }

    static void AddGear(
        MeshBuilder model,
        int side,
        float z,
        float y,
        float radius,
        int teeth,
        int colour
    )
    {
        // Outlines lie in XY with their depth along Z. The quarter turn about Y points that depth
        // along X, which lays the wheel flat against the flank.
        var place = Placing.At(side * .3f, y, z, 0, MathF.PI / 2);
        model.Paint(colour, .8f, .85f).At(place);
        // Three plates share one centre. Each is smaller but deeper than the one before (.07, .1,
        // .14), so it stands out of it instead of vanishing inside.
        model.Extrude(Wheel(teeth, radius), .07f, .014f, 2);
        model.Paint(0x7A3F1C, .6f, .5f).Extrude(Outlines.Polygon(18, radius * .42f), .1f, .012f);
        model.Gold().Extrude(Outlines.Polygon(14, radius * .2f), .14f, .012f);
    }

    /// <summary>
    /// Four points make a tooth, two at 1.18 of the radius and two at .92. With 10 teeth and radius
    /// .2 there are 40 points, 9 degrees apart: those at 4.5 and 13.5 degrees reach .236, those at
    /// 22.5 and 31.5 fall back to .184.
    /// </summary>
    static List<Vector2> Wheel(int teeth, float radius)
    {
        var outline = new List<Vector2>();
        for (int i = 0; i < teeth * 4; i++)
        {
            float angle = MathF.Tau * (i + .5f) / (teeth * 4);
            float reach = i % 4 < 2 ? radius * 1.18f : radius * .92f;
            outline.Add(new(reach * MathF.Cos(angle), reach * MathF.Sin(angle)));
        }
        return outline;
    }

    static void AddGauge(MeshBuilder model)
    {
        foreach (int side in new[] { -1, 1 })
        {
            // This turn sends local +Y outwards on either flank, so the heights below count away
            // from the gun.
            model.At(Placing.At(side * .14f, .5f, -.26f, 0, 0, -side * MathF.PI / 2));
            model.Gold().Cylinder(.17f, .17f, -.06f, .07f, .025f, 30);
            // The dial ends at .085, above the rim's .07, and the hand is centred at .095; any
            // lower and it would sink into the dial.
            model.Paint(0xFFFFFF, .4f).Cylinder(.13f, .13f, .05f, .085f, .005f, 28);
            model
                .Paint(0xF23A5C, .5f)
                .Placed(
                    Placing.At(.03f, .095f, -.03f, 0, .8f),
                    hand => hand.Box(.13f, .02f, .03f, .008f)
                );
        }
    }

    // ---- coral: a reef with a shell ----

    static void AddReef(MeshBuilder model)
    {
        (float X, float Z, float Lean, float Size, int Colour)[] bushes =
        [
            (.06f, -.34f, -.35f, 1, 0xFF7A4A),
            (-.08f, -.12f, .2f, 1.15f, 0xFF4D8E),
            (.1f, .5f, .3f, .95f, 0xFFB03A),
        ];
        foreach (var (x, z, lean, size, colour) in bushes)
        {
            model.Paint(colour, .55f);
            // X serves twice, as offset of the foot and as sideways tilt, so a bush leans towards
            // the side it stands on. Three forks make 1 + 2 + 4 + 8 = 15 capsules.
            Branch(model, new(x, .3f, z), new Vector3(x, 1, lean), .48f * size, .065f * size, 3);
        }
        foreach (int side in new[] { -1, 1 })
        {
            AddStarfish(model, side);
            model.Paint(0xFFF6F0, .95f, .1f);
            foreach (
                var (z, y, size) in new[]
                {
                    (.22f, -.02f, .065f),
                    (.34f, .04f, .05f),
                    (-.4f, .02f, .055f),
                }
            )
                model.At(side * .31f, y, z).Sphere(size, 18, 12);
        }
        AddShell(model);
    }

    /// <summary>
    /// Draws one limb in the caller's paint, then calls itself for two thinner ones until `forks`
    /// is 0: a length of .48 goes on as .28, .16 and .09. The first direction must not be zero, or
    /// normalising gives NaN. Later ones cannot be, as the tilt added to the unit vector is only
    /// .79 long.
    /// </summary>
    static void Branch(
        MeshBuilder model,
        Vector3 from,
        Vector3 direction,
        float length,
        float radius,
        int forks
    )
    {
        direction = Vector3.Normalize(direction);
        var to = from + direction * length;
        model.At().Capsule(from, to, radius, radius * .8f, 12);
        if (forks == 0)
            return;
        for (int fork = -1; fork <= 1; fork += 2)
        {
            // X changes its sign from level to level while Z does not, so successive pairs spread
            // in different planes and the bush does not grow flat.
            var side = new Vector3(.25f * fork * (forks % 2 == 0 ? 1 : -1), 0, .75f * fork);
            // Both limbs start inside the parent. Their radius of .78 is below the parent's
            // thinnest, .8, which hides their round ends.
            var start = from + direction * length * (fork < 0 ? .62f : .92f);
            Branch(model, start, direction + side, length * .58f, radius * .78f, forks - 1);
        }
    }

    static void AddStarfish(MeshBuilder model, int side)
    {
        model.At(Placing.At(side * .29f, .16f, -.06f, 0, side * MathF.PI / 2));
        model.Paint(0xFFC23A, .5f);
        model.Extrude(Outlines.Round(Outlines.Star(5, .21f, .085f), .045f, 4), .13f, .05f, 3);
        model.Paint(0xFF8A2A, .5f);
        for (int arm = 0; arm < 5; arm++)
        {
            // The first dot is straight up, the others follow in steps of 72 degrees. Their z of
            // .065 is half the star's depth of .13, which puts them on its face.
            float angle = MathF.PI / 2 + MathF.Tau * arm / 5;
            var place = new Vector3(.09f * MathF.Cos(angle), .09f * MathF.Sin(angle), .065f);
            model.Placed(place.X, place.Y, place.Z, dot => dot.Sphere(.02f, 10, 8));
        }
    }

    /// <summary>Opens around the back of the gun.</summary>
    static void AddShell(MeshBuilder model)
    {
        for (int rib = 0; rib < 9; rib++)
        {
            float angle = (rib - 4) * .36f;
            model.Paint(rib % 2 == 0 ? 0xFFD9C8 : 0xFFA78E, .65f);
            // Matrices apply from left to right: the rib tilts back first and fans out about Z
            // second, so the ribs form an open cone. With the two turns swapped they would lie in
            // one slanted plane. Rib 4 is upright, the outermost are 1.44 radians to either side.
            var place =
                Matrix4x4.CreateTranslation(0, .02f, 0)
                * Matrix4x4.CreateRotationX(.42f)
                * Matrix4x4.CreateRotationZ(angle)
                * Matrix4x4.CreateTranslation(0, .16f, .47f);
            model.At(place).Capsule(new(0, .08f, 0), new(0, .42f, 0), .035f, .078f, 12);
        }
    }

    // ---- storm: a cloud that throws bolts ----

    static void AddCloud(MeshBuilder model)
    {
        // So far ahead that no recoil brings them before the dial.
        (float X, float Y, float Z, float Size)[] puffs =
        [
            (0, .5f, .26f, .3f),
            (.2f, .36f, .32f, .22f),
            (-.2f, .36f, .32f, .22f),
            (0, .42f, -.04f, .24f),
            (.17f, .38f, .04f, .2f),
            (-.17f, .38f, .04f, .2f),
            (.1f, .62f, .06f, .16f),
            (-.08f, .64f, .14f, .18f),
        ];
        // Distance to the surface of all puffs joined, negative inside a puff. The start of 9 is
        // beyond any distance within the box sampled below, so the puffs alone shape the result.
        float Distance(Vector3 point)
        {
            float nearest = 9;
            foreach (var (x, y, z, size) in puffs)
                nearest = Field.Join(nearest, (point - new Vector3(x, y, z)).Length() - size, .07f);
            return nearest;
        }
        model.Finish = Surface.Pack(.25f, fill: .45f);
        // The two corners must enclose the cloud: the puffs reach x ±.42, y .14 to .82 and z -.28
        // to .56. Check them after moving or growing a puff. The tint runs from blue at y .15 to
        // white at about .68.
        model
            .At()
            .Field(
                Distance,
                point =>
                    Tint.MixPacked(Tint.Of(0x8E9CF0), Tint.Of(0xFFFFFF), (point.Y - .15f) * 1.9f),
                new(-.5f, 0, -.4f),
                new(.5f, .95f, .85f),
                46
            );
        foreach (int side in new[] { -1, 1 })
        {
            AddBolt(model, side * .36f, -.02f, .3f, .5f, .15f);
            AddBolt(model, side * .37f, .12f, -.3f, .32f, .1f);
        }
        model.Paint(0x8CF6FF, .5f, glow: 1);
        // Three rings ahead of the cloud, at z -.68, -.85 and -1.02. A torus lies around Y, so the
        // quarter turn points its hole along the gun, and .22 more tips it.
        for (int ring = 0; ring < 3; ring++)
            model
                .At(Placing.At(0, .16f, -.68f - .17f * ring, MathF.PI / 2 + .22f))
                .Torus(.235f, .02f, 30, 8);
    }

    static void AddBolt(MeshBuilder model, float x, float y, float z, float size, float lean)
    {
        var place = Placing.At(x, y, z, 0, MathF.PI / 2 * MathF.Sign(x));
        // The lean comes before the turn to the flank, and its sign follows x, so bolts on both
        // sides tip back towards +Z.
        model.At(Matrix4x4.CreateRotationZ(lean * MathF.Sign(x)) * place);
        model.Paint(0xFFB81F, .8f, .2f, .2f);
        model.Extrude(Outlines.Round(Outlines.Bolt(size), .02f, 2), .1f, .03f, 2);
        model.Paint(0xFFF3A0, .6f, glow: .6f);
        // The smaller bolt is deeper, .14 against .1, and so shows through the larger one.
        model.Extrude(Outlines.Round(Outlines.Bolt(size * .62f), .015f, 2), .14f, .02f, 2);
    }

    /// <summary>The gun with its ornament, for cards and for the podium.</summary>
    public static MeshBuilder Whole(GunSkin skin) =>
        new BlasterModel(new BlasterLevels(12, 2, 10, 16, 14), MetalsOf(skin))
            .Whole()
            .Append(Ornament(skin), Matrix4x4.Identity);
}

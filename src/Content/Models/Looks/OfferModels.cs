/*
 * Assembles the showpieces of the offers, each method returning a finished mesh that needs no
 * other call first. Some combine models built elsewhere, as the cannon and the two swords do; the
 * rest are put together from basic shapes. Parts are deliberately sunk into or stacked on their
 * neighbours, so a changed size or height usually has to be followed by the parts that touch it.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>What the windows of the offers show.</summary>
static class OfferModels
{
    /// <summary>The helper as it drives beside the player, seen from its front.</summary>
    public static MeshBuilder Cannon()
    {
        var place = Placing.At(0, 0, 0, 0, 2.5f);
        // The turret tilts about its own origin, then moves to its seat, then turns with the whole
        // cannon. Applying `place` earlier would leave the seat behind when the body turns.
        var turret =
            Matrix4x4.CreateRotationX(.12f)
            * Matrix4x4.CreateTranslation(CannonModel.TurretPlace)
            * place;
        var cannon = new MeshBuilder()
            .Append(CannonModel.Body(), place)
            .Append(CannonModel.Turret(), turret);
        foreach (var wheel in CannonModel.WheelPlaces)
            cannon.Append(CannonModel.Wheel(), Matrix4x4.CreateTranslation(wheel) * place);
        return cannon;
    }

    /// <summary>A red sword with flames that lick upwards from both edges.</summary>
    public static MeshBuilder FireSword() =>
        SwordIn(SignModels.Flame, -.3f, new SwordColours(0xE0284F, 0xFFE9B8, 0xFFE23D, 0xFFB52E));

    /// <summary>
    /// The lean of -1.7 lays the lower pieces almost on their side, pointing away from the blade,
    /// where the fire sword's -.3 keeps them nearly upright.
    /// </summary>
    public static MeshBuilder IceSword() =>
        SwordIn(SkillSigns.Ice, -1.7f, new SwordColours(0x2E9BEA, 0xF2FCFF, 0xBDF2FF, 0xA9C4F5));

    /// <summary>Pieces of its element grow along both edges. Flames rise; ice stands off the lower one.</summary>
    static MeshBuilder SwordIn(Func<MeshBuilder> element, float lowerLean, SwordColours steel)
    {
        const float Lean = -.78f;
        // `along` is +Y turned by the same Lean that the sword gets, and `across` is square to it,
        // pointing to the lower edge. With another Lean for the sword the pieces would leave its
        // edges.
        var along = new Vector3(-MathF.Sin(Lean), MathF.Cos(Lean), 0);
        var across = new Vector3(along.Y, -along.X, 0);
        var sword = Swords.Whole(steel, Lean);
        for (int i = 0; i < 8; i++)
        {
            // Even i gives side -1, the upper edge, odd i gives 1, the lower; i / 2 counts the
            // pairs up the blade. For i = 3: side 1, way -.34 + .42 + .1 = .18, size .62 - .06 =
            // .56.
            int side = i % 2 * 2 - 1;
            float way = -.34f + .42f * (i / 2) + (side > 0 ? .1f : 0);
            float size = .62f - .06f * (i / 2) + (side < 0 ? .1f : 0);
            // Each piece lies .05 further along -Z than the last, so overlapping pieces do not
            // share a plane.
            var place = along * way + across * side * .42f + new Vector3(0, .2f, -.6f - .05f * i);
            float lean = side < 0 ? .12f : lowerLean;
            sword.Append(element(), Placing.At(place.X, place.Y, place.Z, 0, 0, lean, size));
        }
        return sword;
    }

    /// <summary>Three shots: a golden cap, a stone that glows.</summary>
    public static MeshBuilder Ammunition()
    {
        var shots = new MeshBuilder();
        (float X, float Z, float Lean, float Size, int Stone, int Shell)[] places =
        [
            (-.5f, -.12f, .24f, .86f, 0x35C8FF, 0x4A2BC0),
            (.5f, -.12f, -.24f, .86f, 0xFF4D8E, 0x4A2BC0),
            (0, .22f, 0, 1.08f, 0xFFC21F, 0xE0284F),
        ];
        // The leans of .24 and -.24 spread the tips of the outer two away from the larger shot in
        // the middle.
        foreach (var (x, z, lean, size, stone, shell) in places)
            shots.Placed(
                Placing.At(x, 0, z, 0, 0, lean, size),
                shot => AddShot(shot, stone, shell)
            );
        return shots;
    }

    /// <summary>
    /// Builds upwards from y 0 to 1.5. Neighbours overlap by .02 or more (the base ends at .14, the
    /// shell starts at .12), which closes the seams, and the golden bands are wider than the shell
    /// so that they stand out.
    /// </summary>
    static void AddShot(MeshBuilder shot, int stone, int shell)
    {
        shot.Gold().Cylinder(.34f, .34f, 0, .14f, .04f, 32);
        shot.Paint(shell, .75f, .25f).Cylinder(.29f, .3f, .12f, .82f, .03f, 32);
        shot.Gold().Cylinder(.335f, .335f, .34f, .44f, .03f, 32);
        shot.Cylinder(.335f, .32f, .76f, .88f, .03f, 32);
        shot.Paint(stone, .95f, .1f, .25f);
        shot.Lathe(
            Profile.Smooth([new(.28f, .86f), new(.27f, 1.05f), new(.17f, 1.34f), new(0, 1.5f)], 5),
            30
        );
    }

    /// <summary>The crown of the club, on a cushion.</summary>
    public static MeshBuilder Crown()
    {
        const int Points = 8;
        var crown = new MeshBuilder();
        crown.Paint(0xD9265E, .35f);
        // The inner shift is scaled too: the centre drops to -.12 and the top comes to about .14.
        // Under the crown's rim the cushion is .07 to .09 high, so the rim, starting at .06, sinks
        // in a little.
        crown.Placed(
            Matrix4x4.CreateScale(1.05f, .3f, 1.05f),
            cushion => cushion.Placed(0, -.4f, 0, part => part.Sphere(.86f, 36, 20))
        );
        crown.Gold();
        crown.Lathe(
            Profile.Round([new(.54f, .06f), new(.6f, .06f), new(.66f, .4f), new(.6f, .4f)], .02f),
            44
        );
        crown.Placed(0, .1f, 0, ring => ring.Torus(.6f, .055f, 44, 12));
        crown.Placed(0, .36f, 0, ring => ring.Torus(.64f, .04f, 44, 10));
        int[] stones = [0xFF3F6A, 0x35C8FF, 0x3BE07A, 0xB46AFF];
        crown.Around(
            Points,
            .645f,
            (part, index) =>
            {
                // Tall and short points alternate, so Points has to stay even. With 8 points and
                // four stones, opposite points carry the same colour.
                bool tall = index % 2 == 0;
                List<Vector2> spike =
                [
                    new(-.23f, -.05f),
                    new(.23f, -.05f),
                    new(0, tall ? .56f : .4f),
                ];
                part.Gold()
                    .Placed(
                        Placing.At(0, .36f, 0, .14f),
                        spikes =>
                        {
                            spikes.Extrude(Outlines.Round(spike, .04f, 3), .08f, .03f, 2);
                            // The ball is centred .02 above the spike's height, .58 over .56 or
                            // .42 over .4, and covers the tip.
                            spikes.Placed(
                                0,
                                tall ? .58f : .42f,
                                0,
                                ball => ball.Sphere(tall ? .085f : .065f, 16, 12)
                            );
                        }
                    );
                part.Gem(stones[index % 4], .4f);
                part.Placed(
                    Matrix4x4.CreateScale(1, 1.2f, .5f)
                        * Matrix4x4.CreateTranslation(0, .24f, -.01f),
                    gem => gem.Sphere(.09f, 14, 10)
                );
            }
        );
        return crown.At();
    }

    /// <summary>The film sign of the advertisements, crossed out.</summary>
    public static MeshBuilder NoAds()
    {
        var sign = new MeshBuilder();
        sign.Paint(0xF0459E, .55f).Box(1.28f, 1.02f, .26f, .13f, 5);
        // The layers rise along +Z: the pink plate ends at .13, the white one at .18, the triangle
        // at .21.
        sign.Paint(0xFFFFFF, .5f).At(0, 0, .06f).Box(1.04f, .78f, .24f, .09f, 4);
        sign.Paint(0xF0459E, .55f).At(-.04f, 0, .17f);
        sign.Extrude(
            Outlines.Round([new(-.2f, -.25f), new(.28f, 0), new(-.2f, .25f)], .05f, 3),
            .08f,
            .03f,
            2
        );
        // The quarter turn makes the ring face along Z. At z .3 with a tube of .11 it begins at
        // .19, in front of the white plate.
        var ring = Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, 0, .3f);
        sign.Paint(0xF23A5C, .75f).At(ring).Torus(.78f, .11f, 56, 16);
        // The bar ends .76 from the centre, inside the tube of the ring at .78, so the two join
        // without a gap. It keeps the ring's paint.
        sign.At().Capsule(new(-.54f, .54f, .3f), new(.54f, -.54f, .3f), .1f, .1f, 18);
        return sign.At();
    }
}

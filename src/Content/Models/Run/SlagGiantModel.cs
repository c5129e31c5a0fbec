/*
 * Builds a standing giant and its hammer as two meshes in the same coordinates. The body is a
 * distance field, Body, that is turned into a mesh first; face, crown, armour and cracks are then
 * added on top as separate solid shapes. Body is used a second time to find where the cracks touch
 * the skin, so they follow changes to the body by themselves. The face, crown and armour have
 * fixed positions and must be moved by hand when the head or trunk changes.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// A giant of slag with glowing cracks, an iron crown and an anvil on a pole.
/// It stands on the origin, faces +Z and is about six metres tall.
/// </summary>
public static class SlagGiantModel
{
    const int Rock = 0x3446B4;
    const int RockLight = 0x6F90FF;
    const int Lava = 0xFF8A1E;
    const int LavaHot = 0xFFD24A;
    const int Iron = 0x38346E;
    const int Steel = 0xB9C6E8;
    const int Gold = 0xFFC233;

    static readonly Vector3 leftFist = new(-2.35f, 1.75f, 1.15f);
    /// <summary>
    /// Shared by the raised arm and the hammer, which keeps the grip inside the fist when this
    /// point moves.
    /// </summary>
    static readonly Vector3 rightFist = new(2.5f, 4.9f, .75f);
    static readonly Vector3 headMiddle = new(0, 4.45f, .45f);

    /// <summary>The hammer alone, in the same place.</summary>
    public static MeshBuilder BuildHammer()
    {
        var hammer = new MeshBuilder();
        AddHammer(hammer);
        return hammer.At();
    }

    /// <summary>With an empty fist.</summary>
    public static MeshBuilder BuildBody()
    {
        var boss = new MeshBuilder { Finish = Surface.Pack(.28f) };
        // Paint here is this class's colour function, not the builder's method. The two corners
        // must enclose the whole body: the right elbow, for example, reaches x = 3.2 of the 3.5
        // allowed.
        boss.Field(Body, Paint, new Vector3(-3.5f, -.1f, -1.7f), new Vector3(3.5f, 6, 2.2f), 62);
        AddCracks(boss);
        AddFace(boss);
        AddCrown(boss);
        AddArmour(boss);
        return boss.At();
    }

    static float Skull(Vector3 point)
    {
        float head = Field.HalfBox(point, headMiddle, new(.88f, .72f, .76f), .52f);
        float jaw = Field.HalfBox(point, new(0, 4.02f, .82f), new(.86f, .42f, .56f), .3f);
        return Field.Join(head, jaw, .16f);
    }

    static float Body(Vector3 point)
    {
        // Folding X onto the positive side lets one leg and one foot serve for both. The arms
        // differ in pose, so they take the point unfolded.
        var mirrored = point with { X = MathF.Abs(point.X) };
        float chest = Field.HalfBox(point, new(0, 2.95f, 0), new(1.6f, 1.15f, 1.05f), .95f);
        float belly = Field.HalfBox(point, new(0, 1.95f, .18f), new(1.3f, .95f, 1.05f), .9f);
        float trunk = Field.Join(chest, belly, .5f);
        float leg = Field.Limb(mirrored, new(.72f, 1.3f, 0), new(.85f, .45f, .1f), .56f, .52f);
        float foot = Field.HalfBox(mirrored, new(.92f, .28f, .38f), new(.56f, .3f, .78f), .26f);
        float legs = Field.Join(leg, foot, .22f);
        // The arms are far apart and need no blending with each other, so the nearer one is
        // enough; both are blended into the trunk below.
        float arms = MathF.Min(LeftArm(point), RightArm(point));
        return Field.Join(Field.Join(Field.Join(trunk, legs, .3f), Skull(point), .22f), arms, .28f);
    }

    static float LeftArm(Vector3 point)
    {
        float upper = Field.Limb(point, new(-1.65f, 3.45f, 0), new(-2.5f, 2.75f, .3f), .68f, .5f);
        float lower = Field.Limb(point, new(-2.5f, 2.75f, .3f), leftFist, .5f, .64f);
        float fist = Field.HalfBox(point, leftFist, new(.66f, .6f, .62f), .36f);
        return Field.Join(Field.Join(upper, lower, .2f), fist, .16f);
    }

    /// <summary>
    /// The two limbs share the elbow point and its radius of .5, so the arm bends without a step.
    /// </summary>
    static float RightArm(Vector3 point)
    {
        var elbow = new Vector3(2.7f, 3.65f, .2f);
        float upper = Field.Limb(point, new(1.65f, 3.45f, 0), elbow, .68f, .5f);
        float lower = Field.Limb(point, elbow, rightFist, .5f, .6f);
        float fist = Field.HalfBox(point, rightFist, new(.6f, .56f, .6f), .34f);
        return Field.Join(Field.Join(upper, lower, .2f), fist, .16f);
    }

    static uint Paint(Vector3 point)
    {
        // Feet reach slightly below 0, hence the clamp. The share of light rock runs from .08 at a
        // dark patch on the ground to .87 at a bright one high up.
        float height = Math.Clamp(point.Y / 5.5f, 0, 1);
        float patch = MathF.Sin(point.X * 2.3f + MathF.Sin(point.Y * 1.9f) * 1.4f);
        float light = .2f + .55f * height + .12f * patch;
        return Tint.Of(Tint.Mix(Rock, RockLight, Math.Clamp(light, 0, 1)));
    }

    /// <summary>Glowing lines are drawn from the front and laid onto the surface.</summary>
    static void AddCracks(MeshBuilder boss)
    {
        boss.Paint(Lava, gloss: .3f, glow: 1);
        // Corners are x and y as seen from the front. The next four cracks branch off this network
        // by repeating one of its corners, so a shared corner has to be changed in each place
        // where it appears.
        AddCrack(boss, .075f, new(0, 3.5f), new(-.22f, 3.1f), new(.12f, 2.75f), new(-.1f, 2.3f));
        AddCrack(boss, .06f, new(-.22f, 3.1f), new(-.7f, 3.28f), new(-1.05f, 3.0f));
        AddCrack(boss, .06f, new(.12f, 2.75f), new(.6f, 2.95f), new(.85f, 2.6f), new(1.2f, 2.8f));
        AddCrack(boss, .05f, new(.85f, 2.6f), new(.72f, 2.2f));
        AddCrack(boss, .055f, new(-.1f, 2.3f), new(-.5f, 2.05f), new(-.62f, 1.6f));
        AddCrack(boss, .055f, new(-2.35f, 2.75f), new(-2.5f, 2.35f), new(-2.25f, 2.1f));
        AddCrack(boss, .055f, new(2.5f, 4.5f), new(2.75f, 4.1f), new(2.55f, 3.7f));
        AddCrack(boss, .05f, new(.75f, 1.05f), new(.95f, .8f), new(.8f, .55f));
        AddCrack(boss, .05f, new(-.85f, 1.1f), new(-.7f, .8f));
    }

    /// <summary>
    /// Needs at least two corners. Each stretch gives five points and leaves out its end, which the
    /// next stretch begins with; the last corner is added afterwards, so four corners make 16
    /// points. Laying the points in between on the skin as well lets the tube follow its curve.
    /// Thickness falls from 1.1 to .5 of the given value.
    /// </summary>
    static void AddCrack(MeshBuilder boss, float thickness, params Vector2[] corners)
    {
        var points = new List<Vector3>();
        for (int i = 0; i + 1 < corners.Length; i++)
        for (int step = 0; step < 5; step++)
            points.Add(OnSurface(Vector2.Lerp(corners[i], corners[i + 1], step / 5f)));
        points.Add(OnSurface(corners[^1]));
        boss.At().Tube([.. points], share => thickness * (1.1f - .6f * share), 8);
    }

    /// <summary>
    /// Starts in front of the body and moves towards -Z by .8 of the remaining distance, so a
    /// head-on gap of 1 shrinks to .2, then .04. The maximum with 0 stops it from moving on once
    /// inside. The place must lie within the giant's outline seen from the front, or the point
    /// passes by and ends up behind it.
    /// </summary>
    static Vector3 OnSurface(Vector2 place)
    {
        var point = new Vector3(place, 3);
        for (int i = 0; i < 40; i++)
            point.Z -= MathF.Max(0, Body(point)) * .8f;
        return point;
    }

    static void AddFace(MeshBuilder boss)
    {
        for (int side = -1; side <= 1; side += 2)
        {
            boss.Paint(0xFFF3A8, gloss: .3f, glow: 1)
                .At(side * .36f, 4.62f, 1.2f)
                .Sphere(.16f, 18, 12);
            // Turns each brow about its own middle before moving it: the outer ends rise and the
            // inner ends sink.
            var frown = Matrix4x4.CreateRotationZ(side * .38f);
            boss.Paint(Iron, gloss: .5f);
            boss.At(frown * Matrix4x4.CreateTranslation(side * .38f, 4.86f, 1.18f));
            boss.Box(.66f, .2f, .34f, edge: .08f, steps: 3);
            // Small upright cones at the ends of the mouth, which is 1.02 wide.
            boss.Paint(0xFFF6E0, gloss: .6f).At(side * .5f, 4.2f, 1.36f);
            boss.Lathe(Profile.Round([new(0, -.12f), new(.12f, -.12f), new(0, .34f)], .04f), 12);
        }
        boss.Paint(LavaHot, gloss: .3f, glow: 1)
            .At(0, 4.08f, 1.34f)
            .Box(1.02f, .13f, .12f, steps: 2);
    }

    static void AddCrown(MeshBuilder boss)
    {
        boss.Paint(Gold, gloss: .8f, metal: .7f).At(0, 5.1f, .38f);
        ProfilePoint[] band = [new(.6f, 0), new(.82f, 0), new(.88f, .3f), new(.66f, .3f)];
        boss.Lathe(Profile.Round(band, .04f), 36);
        for (int i = 0; i < 7; i++)
        {
            float angle = i * MathF.Tau / 7;
            // Spikes stand on a circle of .78 about the crown's own axis at z = .38, the first at
            // the front. Their foot is .04 below the band's top at 5.4, so they grow out of it.
            var place = new Vector3(.78f * MathF.Sin(angle), 5.36f, .38f + .78f * MathF.Cos(angle));
            // Gold has to be set again each time, since the jewel at the end of the previous round
            // changed the paint.
            boss.Paint(Gold, gloss: .8f, metal: .7f).At(place.X, place.Y, place.Z);
            boss.Lathe(Profile.Round([new(0, 0), new(.2f, 0), new(0, .52f)], .04f), 14);
            boss.Paint(0xFF4D6A, gloss: .7f, glow: .7f).At(place.X, place.Y + .56f, place.Z);
            boss.Sphere(.09f, 12, 8);
        }
    }

    static void AddArmour(MeshBuilder boss)
    {
        for (int side = -1; side <= 1; side += 2)
        {
            // The sign makes each shoulder plate lean outwards. The placement set here also holds
            // for the gold rim and the spike, as only the paint changes between them.
            var lean = Matrix4x4.CreateRotationZ(-side * .55f);
            boss.At(lean * Matrix4x4.CreateTranslation(side * 1.72f, 3.72f, .02f));
            ProfilePoint[] plate = [new(.98f, -.22f), new(1.02f, 0), new(.8f, .42f), new(0, .68f)];
            boss.Paint(Iron, gloss: .7f, metal: .3f).Lathe(Profile.Round(plate, .1f, 3), 32);
            boss.Paint(Gold, gloss: .8f, metal: .7f).Torus(1, .09f, 36, 10);
            boss.Lathe(Profile.Round([new(0, .6f), new(.18f, .6f), new(0, 1.12f)], .05f), 16);
        }
        boss.Paint(Iron, gloss: .6f, metal: .2f).At(0, 1.42f, .16f);
        boss.Lathe(
            Profile.Round(
                [new(1.2f, -.2f), new(1.42f, -.2f), new(1.42f, .2f), new(1.2f, .2f)],
                .07f
            ),
            40
        );
        var buckle = Outlines.Round(Outlines.Polygon(6, .4f, MathF.PI / 6), .05f, 2);
        // The belt's front lies at .16 + 1.42 = 1.58, so a buckle .2 thick at 1.6 is partly sunk
        // in it.
        boss.Paint(Gold, gloss: .8f, metal: .7f).At(0, 1.42f, 1.6f).Extrude(buckle, .2f, .07f, 2);
    }

    static void AddHammer(MeshBuilder boss)
    {
        var lean = Matrix4x4.CreateRotationX(-.18f) * Matrix4x4.CreateRotationZ(-.22f);
        // The hammer is laid out upright around its grip at the origin, then tilted and carried to
        // the fist. Each part's own offset must come before hand in the product, or it would not
        // follow the tilt.
        var hand = lean * Matrix4x4.CreateTranslation(rightFist);
        boss.Paint(0x9A5A3A, gloss: .3f).At(hand).Cylinder(.17f, .17f, -1.4f, 1.75f, .05f, 20);
        boss.Paint(Gold, gloss: .8f, metal: .7f);
        boss.At(Matrix4x4.CreateTranslation(0, -1.4f, 0) * hand).Sphere(.26f, 18, 12);
        boss.Paint(Steel, gloss: .75f, metal: .45f);
        boss.At(Matrix4x4.CreateTranslation(0, 1.75f, 0) * hand).Box(2.3f, 1.15f, 1.15f, .18f, 4);
        boss.Paint(Iron, gloss: .6f);
        // The iron band is .15 taller and deeper than the steel head, so it stands out .075 all
        // round.
        boss.At(Matrix4x4.CreateTranslation(0, 1.75f, 0) * hand).Box(.62f, 1.3f, 1.3f, .1f, 3);
        boss.Paint(Lava, gloss: .3f, glow: .9f);
        for (int side = -1; side <= 1; side += 2)
            boss.At(Matrix4x4.CreateTranslation(side * 1.12f, 1.75f, 0) * hand)
                .Box(.12f, .8f, .8f, .04f);
    }
}

/*
 * Makes the particle effects of a blast, which are left for the caller to start. Register stores
 * the puff mesh once, and AddFire loads it by the same path, so Register has to come first.
 * AddFire also hangs sparks and a ring below the fire, while AddSmoke stands alone and is added
 * separately. None of them plays at the start.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Moments;

/// <summary>A blast as it is seen: a fireball of puffs that cool from white to violet, sparks and a ring.</summary>
static class Blasts
{
    const string PuffPath = "Models/Puff";

    public static void Register() =>
        MadeOnce.Add(PuffPath, () => Puff().ToMesh("puff", crease: 80));

    /// <summary>Lumpy, so that many of them make one cloud.</summary>
    static MeshBuilder Puff()
    {
        var puff = new MeshBuilder().Paint(0xFFFFFF, gloss: 0, glow: .2f);
        puff.Sphere(.42f, 14, 9);
        for (int i = 0; i < 5; i++)
        {
            // Five lumps, 72 degrees apart.
            float angle = i * MathF.Tau / 5;
            // The uneven sine gives heights of 0, .10, -.14, .08 and .03, so the lumps do not form
            // a flat wreath. They reach .2 + .27 = .47 sideways, past the .42 of the middle.
            puff.At(.2f * MathF.Cos(angle), .14f * MathF.Sin(i * 2.3f), .2f * MathF.Sin(angle));
            puff.Sphere(.27f, 10, 7);
        }
        return puff.At();
    }

    /// <summary>For a blast of middling size; the bomb scales it.</summary>
    public static Particles AddFire(Entity under, Vector3 place)
    {
        var entity = Entity.New("Fire", under);
        entity.LocalPosition = place;
        var fire = entity.Add<Particles>(it =>
        {
            it.PlaysAtStart = false;
            it.Seconds = 0;
            // All 40 puffs are born at once, at time 0, which is why the effect itself needs no
            // duration.
            it.Bursts = [new(0, 40)];
            it.Shape = BirthShape.Ball;
            it.Extent = new Vector3(.5f);
            it.Outwards = 1;
            it.Speed = new(5, 15);
            it.Drag = 6;
            // Below zero, so the puffs rise as hot gas does; the sparks have 14 and fall.
            it.Gravity = -1.5f;
            it.Life = new(.45f, .95f);
            it.Size = new(1.1f, 2.2f);
            it.Spin = new(-90, 90);
            it.Mesh = Catalog.Load<Mesh>(PuffPath);
            it.Glow = .15f;
            it.Colours = Gradient.Of(
                (0, Colour.Of(0xFFFAE0)),
                (.15f, Colour.Of(0xFFE06A)),
                (.35f, Colour.Of(0xFFAE36)),
                (.55f, Colour.Of(0xFF7A2A)),
                (.75f, Colour.Of(0xE8604A)),
                (1, Colour.Of(0x9A7CC4))
            );
            // Times are shares of a puff's life. One of size 2 starts at .7, is full after a
            // quarter and shrinks to nothing, so it need not fade out.
            it.Sizes = Curve.Of((0, .35f), (.25f, 1), (.7f, .8f), (1, 0));
        });
        // Children of the fire, so they move and scale with it. Only the fire's particles are
        // returned.
        AddSparks(entity);
        AddRing(entity);
        return fire;
    }

    static void AddSparks(Entity under) =>
        Entity
            .New("Sparks", under)
            .Add<Particles>(it =>
            {
                it.PlaysAtStart = false;
                it.Seconds = 0;
                it.Bursts = [new(0, 60)];
                it.Speed = new(8, 19);
                it.Spread = 85;
                it.Gravity = 14;
                it.Drag = 1.5f;
                it.Life = new(.4f, .9f);
                it.Size = new(.12f, .42f);
                it.Sprite = Sprite.Star;
                it.Light = .7f;
                it.Palette = [Colour.White, Colour.Of(0xFFE27A), Colour.Of(0xFF8A1E)];
            });

    /// <summary>
    /// A single sprite that stays in place and grows: .9 at birth, 7.2 after .15 seconds and 9 at
    /// its end after .3.
    /// </summary>
    static void AddRing(Entity under) =>
        Entity
            .New("Ring", under)
            .Add<Particles>(it =>
            {
                it.PlaysAtStart = false;
                it.Seconds = 0;
                it.Bursts = [new(0, 1)];
                it.Extent = Vector3.Zero;
                it.Speed = 0;
                it.Turn = 0;
                it.Life = .3f;
                it.Size = 9;
                it.Sprite = Sprite.Ring;
                it.Light = .5f;
                it.Sizes = Curve.Of((0, .1f), (.5f, .8f), (1, 1));
            });

    /// <summary>What hangs in the air for a while.</summary>
    public static Particles AddSmoke(Entity under, Vector3 place)
    {
        var entity = Entity.New("Smoke", under);
        entity.LocalPosition = place;
        return entity.Add<Particles>(it =>
        {
            it.PlaysAtStart = false;
            // A short stream in place of a burst: 90 a second for .15 seconds make about 13 puffs.
            // The last can live until 1.25 seconds, longer than the fire with its .95.
            it.Seconds = .15f;
            it.Rate = 90;
            it.Extent = new Vector3(1.3f);
            it.Shape = BirthShape.Ball;
            it.Speed = new(.5f, 3);
            it.Spread = 70;
            it.Drag = 2;
            it.Gravity = -1;
            it.Life = new(.6f, 1.1f);
            it.Size = new(.6f, 1.4f);
            it.Sprite = Sprite.Smoke;
            // The violet in which the fire's puffs end, so that smoke seems to come out of them.
            it.StartColour = Colour.Of(0x9A7CC4, .55f);
            it.Sizes = Curve.Of((0, .5f), (1, 1.6f));
        });
    }
}

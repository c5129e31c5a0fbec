/*
 * Makes the particle effects and light panels of the forge in code. The merge effect is a
 * catalogue template: Register has to run before Merge is read, which loads it by the same path.
 * The other public builders make a new entity under the parent they are given, at a fixed place in
 * its space or one that the caller names, and return the entity or its particles, except Glow,
 * which returns nothing. Most differences lie in the curves over a particle's life, which let
 * things swell, fade or shrink instead of popping in and out.
 */
namespace Ashbrand.Content.Forge;

/// <summary>Sparks, steam, rays and paper.</summary>
static class ForgeEffects
{
    const string MergePath = "Effects/OreMerge";

    static readonly Colour white = Colour.Of(0xFFF6C8);
    static readonly Colour gold = Colour.Of(0xFFC23D);
    static readonly Colour ember = Colour.Of(0xFF7A1F);

    /// <summary>
    /// Loads by path on each read and keeps nothing here. Before Register there is no template to
    /// find under this path.
    /// </summary>
    public static Particles Merge => Catalog.Load<Entity>(MergePath)!.Get<Particles>()!;

    public static void Register() => Catalog.Template(MergePath, BuildMerge);

    /// <summary>Drops of hot metal that leap from the bowl's lava and fall back.</summary>
    public static Particles Sparks(Entity bowl, string name, float rate, float speed)
    {
        var sparks = Entity.New(name, bowl);
        sparks.LocalPosition = new Vector3(0, .6f, 0);
        return sparks.Add<Particles>(it =>
        {
            it.Loops = true;
            it.Rate = rate;
            it.Shape = BirthShape.Disc;
            it.Extent = new Vector3(1.1f);
            it.Spread = 26;
            // The slowest drop has .45 of the given speed, so a speed of 4 gives 1.8 to 4 and the
            // drops don't rise as one sheet.
            it.Speed = new(speed * .45f, speed);
            it.Life = new(.7f, 1.4f);
            it.Gravity = 4;
            it.Size = new(.05f, .13f);
            it.Palette = [white, gold, ember];
            it.Edge = ember.Fade(.4f);
            it.Light = .6f;
        });
    }

    /// <summary>Bubbles that swell on the lava and burst, while it melts the ores.</summary>
    public static Particles Bubbles(Entity bowl)
    {
        var bubbles = Entity.New("Bubbles", bowl);
        bubbles.LocalPosition = new Vector3(0, 1.1f, 0);
        return bubbles.Add<Particles>(it =>
        {
            // Stays quiet until the caller plays the returned particles; from then on bubbles are
            // born for 2.6 seconds.
            it.PlaysAtStart = false;
            it.Seconds = 2.6f;
            it.Rate = 34;
            it.Shape = BirthShape.Disc;
            it.Extent = new Vector3(1.25f);
            it.Speed = new(.1f, .5f);
            it.Spread = 10;
            it.Life = new(.35f, .7f);
            it.Size = new(.25f, .75f);
            it.Palette = [white, gold, Colour.Of(0xFF9A2E)];
            it.Edge = ember.Fade(.7f);
            // Grows to full size over the first 80% of its life, overshoots to 1.35 at 90% and is
            // gone at the end, which reads as bursting. The largest bubble, .75, briefly measures
            // about 1.
            it.Sizes = Curve.Of((0, .2f), (.8f, 1), (.9f, 1.35f), (1, 0));
            it.Light = .35f;
        });
    }

    /// <summary>The light that the lava throws on the wall; it flickers a little.</summary>
    public static void Glow(Entity hall, Vector3 place, Colour colour)
    {
        var glow = Entity.New("Hearthfire", hall);
        glow.LocalPosition = place;
        glow.Add<Particles>(it =>
        {
            it.Loops = true;
            // Three births a second with lives of 1 to 1.6 seconds let some three to five blobs
            // overlap, so the light wavers but doesn't go out between them.
            it.Rate = 3;
            it.Speed = 0;
            it.Life = new(1, 1.6f);
            it.Size = new(2.5f, 2.9f);
            it.StartColour = colour.Fade(.2f);
            it.Edge = colour.Fade(0);
            // Opacity runs from 0 to full and back, and the size stays the same, so a blob comes
            // and goes by brightness alone.
            it.Colours = Gradient.Of(
                (0, Colour.White.Fade(0)),
                (.5f, Colour.White),
                (1, Colour.White.Fade(0))
            );
            it.Sizes = Curve.Of((0, 1), (1, 1));
            it.Light = .7f;
        });
    }

    /// <summary>A growing ring, a flash, sparks to all sides, and stars that stay a little longer.</summary>
    static Entity BuildMerge()
    {
        var merge = Entity.New("OreMerge");
        merge.Add<Particles>(it =>
        {
            // Set on the root alone; the rings, the flash and the stars hang below it.
            it.RemoveWhenDone = true;
            it.Seconds = .9f;
            it.Bursts = [new(0, 22)];
            it.Speed = new(2.5f, 6);
            it.Drag = .8f;
            it.Gravity = 5;
            it.Life = new(.3f, .7f);
            it.Size = new(.08f, .18f);
            it.Stretch = .04f;
            it.Palette = [white, gold, Colour.Of(0xFF9A2E)];
            it.Light = .6f;
        });
        Add(
            merge,
            "Ring",
            Sprite.Ring,
            1,
            .42f,
            1.35f,
            white,
            Curve.Of((0, .25f), (.5f, .85f), (1, 1))
        );
        // Born at the same moment as the first ring. It seems late because it starts smaller,
        // lasts .55 seconds instead of .42 and spreads to 1.9 instead of 1.35.
        Add(
            merge,
            "Late ring",
            Sprite.Ring,
            1,
            .55f,
            1.9f,
            gold.Fade(.7f),
            Curve.Of((0, .1f), (.5f, .8f), (1, 1))
        );
        Add(merge, "Flash", Sprite.Glow, 1, .2f, 1.5f, white, Curve.Of((0, .6f), (1, 1)));
        Entity
            .New("Stars", merge)
            .Add<Particles>(it =>
            {
                it.Seconds = .2f;
                // The stars wait .06 seconds, so the flash comes first. The burst has to fall
                // within the .2 seconds that this emitter runs.
                it.Bursts = [new(.06f, 7)];
                it.Shape = BirthShape.Ball;
                it.Extent = new Vector3(.8f);
                it.Speed = new(.2f, .8f);
                it.Push = new Vector3(0, .8f, 0);
                it.Life = new(.4f, .9f);
                it.Size = new(.2f, .42f);
                it.Sprite = Sprite.Star;
                it.StartColour = white;
                it.Light = .7f;
                // The table would hide half of those that are born in it.
                it.Floor = BoardPlan.Table.Y + .1f;
            });
        return merge;
    }

    /// <summary>
    /// One burst of particles that stay in place, grow by `growth` and fade to nothing. `size` is
    /// the full size that the curve multiplies: the first ring goes from .25 * 1.35, about .34, to
    /// 1.35.
    /// </summary>
    static void Add(
        Entity under,
        string name,
        Sprite sprite,
        int count,
        float seconds,
        float size,
        Colour colour,
        Curve growth
    )
    {
        var entity = Entity.New(name, under);
        entity.LocalPosition = new Vector3(0, .4f, 0);
        entity.Add<Particles>(it =>
        {
            it.Seconds = .1f;
            it.Bursts = [new(0, count)];
            it.Speed = 0;
            // The parameter is the life of a particle, not the time of the emitter, which is over
            // after .1 seconds.
            it.Life = seconds;
            it.Size = size;
            it.Sprite = sprite;
            it.StartColour = colour;
            it.Sizes = growth;
            it.Colours = Gradient.Of((0, Colour.White), (1, Colour.White.Fade(0)));
            it.Light = .6f;
        });
    }

    // ---- the melt ----

    /// <summary>Rays of light that turn slowly behind the new weapon.</summary>
    public static Entity Rays(Entity under)
    {
        const int Count = 9;
        var rays = Entity.New("Rays", under);
        for (int i = 0; i < Count; i++)
        {
            var ray = Entity.New($"Ray {i}", rays);
            // Half a turn is enough, since a panel reaches out from its middle to both sides: 9
            // panels, 20 degrees apart, show as 18 rays.
            ray.LocalAngles = new Vector3(0, 0, i * 180f / Count);
            ray.Add<LightPanel>(it =>
            {
                it.Kind = LightKind.Halo;
                // Wide and narrow ones take turns, so the wheel looks less even.
                it.Size = new Vector2(i % 2 == 0 ? 1.3f : .8f, 13);
                it.First = Colour.Of(0xFFD27A).Fade(.32f);
                it.Second = it.Rim = Colour.Of(0xFF7A3D).Fade(.1f);
                it.Light = .5f;
            });
        }
        // Turns the parent about Z, and the panels keep their angles to one another.
        rays.Add<Game.Shell.AutoBasicRotation>(it => it.rotateVector = new Vector3(0, 0, 9));
        return rays;
    }

    /// <summary>
    /// Coloured scraps that rain from above the picture. They are born without speed, and Push and
    /// Gravity bring them down while Waver lets them stray.
    /// </summary>
    public static Entity Paper(Entity under)
    {
        var paper = Entity.New("Paper", under);
        paper.LocalPosition = new Vector3(0, 8.4f, -.8f);
        paper.Add<Particles>(it =>
        {
            it.Loops = true;
            it.Rate = 16;
            // Forty at once fill the air at the start, where the rate alone would begin thinly.
            // Later, 16 a second with a mean life of 3.75 seconds keep about 60 in flight.
            it.Bursts = [new(0, 40)];
            it.Shape = BirthShape.Box;
            it.Extent = new Vector3(3.4f, 1.4f, .8f);
            it.Spread = 0;
            it.Speed = 0;
            it.Push = new Vector3(0, -.6f, 0);
            it.Gravity = .9f;
            it.Drag = .5f;
            it.Waver = .7f;
            it.Life = new(3, 4.5f);
            it.Size = new(.12f, .22f);
            it.Spin = new(-300, 300);
            it.Mesh = ForgeModels.Of("Scrap");
            // Scraps stay opaque, so they leave by shrinking over the last 15% of their life, .45
            // seconds for the shortest one.
            it.Sizes = Curve.Of((0, 1), (.85f, 1), (1, 0));
            it.Colours = Gradient.Of((0, Colour.White), (1, Colour.White));
            it.Palette =
            [
                Colour.Of(0xFF4A8A),
                Colour.Of(0xFFC233),
                Colour.Of(0x3DEBFF),
                Colour.Of(0x2FDC7A),
                Colour.Of(0x8A5CFF),
            ];
        });
        return paper;
    }

    /// <summary>
    /// Stars that flare up and die on the spot in a thin upright box, about four at a time: 7 a
    /// second, living .6 seconds on average.
    /// </summary>
    public static Entity Twinkles(Entity under)
    {
        var twinkles = Entity.New("Twinkles", under);
        twinkles.LocalPosition = new Vector3(0, 4.8f, -.7f);
        twinkles.Add<Particles>(it =>
        {
            it.Loops = true;
            it.Rate = 7;
            it.Shape = BirthShape.Box;
            it.Extent = new Vector3(1.5f, 2.4f, .1f);
            it.Speed = 0;
            it.Life = new(.4f, .8f);
            it.Size = new(.3f, .8f);
            it.Sprite = Sprite.Star;
            it.StartColour = white;
            it.Sizes = Curve.Of((0, 0), (.4f, 1), (1, 0));
            it.Light = .7f;
        });
        return twinkles;
    }

    /// <summary>
    /// Puffs that rise and spread. They double in size over their life, and the start colour caps
    /// their opacity at .34, so what is behind them still shows through.
    /// </summary>
    public static Entity Steam(Entity under)
    {
        var steam = Entity.New("Steam", under);
        steam.LocalPosition = new Vector3(0, 1.8f, .9f);
        steam.Add<Particles>(it =>
        {
            it.Loops = true;
            it.Rate = 18;
            it.Shape = BirthShape.Box;
            it.Extent = new Vector3(1.3f, .6f, .2f);
            it.Spread = 12;
            it.Speed = new(1.2f, 2.6f);
            it.Life = new(.8f, 1.6f);
            it.Size = new(.8f, 1.6f);
            it.Sprite = Sprite.Smoke;
            it.StartColour = Colour.Of(0xE6DCFF).Fade(.34f);
            // Full strength comes at 30% of a life, so puffs are not seen to appear where they are
            // born.
            it.Colours = Gradient.Of(
                (0, Colour.White.Fade(0)),
                (.3f, Colour.White),
                (1, Colour.White.Fade(0))
            );
            it.Sizes = Curve.Of((0, .5f), (1, 1));
        });
        return steam;
    }

    /// <summary>Bright needles where two parts meet.</summary>
    public static Entity Joint(Entity under)
    {
        var joint = Entity.New("Joint", under);
        joint.LocalPosition = new Vector3(0, 3.1f, -.4f);
        joint.Add<Particles>(it =>
        {
            it.Loops = true;
            it.Rate = 60;
            // Covers the first moments: at 60 a second it takes a third of a second to bring out
            // another 20.
            it.Bursts = [new(0, 20)];
            it.Speed = new(1, 4);
            it.Drag = .7f;
            it.Life = new(.25f, .6f);
            it.Size = new(.06f, .2f);
            it.Sprite = Sprite.Star;
            it.Palette = [Colour.Of(0xBFF6FF), Colour.White, Colour.Of(0x5CE8FF)];
            it.Light = .7f;
        });
        return joint;
    }

    /// <summary>Whites out everything for a moment, so that the next picture may be another.</summary>
    public static Entity Flash(Entity under, string name, Vector3 place, float size)
    {
        // The place is in the parent's space. `size` has to be large enough to cover the view from
        // the first moment, when the glow has just .7 of it: a size of 10 starts at 7.
        var flash = Entity.New(name, under);
        flash.LocalPosition = place;
        flash.Add<Particles>(it =>
        {
            it.Seconds = .1f;
            it.Bursts = [new(0, 1)];
            it.Speed = 0;
            // A single particle makes the whole flash, so a change of picture has to happen within
            // these .45 seconds to be hidden.
            it.Life = .45f;
            it.Size = size;
            it.StartColour = Colour.Of(0xFFF3D0);
            it.Edge = Colour.Of(0xFFB52E).Fade(.8f);
            it.Sizes = Curve.Of((0, .7f), (1, 1));
            it.Light = .3f;
        });
        return flash;
    }
}

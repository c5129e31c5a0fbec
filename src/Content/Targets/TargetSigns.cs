/*
 * Prepares the signs that stand above targets and builds the money pickup and its burst. Register
 * enters the star meshes under StarsPath and the two money templates under their public paths.
 * AddStars and AddHealth then hang signs on a target's root and hand them to the controllers that
 * drive them. AddStars loads its meshes by the same paths, so Register has to come first.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Content.Targets.Cuts;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Targets;

/// <summary>
/// What stands above targets: stars of their kind, their health, the money that they carry.
/// </summary>
static class TargetSigns
{
    public const string MoneyPath = "Targets/Signs/money";
    public const string MoneyBurstPath = "Targets/Signs/money burst";

    const int MostStars = 3;
    const float MetresPerUnit = .01f;
    static readonly Vector2 barSize = new(96, 15);

    public static void Register()
    {
        for (int stars = 1; stars <= MostStars; stars++)
        {
            // A for loop has one variable for all rounds, so a lambda that ran after the loop
            // would read stars as 4. The copy keeps each round's number.
            int count = stars;
            MadeOnce.Add(StarsPath(count), () => Stars(count).ToMesh($"{count} stars"));
        }
        Catalog.Template(MoneyPath, Money);
        Catalog.Template(MoneyBurstPath, MoneyBurst);
    }

    static string StarsPath(int count) => $"Models/Stars/{count}";

    static MeshBuilder Stars(int count)
    {
        const float Distance = .33f;
        const float Size = .25f;
        var stars = new MeshBuilder();
        for (int i = 0; i < count; i++)
        {
            // Centres the row on zero: three stars stand at -.33, 0 and .33, two at -.165 and
            // .165.
            float x = (i - (count - 1) / 2f) * Distance;
            stars.Append(SignModels.Star(), Placing.At(x, 0, 0, 0, 0, 0, Size));
        }
        return stars;
    }

    public static void AddStars(Entity root, float top)
    {
        // The order matters to whoever picks by index: the pattern with n stars lies at n - 1. All
        // start hidden.
        var patterns = new List<Entity>();
        for (int stars = 1; stars <= MostStars; stars++)
        {
            var pattern = Entity.New($"{stars} stars", root);
            pattern.LocalPosition = new Vector3(0, top + .3f, 0);
            pattern.Shown = false;
            pattern.Add<Renderer>(it =>
            {
                it.Mesh = Catalog.Load<Mesh>(StarsPath(stars));
                it.CastsShadow = false;
            });
            patterns.Add(pattern);
        }
        root.Add<SliceTargetStarController>(it => it.starPatternList = patterns);
    }

    public static void AddHealth(Entity root, float top)
    {
        var bar = Entity.New("Health", root);
        bar.LocalPosition = new Vector3(0, top + .32f, 0);
        bar.Add<Area>(area =>
        {
            // In units, not metres: 96 by 15 at .01 gives a bar .96 m wide and .15 m high.
            area.Size = barSize;
            area.MetresPerUnit = MetresPerUnit;
        });
        bar.Add<Picture>(it =>
        {
            it.Colour = Colour.Of(0x2B2468);
            it.Corner = barSize.Y / 2;
        });
        var inner = Entity.New("Fill", bar);
        // Takes 5 units off both width and height, which leaves 91 by 10. The corner below shrinks
        // by 2.5 to 5, half the new height, so the ends stay round like those of the bar.
        inner.Add<Area>(area => area.Size = barSize - new Vector2(5));
        var fill = inner.Add<Picture>(it =>
        {
            it.Colour = Colour.Of(0xFF4D6A);
            it.Corner = barSize.Y / 2 - 2.5f;
        });
        root.Add<SliceTargetFiller>(it =>
        {
            it.systemParent = bar;
            it.filler = fill;
        });
    }

    static Entity Money()
    {
        var root = Entity.New("Money");
        root.Add<Renderer>(it => it.Mesh = Catalog.Load<Mesh>("Models/Coin"));
        root.Add<Rotator>(it => it.rotateAngle = 140);
        return root;
    }

    static Entity MoneyBurst()
    {
        var root = Entity.New("Burst");
        root.Add<Particles>(it =>
        {
            Sprays.Describe(Spray.Coins, it);
            it.Bursts = [new(0, 16)];
            it.Speed = new(5, 9);
            it.RemoveWhenDone = true;
        });
        return root;
    }
}

/*
 * Describes interface pictures as data: an Icon joins a function that builds a mesh with the view
 * it is seen from. Fixed pictures sit in a dictionary read through Of and Names, while Weapon,
 * Ore, Diamond, Stat, Hand and the broken weapons make an Icon on request from their arguments. No
 * mesh is built here when an Icon is made; that waits until its Shape is called, and calling it
 * again runs the builder again. The view numbers are tuned by hand to the models, so a model that
 * changes size or place needs its Icon changed too.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// A model as a picture of the interface: from where it is seen (angles in radians), which point
/// lies in the middle and half of the height that shows. A greater detail is for pictures that are
/// shown large.
/// </summary>
public sealed record Icon(
    Func<MeshBuilder> Shape,
    float HalfHeight,
    Vector3 Centre = default,
    float Yaw = .35f,
    float Pitch = .18f,
    float Crease = 48,
    int Detail = 1
);

/// <summary>The pictures of the interface by name.</summary>
public static class IconLibrary
{
    /// <summary>
    /// Half height for models that fill about one unit to either side of the origin; it shows 1.9
    /// units from top to bottom.
    /// </summary>
    const float Small = .95f;
    /// <summary>
    /// Radians about z, near -45 degrees: a weapon that stands upright ends with its tip to the
    /// upper right.
    /// </summary>
    const float Leaning = -.78f;

    /// <summary>
    /// Filled once, when the class is first used. The index form of the initialiser lets a repeated
    /// name silently replace the earlier entry instead of throwing. The chest is built with 0, so
    /// it is shut and holds no treasure.
    /// </summary>
    static readonly IReadOnlyDictionary<string, Icon> icons = new Dictionary<string, Icon>
    {
        ["coin"] = new(Props.Coin, .36f, Pitch: .1f),
        ["axe coin"] = new(Props.AxeCoin, .36f, Pitch: .1f),
        ["coin heap"] = HeapOf(Props.Coin),
        ["axe coin heap"] = HeapOf(Props.AxeCoin),
        ["star"] = new(SignModels.Star, .86f, Yaw: 0, Pitch: .12f, Detail: 2),
        ["heart"] = new(SignModels.Heart, Small),
        ["lock"] = new(SignModels.Lock, Small, new(0, .05f, 0)),
        ["speaker"] = new(SignModels.Speaker, Small, new(.02f, 0, 0)),
        ["note"] = new(SignModels.Note, Small),
        ["phone"] = new(SignModels.Phone, Small),
        ["flame"] = new(SignModels.Flame, Small, new(0, .08f, 0)),
        ["cannon"] = new(ThingModels.Cannon, Small),
        ["forge"] = new(ThingModels.Forge, 1, new(0, -.06f, 0), .3f, .5f),
        ["trophy"] = new(ThingModels.Trophy, Small),
        ["clock"] = new(ThingModels.Clock, Small),
        ["scroll"] = new(ThingModels.Scroll, Small),
        ["shirt"] = new(ThingModels.Shirt, Small),
        ["ticket"] = new(ThingModels.Ticket, Small),
        ["magnet"] = new(SignModels.Magnet, .82f, new(0, .05f, 0), .4f, .2f),
        ["breath"] = new(SkillSigns.Breath, .8f, Yaw: 0, Pitch: 0),
        ["fire"] = new(SkillSigns.Fire, .68f, new(0, .52f, 0), 0, .1f),
        ["ice"] = new(SkillSigns.Ice, .72f, new(0, .42f, 0), .3f, .2f, Crease: 20),
        ["whirl"] = new(SkillSigns.Whirl, 1.22f, new(0, .1f, 0), .3f, .32f),
        ["meteor"] = new(SkillSigns.Meteor, .86f, new(.07f, .53f, 0), 0, .1f),
        ["gift"] = new(() => Props.Gift(), .92f, new(0, .6f, 0), .6f, .35f),
        ["finger"] = new(PointingHand.Make, 1.42f, Yaw: 0, Pitch: 0, Detail: 2),
        ["chest"] = new(() => GiftChest.Make(0), .98f, new(0, .5f, 0), .42f, .38f, Detail: 2),
        ["helper"] = new(OfferModels.Cannon, 1.34f, new(0, .84f, 0), 0, .32f, Detail: 2),
        ["shots"] = new(OfferModels.Ammunition, 1.02f, new(0, .76f, 0), .3f, .3f, Detail: 2),
        ["crown"] = new(OfferModels.Crown, 1.08f, new(0, .3f, 0), .2f, .34f, Detail: 2),
        ["no ads"] = new(OfferModels.NoAds, 1, default, -.3f, .12f, Detail: 2),
        ["fire sword"] = new(OfferModels.FireSword, 1.75f, default, 0, 0, Detail: 2),
        ["ice sword"] = new(OfferModels.IceSword, 1.75f, default, 0, 0, Detail: 2),
        ["sword"] = Sword(() => Swords.Whole(SwordColours.Blue, Leaning), 1.75f),
        ["axe"] = new(Axe, 1.7f, Yaw: 0, Pitch: 0),
        ["gun"] = new(Gun, 1.62f, new(.24f, -.16f, 0), .25f, .1f, Detail: 2),
        ["two swords"] = Sword(() => Swords.Crossed(SwordColours.Blue, SwordColours.Violet), 1.8f),
        ["broken sword"] = BrokenSword(SwordLevels.All(14), element: null),
        ["spiked sword"] = Sword(
            () => Swords.Spiked(SwordColours.Blue, 0x7FE9FF, -.72f),
            1.95f
        ) with
        {
            Detail = 3,
        },
    };

    /// <summary>
    /// Takes the coin as a function, not a mesh, so that AtDetail can build it at the lower detail
    /// of .75 when the picture is made.
    /// </summary>
    static Icon HeapOf(Func<MeshBuilder> coin) =>
        new(
            // Each of its many coins is small.
            () => ThingModels.CoinHeap(Meshes.AtDetail(.75f, coin)),
            1.22f,
            new(0, .36f, 0),
            0,
            .42f,
            Detail: 2
        );

    /// <summary>
    /// Same middle of 1.15 and half height of 1.7 as the axe in Weapon, so both pictures frame an
    /// axe alike.
    /// </summary>
    static MeshBuilder Axe() => Lean(AxeModel.Make(SwordLevels.All(14)), 1.15f);

    /// <summary>Leans as the other weapons do, about the middle of its length.</summary>
    static MeshBuilder Lean(MeshBuilder weapon, float middle) =>
        new MeshBuilder().Append(
            weapon,
            Matrix4x4.CreateTranslation(0, -middle, 0) * Matrix4x4.CreateRotationZ(Leaning)
        );

    /// <summary>The weapon as it is held: each part of its own level.</summary>
    public static Icon Weapon(SwordLevels levels, bool isAxe)
    {
        // Half the tip's height less .2 is the midpoint between the tip and a point .4 below the
        // origin. A tip at 3 would give a middle of 1.3 and a half height of 1.65, so longer
        // swords get a wider view.
        float middle = SwordModel.TipOf(levels.Length) / 2 - .2f;
        return isAxe
            ? new(() => Lean(AxeModel.Make(levels), 1.15f), 1.7f, Yaw: 0, Pitch: 0)
            : Sword(() => Lean(SwordModel.Make(levels), middle), middle + .35f);
    }

    /// <summary>
    /// The element is handed on to the model as it is; the fixed picture in the dictionary passes
    /// null.
    /// </summary>
    public static Icon BrokenSword(SwordLevels levels, MetalAge? element) =>
        Broken(() => BrokenWeapon.Sword(levels, element));

    public static Icon BrokenAxe(SwordLevels levels) => Broken(() => BrokenWeapon.Axe(levels));

    /// <summary>
    /// Shared by sword and axe so that both broken weapons appear at one scale, straight from the
    /// front.
    /// </summary>
    static Icon Broken(Func<MeshBuilder> shape) => new(shape, 1.02f, Yaw: 0, Pitch: 0, Detail: 3);

    /// <summary>
    /// Moved left by .35 before it turns, so it tips up by .3 radians about a point along its
    /// length and not about its own origin.
    /// </summary>
    static MeshBuilder Gun() =>
        new MeshBuilder().Append(
            GunModel.Make(SwordLevels.All(24)),
            Matrix4x4.CreateTranslation(-.35f, 0, 0) * Matrix4x4.CreateRotationZ(.3f)
        );

    public static IEnumerable<string> Names => icons.Keys;

    /// <summary>
    /// Throws KeyNotFoundException for an unknown name; Names lists the valid ones.
    /// </summary>
    public static Icon Of(string name) => icons[name];

    static Icon Sword(Func<MeshBuilder> shape, float halfHeight) =>
        new(shape, halfHeight, Yaw: 0, Pitch: 0);

    public static Icon Ore(int level)
    {
        // The first arm that fits wins, so Super is tested before the range from 27 up. The other
        // two cases both show .14 below the ground: .48 - .62 for tall stones and .42 - .56 for
        // the rest.
        var (halfHeight, middle) = level switch
        {
            // It floats higher and reaches further.
            OreModel.Super => (.8f, .56f),
            // Tall stones.
            9 or >= 27 => (.62f, .48f),
            _ => (.56f, .42f),
        };
        return new(() => OreModel.Make(level), halfHeight, new(0, middle, 0), .3f, .3f, Crease: 20);
    }

    public static Icon Diamond(int index) =>
        new(() => Diamonds.Make(index), .62f, Yaw: .3f, Pitch: .25f, Crease: 10);

    public static Icon Stat(SwordStat stat) =>
        new(() => stat.Emblem(), .62f, Yaw: .25f, Pitch: .1f);

    /// <summary>
    /// The centre is moved forward and a little down, since the view turns about that point and not
    /// about the model's origin.
    /// </summary>
    public static Icon Hand(HandCostume costume) =>
        new(() => HandCostumes.Fist(costume), .86f, new(0, -.14f, .27f), .8f, .25f, Detail: 2);
}

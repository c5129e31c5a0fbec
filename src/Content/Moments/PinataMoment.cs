/*
 * Builds the moment of the paper donkey, which Whole offers under its name together with Build.
 * Build hangs a target of its own kind on a crook, gives it a deeper collider and lets its mesh
 * root swing with each hit. The thrower on the target gets two lists: coins, made by PutCoin with
 * a visible copy on the donkey, and landings along the road, taken from the trail. PaysWithLevel
 * on the root raises the worth of what lies below it.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Content.Targets;
using Ashbrand.Content.Targets.Cuts;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Moments;

/// <summary>
/// A paper donkey on a hook: each blow throws some of its coins ahead, where they lie as a trail along the
/// road.
/// </summary>
static class PinataMoment
{
    static readonly ModelFolder models = new("Pinata");

    const float Lane = -.2f;
    const float Place = 5.5f;

    /// <summary>Of a coin, before it grows with the level as all rewards do.</summary>
    const int Worth = 3;

    /// <summary>
    /// X runs across the road and Y along it, both from the root. The length sets how many coins
    /// are thrown, so a further point also needs a further entry in PinataModel.CoinPlaces.
    /// </summary>
    static readonly Vector2[] trail =
    [
        new(.2f, 9.8f),
        new(.5f, 11.1f),
        new(.9f, 12.4f),
        new(1.3f, 13.7f),
        new(1.6f, 15),
        new(1.7f, 16.3f),
    ];

    public static readonly Moment Whole = new(
        "pinata",
        Build,
        [
            new(-.95f, 9.4f),
            new(-.75f, 10.7f),
            new(-.4f, 12),
            new(0, 13.3f),
            new(.35f, 14.6f),
            new(.5f, 15.9f),
            new(.6f, 17.2f),
            new(1.7f, 17.8f),
        ]
    );

    public const CutStyle Cut = CutStyle.Cross;

    public static readonly Prop Donkey = new(
        "pinata",
        PinataModel.Donkey,
        new(0xFFE3B8, (.04f, 0xFFFFFF), (.04f, 0xD9A566)) { IsEverywhere = true }
    );

    /// <summary>
    /// Has to stay below Donkey: static fields are set in the order of the text, and this one reads
    /// Donkey.Name.
    /// </summary>
    static readonly TargetKind kind = new(
        Donkey.Name,
        TargetClass.Soft,
        FromLevel: 1,
        Health: 100,
        HealthCap: 100,
        Strength: 0,
        StrengthCap: 0,
        Reward: 4,
        Cut,
        Spray.Confetti,
        [.. PinataModel.Colours.Select(it => Colour.Of(it))],
        SfxTypes.SfxMediumHit,
        SfxTypes.SfxCrush,
        Quest: 0,
        Hidden: [],
        Traits: []
    );

    static Entity Build()
    {
        models.Add("Crook", PinataModel.Crook);
        var root = Entity.New("Pinata");
        root.Add<ChunkTarget>();
        // Multiplies the coins' value: with a growth level of 4 it is 1 + 4 = 5 times, so a coin
        // worth 3 pays 15.
        root.Add<PaysWithLevel>();
        var at = new Vector3(Lane, 0, Place);
        root.Show("Crook", models["Crook"], at).GroundShade = 1;
        var place = TargetBuilder.Build(kind, Donkey);
        place.SetParent(root);
        place.LocalPosition = at;
        // Sooner than it is reached, so that there is time for more than one blow.
        place.Get<Collider>()!.Shape = new Box { Size = new Vector3(2.2f, 2.4f, 3) };
        var target = place.Get<SliceTargetDefault>()!;
        GivesWayAfterBlow.Build(target);
        var model = target.meshRoot!;
        // Puts the pivot at the hook, so that the swing turns the donkey about it and not about
        // its feet.
        model.LocalPosition = Vector3.UnitY * PinataModel.HookHeight;
        model.Add<SwingsWhenHit>(it => it.sliceTarget = target);
        place.Add<SliceTargetThrowCollectable>(it =>
        {
            (it.sliceTarget, it.collectableCount) = (target, trail.Length);
            it.jumpPower = 2.2f;
            // One more than it throws.
            for (int i = 0; i <= trail.Length; i++)
                it.collectablePointList.Add(PutCoin(place, model, i));
            foreach (var landing in trail)
            {
                // Under the root, so that a landing neither moves nor goes with the target.
                var spot = Entity.New("Landing", root);
                spot.LocalPosition = new Vector3(landing.X, 0, landing.Y);
                it.throwPointList.Add(spot);
            }
        });
        return root;
    }

    /// <summary>Seen on its back until it flies.</summary>
    static ThrowCollectablePoint PutCoin(Entity target, Entity model, int index)
    {
        var coin = Catalog.Load<Entity>(Pickups.Coin)!.Copy(target);
        coin.LocalPosition = Vector3.UnitY;
        var pickup = coin.Get<CollectableBase>()!;
        pickup.value = Worth;
        // With six landings this is index 6, the spare coin: it gets no visible copy, and
        // CoinPlaces is read only for 0 to 5.
        if (index >= trail.Length)
            return new() { collectable = pickup };
        var place = PinataModel.CoinPlaces[index].InGame();
        var seen = model.Show("Coin", Catalog.Load<Mesh>("Models/Coin")!, place);
        // Turns each coin differently: index 0 by -60 and -40 degrees, index 5 by 190 and 85.
        seen.Entity.LocalAngles = new Vector3(0, index * 50 - 60, index * 25 - 40);
        return new() { collectable = pickup, fakeObj = seen.Entity };
    }
}

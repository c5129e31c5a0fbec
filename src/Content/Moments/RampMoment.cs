/*
 * Builds the ramp moment: the machine, the pieces it raises, the coins, the chest, the landing
 * blow and the triggers that lead the runner. Build registers the models first, then fills the
 * lists of the machine's component, which tie the parts together; AddPieces must run before
 * whatever takes the last entry of rampList as the deck. At the foot two triggers share the road,
 * one for riding up and one for running past. Jumps from the edges are answered over the bus by
 * LandsHard and KeepsOnRamp, both on the root. HeightAt gives coins and jumps the same path.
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
/// A machine that raises a ramp with each blow. Whoever rides up finds coins, and a chest on top of a whole
/// one, and lands in the midst of the crowd; whoever runs past sees it fall apart.
/// </summary>
static class RampMoment
{
    static readonly ModelFolder models = new("Ramp");

    const float Lane = .85f;

    /// <summary>Where the slope begins.</summary>
    const float Foot = 6.2f;
    /// <summary>
    /// The lengths build on each other: the slope ends where the deck begins, and the deck ends at
    /// Edge. Other counts or lengths of pieces in RampModels move coins, triggers and landing
    /// along.
    /// </summary>
    const float SlopeLength = RampModels.SlopeCount * RampModels.PieceLength;
    const float Deck = Foot + SlopeLength;
    const float Edge = Deck + RampModels.DeckLength;

    /// <summary>Metres a second on the slope.</summary>
    const float Pace = 6;

    /// <summary>Downwards, in metres a second squared.</summary>
    const float Fall = 12;

    /// <summary>Metres after the edge where a jump from the top comes down.</summary>
    const float Flight = 3.8f;

    /// <summary>Whoever is farther left runs past the ramp.</summary>
    const float Border = -1;

    /// <summary>Of a hand on the road.</summary>
    const float OutOfReach = 1.75f;
    const int CoinValue = 1;

    public static readonly Moment Whole = new(
        "ramp",
        Build,
        [
            new(-2.1f, 18.2f),
            new(-.9f, 18.6f),
            new(.3f, 19),
            new(1.9f, 18.4f),
            new(-1.6f, 20),
            new(-.4f, 20.4f),
            new(.9f, 20.4f),
            new(2.1f, 20.1f),
        ]
    );

    static Entity Build()
    {
        RampMachine.Register();
        for (int i = 0; i < RampModels.SlopeCount; i++)
        {
            // A for loop has one variable for all its rounds. Without this copy, a function called
            // after the loop would ask for the slope numbered SlopeCount, which is one too many.
            int index = i;
            models.Add($"Slope {i}", () => RampModels.Slope(index));
        }
        models.Add("Deck", RampModels.Deck);
        models.Add("Marks", RampModels.Marks);
        var root = Entity.New("Ramp");
        root.Add<ChunkTarget>();
        var machine = RampMachine.Build(root, new Vector3(-1.55f, 0, 3.3f));
        AddPieces(root, machine);
        var marks = root.Show("Marks", models["Marks"], new Vector3(Lane, 0, Foot));
        marks.CastsShadow = false;
        // Added to the list that RampMachine began with its waiting dial; a new list here would
        // drop that dial.
        machine.firstShotCloseObjectList.Add(marks.Entity);
        var coins = AddCoins(root);
        AddWays(root, machine, coins);
        AddChest(machine.rampList[^1]);
        AddFlight(machine.rampList[^1]);
        AddLanding(root);
        // With the lane at .85 the hand is kept between .05 and 1.65 metres from the middle of the
        // road.
        root.Add<KeepsOnRamp>(it => (it.Left, it.Right) = (Lane - .8f, Lane + .8f));
        return root;
    }

    static void AddPieces(Entity root, SliceTargetRampComponent machine)
    {
        // Goes one past the slopes, and that last round makes the deck. The order from foot to
        // deck is a rule: others find the deck as the last entry of rampList.
        for (int i = 0; i <= RampModels.SlopeCount; i++)
        {
            float along = Foot + i * RampModels.PieceLength;
            string name = i < RampModels.SlopeCount ? $"Slope {i}" : "Deck";
            var piece = root.Show(name, models[name], new Vector3(Lane, 0, along)).Entity;
            piece.Layer = TargetLayers.Sinking;
            // The index also gives the height: piece 2 starts two rises up and climbs a third,
            // while the deck starts at SlopeCount rises and is flat.
            AddGround(piece, i);
            AddDust(piece);
            machine.rampList.Add(piece);
        }
    }

    /// <summary>For the shades of who rides up, and of what lies there.</summary>
    static void AddGround(Entity piece, int index) =>
        piece.Add<Ground>(it =>
        {
            (it.HalfWidth, it.Height) = (RampModels.Width / 2, index * RampModels.PieceRise);
            (it.Length, it.Slope) =
                index < RampModels.SlopeCount
                    ? (RampModels.PieceLength, RampModels.PieceRise / RampModels.PieceLength)
                    : (RampModels.DeckLength, 0);
        });

    /// <summary>Around its feet, as it comes out of the road.</summary>
    static void AddDust(Entity piece) =>
        Entity
            .New("Dust", piece)
            .Add<Particles>(it =>
            {
                (it.Delay, it.Seconds, it.Rate) = (.15f, .25f, 70);
                it.Shape = BirthShape.Box;
                it.Extent = new Vector3(RampModels.Width / 2 + .2f, .1f, .4f);
                it.Speed = new(.4f, 2);
                it.Drag = 2;
                it.Gravity = -.4f;
                it.Life = new(.35f, .7f);
                it.Size = new(.3f, .6f);
                it.Sprite = Sprite.Smoke;
                it.StartColour = Colour.Of(0xF3EDFF, .8f);
                it.Sizes = Curve.Of((0, .5f), (1, 1.5f));
            });

    /// <summary>Of who takes the whole way, down to the road again.</summary>
    static float HeightAt(float along)
    {
        // Falls with the square of the way, as a thrown body does: halfway through the flight .5 *
        // .5 = .25 of the height is lost. The clamp keeps it at 0 before the edge and at 1 after
        // the landing.
        float fallen = MathF.Pow(Math.Clamp((along - Edge) / Flight, 0, 1), 2);
        // As a share of Top: 0 at the foot, .5 in the middle of the slope, 1 on the deck, .75
        // halfway through the flight and 0 where it ends.
        return RampModels.Top * (Math.Clamp((along - Foot) / SlopeLength, 0, 1) - fallen);
    }

    // ---- what lies there ----

    /// <summary>Above the slope, and out of reach until it is there.</summary>
    static Entity AddCoins(Entity root)
    {
        var coins = Entity.New("Coins", root);
        for (int i = 0; i < RampModels.SlopeCount; i++)
        {
            float along = Foot + (i + .5f) * RampModels.PieceLength;
            // Over the middle of each piece. Where the slope is .5 high, .5 + .9 = 1.4 is too low
            // and becomes 1.75; where it is 1 high, the coin hangs at 1.9.
            AddCoin(coins, new(Lane, MathF.Max(HeightAt(along) + .9f, OutOfReach), along));
        }
        // On the root and not on the coins' own entity, so that it also reaches the coins of the
        // flight, which are under the deck.
        root.Add<PaysWithLevel>();
        return coins;
    }

    /// <summary>They show the way from the edge of the deck to the road.</summary>
    static void AddFlight(Entity deck)
    {
        const int Coins = 4;
        for (int i = 0; i < Coins; i++)
        {
            float along = Edge + Flight * (i + .5f) / Coins;
            // The deck already stands in the lane and at Deck, so X is 0 and Deck is taken off.
            // The four coins hang .475, 1.425, 2.375 and 3.325 metres after the edge, .3 above the
            // path.
            AddCoin(deck, new(0, HeightAt(along) + .3f, along - Deck));
        }
    }

    static void AddCoin(Entity under, Vector3 place)
    {
        var coin = Catalog.Load<Entity>(Pickups.Coin)!.Copy(under);
        coin.Name = "Coin";
        coin.LocalPosition = place;
        coin.LocalScale = new Vector3(1.3f);
        coin.Get<CollectableBase>()!.value = CoinValue;
    }

    static void AddChest(Entity deck)
    {
        var chest = Catalog.Load<Entity>("Targets/chest")!.Copy(deck);
        chest.Name = "Chest";
        chest.LocalPosition = new Vector3(0, RampModels.Top, 2);
    }

    static void AddLanding(Entity root)
    {
        var place = Entity.New("Landing", root);
        // Only where it waits: LandsHard moves it to the hand before each blow.
        place.LocalPosition = new Vector3(Lane, 0, Edge + Flight);
        var body = place.Add<Body>(it => it.Held = true);
        // Off from the start, so that nothing is struck before LandsHard arms and detonates the
        // bomb. Its reach is set there too: a jump from 1.5 metres gives 1.2 + 1.7 * 1.5 = 3.75.
        var reached = place.Add<Collider>(it =>
            (it.Shape, it.IsSensor, it.On) = (new Ball(), true, false)
        );
        var dust = AddWave(place);
        var blow = place.Add<TNTBomb>(it =>
        {
            (it.rb, it.sphereCollider, it.impactParticle) = (body, reached, dust);
            it.explodeSfx = SfxData.Of("Sounds/SFX_RampLanding", HapticPreset.HeavyImpact);
        });
        place.Add<Slicer>(it => (it.isTNT, it.tntBomb) = (true, blow));
        var landing = root.Add<LandsHard>(it => (it.Blow, it.Damage) = (blow, 300));
        // Multiplies the damage in place, which is right only because OnGrown is raised once.
        // Level 10 gives 1.5 times, so 450; from level 110 on it stays at 6.5 times, so 1950.
        root.Add<GrowsWithLevel>(it => it.OnGrown.Wire(times => landing.Damage *= times));
    }

    /// <summary>Dust that runs out over the road, with stars above it.</summary>
    static Particles AddWave(Entity place)
    {
        var stars = Entity.New("Stars", place);
        stars.Add<Particles>(it =>
        {
            // Has to come first: the burst and the speed below replace what it may have set.
            Sprays.Describe(Spray.Stars, it);
            it.Bursts = [new(0, 36)];
            it.Speed = new(5, 13);
        });
        return place.Add<Particles>(it =>
        {
            // Waits for the bomb, which gets it as its impact particle.
            it.PlaysAtStart = false;
            it.Seconds = 0;
            it.Bursts = [new(0, 60)];
            it.Shape = BirthShape.Ring;
            it.Extent = new Vector3(.8f);
            it.Outwards = 1;
            it.Speed = new(9, 15);
            it.Drag = 4;
            it.Gravity = -.5f;
            it.Life = new(.45f, .8f);
            it.Size = new(.6f, 1.1f);
            it.Sprite = Sprite.Smoke;
            it.StartColour = Colour.Of(0xFFF4E0, .85f);
            it.Sizes = Curve.Of((0, .4f), (1, 1.6f));
        });
    }

    // ---- ways ----

    static void AddWays(Entity root, SliceTargetRampComponent machine, Entity coins)
    {
        var up = AddTrigger<RampEnter>(root, Foot);
        // Splits the road between the two triggers at the same place: a hand at -1 or to the right
        // of it rides up, one at -1.2 runs past. WaitsForHand counts Left in and Right out, so
        // that never both are on.
        up.Get<WaitsForHand>()!.Left = Border;
        (up.targetYPos, up.targetZPos) = (RampModels.Top, SlopeLength);
        (up.duration, up.moveDelay) = (SlopeLength / Pace, 0);
        var past = AddTrigger<RampFailChoice>(root, Foot);
        past.Get<WaitsForHand>()!.Right = Border;
        (up.otherChoice, past.otherChoice) = (past.Entity, up.Entity);
        (past.rampRoadList, past.upParent) = (machine.rampList, coins);
        machine.choiceTriggerList = [up.Entity, past.Entity];
        // One edge at the end of each slope piece and one at the end of the deck, so that entry i
        // of jumpDownTriggerList belongs to piece i of rampList. Keep both in the same order.
        for (int i = 0; i < RampModels.SlopeCount; i++)
            AddEdge(Foot + (i + 1) * RampModels.PieceLength);
        AddEdge(Edge);
        past.rampDownTriggerList.Add(AddExit(machine.rampList[^1]).Entity);

        void AddEdge(float along)
        {
            float height = HeightAt(along);
            // The duration is that of a free fall from this height: 1.5 metres give the root of 2
            // * 1.5 / 12, half a second. LandsHard waits that long before its blow.
            var edge = AddTrigger<RampJumpDown>(root, along);
            (edge.height, edge.duration) = (height, MathF.Sqrt(2 * height / Fall));
            edge.moveToUpObjectList = [coins];
            machine.jumpDownTriggerList.Add(edge);
            past.rampDownTriggerList.Add(edge.Entity);
        }
    }

    /// <summary>From the slope to the raised road.</summary>
    static RampExit AddExit(Entity deck)
    {
        const float Way = .6f;
        // At the start of the deck and under it, so its place is counted from there. The .6 metres
        // take .1 seconds at the pace of the slope.
        var exit = AddTrigger<RampExit>(deck, 0);
        (exit.targetYPos, exit.targetZPos, exit.duration) = (RampModels.Top, Way, Way / Pace);
        exit.enableSpeedFx = true;
        // Marks the spot on the road where the flight ends; Deck is taken off because the ring
        // hangs under the deck.
        var ring = deck.Shine(
            LightKind.Pool,
            new Vector3(0, .05f, Edge + Flight - Deck),
            new Vector2(2.6f),
            0xFFD24A,
            0xFFB02E,
            .8f
        );
        ring.Detail = .8f;
        exit.levelObjectList = [ring.Entity];
        return exit;
    }

    /// <summary>Over the whole road, and as long as any blade.</summary>
    static T AddTrigger<T>(Entity under, float along)
        where T : RampTrigger, new()
    {
        var entity = Entity.New(typeof(T).Name, under);
        entity.LocalPosition = Vector3.UnitZ * along;
        var all = entity.AddSensor(new Vector3(9, 9, 4));
        // Moves the box forward by half its length, so that it begins at the trigger's place and
        // ends 4 metres after it.
        all.Centre.Z = 2;
        // WaitsForHand switches it on when the hand has come this far. Were it on from the start,
        // a long blade could set it off early.
        all.On = false;
        entity.Add<WaitsForHand>(it => it.Place = all);
        return entity.Add<T>(it => it.mCollider = all);
    }
}

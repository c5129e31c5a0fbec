using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>
/// What stands on the stretches of a level, letter by letter: metres into the stretch, then metres across
/// the road. Each stretch is mirrored against the one before it.
/// </summary>
sealed class GunStretches(GunLevelPlan plan, GunLevelDraft draft)
{
    const float Length = 25;

    /// <summary>Empty road before the first stretch and after the last.</summary>
    const float Margin = 8;

    const float CoinShare = .6f;
    const int BossReward = 15;

    // Bullets that arm a power gate; on the repeating levels the game asks for three times as many.
    const int ArmingHits = 8;
    const int ArmingHitsLater = 3;

    // Bullets that turn a red gate: as many as somebody has to spare who aims at it from afar, or in a slalom. The
    // gun gets faster on its way, so later gates take one more every so many metres.
    const int TurningHits = 7;
    const int TurningHitsInSlalom = 6;
    const float MetresForAnotherHit = 80;

    /// <summary>With more beside it nobody would stay at a red gate.</summary>
    const int MostBesideRed = 14;

    /// <summary>Where the ramp's road runs, above the other.</summary>
    const float RaisedFloor = 1.6f;

    int side = plan.Number % 2 == 0 ? 1 : -1;
    float start = Margin;
    int rows;
    int gaps;
    int looks = plan.Number;

    /// <summary>Height of the road that is being drawn.</summary>
    float floor;

    /// <summary>The ramp's road is a half-pipe.</summary>
    bool isPipe;

    /// <summary>What leans to the middle stands farther from it, and leaves the same way.</summary>
    float Aside => isPipe ? 1.8f : 1.4f;

    public float RoadLength { get; } = 2 * Margin + plan.Stretches.Length * Length;

    public void Draw()
    {
        foreach (char letter in plan.Stretches)
        {
            Draw(letter);
            side = -side;
            start += Length;
        }
    }

    void Draw(char letter)
    {
        switch (letter)
        {
            case 'P':
                Crate(4, -1.4f);
                Crate(8, 1.4f);
                Coins(11, -1.6f, 1.6f);
                // A blue one first, then in turn.
                if (rows % 2 == 0)
                    BlueRow(21);
                else
                    RedRow(21);
                break;
            case 'D':
                Crate(2, 1.4f);
                RedRow(9);
                Crate(13, -1.4f);
                Coins(12, 1.6f, 1.6f);
                BlueRow(21);
                break;
            case 'T':
                Crate(2, -1.8f);
                Crate(6, -.6f);
                Barrel(11, 1.6f);
                Coins(8, -1.7f, -1.1f);
                Crate(16, .4f);
                Barrel(21, -1.6f);
                break;
            case 'H':
                Crate(3, 1.5f);
                Target(GunTargetKind.Statue, 11, -1.2f);
                Barrel(14, 1.6f);
                Target(GunTargetKind.Safe, 21, .2f);
                break;
            case 'O':
                Post(7, -1.2f);
                Coin(6, 1.1f);
                Coin(8, 1.1f);
                Barrel(12, 1.5f);
                Coin(16, -1.2f);
                Post(17, 1.2f);
                Coin(18, -1.2f);
                Crate(22, -1.4f);
                break;
            case 'A':
                Crate(2, -1.4f);
                Row(9, Gate(UpgradeType.Width, plan.Gate + 4), Gate(UpgradeType.Ammo, plan.Gate));
                Crate(14, 1.4f);
                Coins(13, -1.6f, -1.6f);
                BlueRow(21);
                break;
            case 'I':
                Iron();
                break;
            case 'S':
                Slalom();
                break;
            case 'X':
                Gap();
                break;
            case 'L':
                Crate(5, 0);
                LockedRow(21);
                break;
            case 'W':
                Crate(5, 1.5f);
                Barrel(14, 1.5f);
                int hits = plan.Repeats ? ArmingHitsLater : ArmingHits;
                Put(PowerGates.Raising(hits, levels: 1), 20, -GunGates.Aside);
                Put(PowerGates.Lowering(levels: 1), 20, GunGates.Aside);
                break;
            case 'B':
                Boss();
                break;
            case 'R':
                Ramp();
                break;
            case 'U':
                isPipe = true;
                Ramp();
                break;
            case 'V':
                Drop();
                break;
            case 'Z':
                Speed();
                break;
            case 'G':
                WalledGate();
                break;
            case 'K':
                Helper();
                break;
            default:
                throw new FormatException($"Level {plan.Number} has a stretch \"{letter}\".");
        }
    }

    // ---- what stands there ----

    Vector3 At(float along, float across) => new(across * side, floor, start + along);

    void Put(string template, float along, float across) => draft.Put(template, At(along, across));

    void Crate(float along, float across) => Target(GunTargetKind.Crate, along, across);

    void Barrel(float along, float across) => Target(GunTargetKind.Barrel, along, across);

    void Target(GunTargetKind kind, float along, float across) =>
        draft.PutTarget(
            kind.PathOf(looks++),
            At(along, across),
            Numbers.Round(kind.Reward * plan.Unit)
        );

    void Post(float along, float across) => Put(RoadObstacles.Post, along, across);

    void Coin(float along, float across) =>
        Put(RoadPickups.Coin(Numbers.Round(CoinShare * plan.Unit)), along, across);

    /// <summary>Four in a line, which may cross the road.</summary>
    void Coins(float along, float from, float to)
    {
        for (int i = 0; i < 4; i++)
            Coin(along + 2 * i, Mix.Of(from, to, i / 3f));
    }

    /// <summary>Two blocks of iron, and behind each something that is only hit from beside it.</summary>
    void Iron()
    {
        Block(6, 1.2f);
        Barrel(9, 1.2f);
        Coins(8, -1.2f, 1.4f);
        Block(17, -1.2f);
        Target(GunTargetKind.Statue, 20, -1.2f);
        Crate(22, 1.2f);
    }

    void Block(float along, float across) =>
        draft.Put(
            RoadObstacles.Block,
            At(along, across),
            new()
            {
                IsSliceTarget = true,
                HaveOneStun = false,
                HaveDecreasePowerNumberEffect = true,
                HaveObstacle = true,
                HaveHitShake = true,
            }
        );

    // ---- gates ----

    void BlueRow(float along)
    {
        int number = plan.Gate;
        if (IsPowerFirst(rows++))
            Row(along, Gate(UpgradeType.Power, number), Gate(UpgradeType.Rate, number));
        else
            Row(along, Gate(UpgradeType.Rate, number + 1), Gate(UpgradeType.Range, number + 3));
    }

    /// <summary>Harm beside a small gain, until somebody turns it.</summary>
    void RedRow(float along)
    {
        var (red, other) = (UpgradeType.Power, UpgradeType.Rate);
        if (!IsPowerFirst(rows++))
            (red, other) = (other, red);
        Row(along, Red(red, TurningHits), Full(other, Math.Min(plan.Gate / 2 + 4, MostBesideRed)));
    }

    /// <summary>Every two rows power and another track change places.</summary>
    static bool IsPowerFirst(int row) => row % 4 < 2;

    static GunGate Gate(UpgradeType track, int number) => new(track, number);

    /// <summary>Few bullets fill it: the others are free for the red one beside it.</summary>
    static GunGate Full(UpgradeType track, int number) => new(track, number, Room: 4);

    /// <summary>It does harm until so many bullets have turned it, and rises from there as any other.</summary>
    GunGate Red(UpgradeType track, int hits)
    {
        hits += (int)(start / MetresForAnotherHit);
        return new(track, -hits, GunGate.UsualRoom + hits);
    }

    void Row(float along, GunGate here, GunGate there) =>
        draft.Put(side > 0 ? GunGates.Row(here, there) : GunGates.Row(there, here), At(along, 0));

    /// <summary>Much behind a lock, or little beside it.</summary>
    void LockedRow(float along)
    {
        var kind = plan.Number % 2 == 0 ? GateLock.Chains : GateLock.Ivy;
        Row(
            along,
            new(UpgradeType.Power, 2 * plan.Gate + 4, Lock: kind),
            new(UpgradeType.Power, 1)
        );
    }

    /// <summary>
    /// Three rows close together, and the way through lies on the other side each time, or straight ahead for who
    /// turns the red ones.
    /// </summary>
    void Slalom()
    {
        for (int i = 0; i < 3; i++)
        {
            float along = 6 + 8 * i;
            var track = i == 1 ? UpgradeType.Power : UpgradeType.Rate;
            var (good, bad) = (
                Full(track, plan.Gate / 4 + 4),
                Red(track, i == 0 ? TurningHits : TurningHitsInSlalom)
            );
            Coin(along - 2, i == 1 ? -1.2f : 1.2f);
            Row(along, i == 1 ? good : bad, i == 1 ? bad : good);
        }
    }

    // ---- holes ----

    void Gap()
    {
        const float From = 15;
        // The first ones leave more room.
        float width = plan.Number switch
        {
            < 7 => 3,
            < 10 => 2.4f,
            < 51 => 2,
            _ => 1.8f,
        };
        float lane = gaps++ % 3 == 2 ? 0 : -2 * side;
        // Baits stand on the closed side, one of them behind the hole.
        Crate(3, 1.9f);
        Crate(8, 1.6f);
        for (int i = 0; i < 4; i++)
            draft.Put(
                RoadPickups.Coin(Numbers.Round(CoinShare * plan.Unit)),
                new Vector3(lane, 0, start + 13 + 2 * i)
            );
        Barrel(23, 1.8f);
        draft.BreakRoad(start + From, lane, width);
    }

    void Boss() =>
        draft.Put(
            GunBoss.Of(plan.Number),
            At(21, 0),
            new()
            {
                IsSliceTarget = true,
                RewardValue = BossReward * plan.Unit,
                HaveOneStun = false,
            }
        );

    // ---- ramps ----

    /// <summary>Over a void onto a higher road, with coins on the way through the air.</summary>
    void Ramp()
    {
        const float JumpFrom = 3;
        Crate(1, 1.6f);
        Put(Ramps.Up(RaisedFloor, isPipe), JumpFrom, 0);
        for (int i = 0; i < 3; i++)
        {
            float way = 2.2f + 2 * i;
            var place = At(JumpFrom + way, -.6f) with { Y = Ramps.HeightAfter(way, RaisedFloor) };
            draft.Put(RoadPickups.Coin(Numbers.Round(CoinShare * plan.Unit)), place);
        }
        draft.LeaveOutRoad(start + 5, start + 10);
        draft.RaiseRoad(start + 10, start + Length, RaisedFloor, isPipe);
        floor = RaisedFloor;
        Barrel(17, -Aside);
        Crate(21, Aside);
        // Up its side.
        if (isPipe)
            Coins(12.5f, 1, 2.4f);
    }

    /// <summary>The way back to the lower road.</summary>
    void Drop()
    {
        const float DropFrom = 9;
        draft.RaiseRoad(start, start + 10, RaisedFloor, isPipe);
        // Up its other side.
        if (isPipe)
            Coins(0, .8f, 2.4f);
        Crate(4, -Aside);
        Crate(7, Aside - .2f);
        Put(Ramps.Down(RaisedFloor, isPipe), DropFrom, 0);
        (floor, isPipe) = (0, false);
        draft.LeaveOutRoad(start + 10, start + 15);
        Barrel(21, 1.4f);
        Crate(23, -1.4f);
    }

    // ---- other things on the way ----

    /// <summary>Fast past coins and over a hump, or slowly past something worth the time.</summary>
    void Speed()
    {
        Put(SpeedSurfaces.Pad, 3, -1.4f);
        for (int i = 0; i < 4; i++)
            Coin(7 + 2.5f * i, -1.4f);
        Put(SpeedSurfaces.Honey, 8, 1.5f);
        Put(SpeedSurfaces.Hump, 18.5f, -1.4f);
        Target(GunTargetKind.Statue, 17, 1.5f);
        Crate(21, -1.4f);
    }

    /// <summary>Who shoots the wall down in time gets a second gun.</summary>
    void WalledGate()
    {
        Crate(3, -1.4f);
        Put(SecondGunGate.Path, 17, 1.45f);
        Coin(14, -1.4f);
        Coin(16, -1.4f);
        Barrel(22, -1.4f);
    }

    /// <summary>A small gun to take along, and bags that bullets make fuller.</summary>
    void Helper()
    {
        Put(RoadPickups.Bag(plan.Unit), 7, -1.3f);
        Crate(5, 1.4f);
        Put(HelperPickup.Path, 14, 1.3f);
        Put(RoadPickups.Bag(plan.Unit), 19, -1.3f);
        Crate(22, 1.4f);
    }
}

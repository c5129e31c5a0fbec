/*
 * Plays the gun run by feeding one finger, with the delays and errors of a `GunDriver`. Each call
 * of `Frame` moves the game on; now and then `Steer` lets `Choose` rate places across the road.
 * `Look` first refreshes the lists of things, from which `Holes`, `Shots`, `Gates` and `Gifts` add
 * up a promise in points. The best place becomes the plan, and after a delay the aim that the
 * thumb follows. The seed fixes his own chance, so errors and moods repeat only if the calls do.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Tools;

/// <summary>
/// How somebody steers. Seconds, metres a second, metres. `Notice` is how long before a hole he begins to
/// think of it, `Spread` how much that varies. Who `Aims` shoots at red gates until they turn.
/// </summary>
public sealed record GunDriver(
    string Name,
    float Delay,
    float Think,
    float Speed,
    float Wobble,
    float Notice,
    float Spread,
    float Misjudges,
    bool Aims = false
)
{
    /// <summary>
    /// With a speed of 0 `Frame` never steers; he only taps until the run begins.
    /// </summary>
    public static readonly GunDriver Idle = new("idle", 0, 1, 0, 0, 0, 0, 0);
    public static readonly GunDriver Clumsy = new("clumsy", .4f, .4f, 5, .3f, 1.9f, .6f, 2.5f);
    public static readonly GunDriver Normal = new("normal", .3f, .3f, 7, .18f, 2.1f, .6f, 1.2f);
    public static readonly GunDriver Good = new("good", .22f, .2f, 9, .1f, 2.4f, .5f, .5f, true);
}

/// <summary>
/// Plays the gun run by the finger alone: he looks at the road now and then, and steers to the place that
/// promises most for the next seconds.
/// </summary>
public sealed class GunRoadPlayer(GunDriver driver, int seed)
{
    const float FrameSeconds = 1 / 60f;
    const float Sight = 22;
    const float Edge = 2.4f;
    const float UnitSpeed = 7;

    static readonly Vector2 middle = new(540, 500);

    readonly Random chance = new(seed);
    /// <summary>
    /// Drawn once for each hole and kept, so that he doesn't notice and forget it by turns.
    /// </summary>
    readonly Dictionary<EmptyRoad, float> notices = [];
    readonly List<BaseInteractable> things = [];
    readonly List<SliceTargetBase> targets = [];
    readonly List<UpgradeDoorNew> gates = [];
    readonly List<AdjustablePowerUpgradeDoor> powerGates = [];
    readonly List<DefaultObstacle> posts = [];
    readonly List<DefaultCollectable> coins = [];
    readonly List<WallObstacle> walls = [];
    readonly List<DualHandDoor> secondGuns = [];
    readonly List<HelperCollectable> helpers = [];
    readonly List<EmptyRoad> holes = [];

    Vector2 thumb = middle;
    bool isDown;
    float thinkAt;
    /// <summary>
    /// The greatest value means that no plan waits to be carried out.
    /// </summary>
    float actAt = float.MaxValue;
    float plan;
    float aim;
    float wobble;

    static PlayerManager? Player =>
        PlayerManager.Instance is { } player && player.IsAlive() ? player : null;

    public void Frame()
    {
        bool isWaiting = GameStateHandler.Instance is { CurrentState: GameState.Init };
        // Both calls let frames pass themselves when they return true, so this one feeds no
        // finger.
        if (isWaiting && (ForgePlayer.ClosePanel() || ForgePlayer.MakeWay()))
            return;
        // Down in one frame, up in the next: a row of taps.
        if (isWaiting)
            isDown = !isDown;
        else if (Player is { model: { } ball } player && driver.Speed > 0)
            Steer(ball.Position.X, player);
        Pointer.Feed(0, thumb, isDown);
        Loop.Frame(FrameSeconds);
    }

    void Steer(float x, PlayerManager player)
    {
        isDown = true;
        float now = Clock.Now;
        if (now >= thinkAt)
        {
            thinkAt = now + driver.Think * (.7f + .6f * chance.NextSingle());
            plan = Choose(x, player);
            // A newer thought replaces a waiting plan but doesn't put it off. With a delay of .4,
            // a thought at 0 and another at .3, the second one's plan is taken up at .4; otherwise
            // quick thinking could delay him forever.
            if (actAt == float.MaxValue)
                actAt = now + driver.Delay;
        }
        if (now >= actAt)
            (aim, actAt) = (plan, float.MaxValue);
        // A random drift that is pulled back to zero. Pull 2 and noise 4 balance, so its usual
        // size settles near `Wobble`, whatever the length of a frame, as long as that is short.
        wobble +=
            -wobble * FrameSeconds * 2 + driver.Wobble * MathF.Sqrt(4 * FrameSeconds) * Bell();
        float step = driver.Speed * FrameSeconds;
        // At most one frame's way: a speed of 9 allows .15 metres.
        float way = Math.Clamp(aim + wobble - x, -step, step);
        // Turns metres on the road into the thumb's way on the screen, by the settings' default
        // values.
        thumb.X += way / new HorizontalSwerveSettings().minDistanceToMove;
        // At the edge of the screen it lets go and starts again in the middle.
        if (thumb.X is < 40 or > 1040)
            (thumb, isDown) = (middle, false);
    }

    /// <summary>
    /// A normally distributed number around 0 with deviation 1, by Box and Muller. One minus the
    /// random number is never 0, so the logarithm stays finite.
    /// </summary>
    float Bell() =>
        MathF.Sqrt(-2 * MathF.Log(1 - chance.NextSingle()))
        * MathF.Cos(MathF.Tau * chance.NextSingle());

    // ---- what he sees ----

    void Look()
    {
        // Without a level this stays empty, and so do all lists picked from it.
        things.Clear();
        holes.Clear();
        if (Singleton.Get<Level>()?.Entity is { } level)
        {
            level.AllBelow(things);
            level.AllBelow(holes);
        }
        Pick(targets);
        Pick(gates);
        Pick(powerGates);
        Pick(posts);
        Pick(coins);
        Pick(walls);
        Pick(secondGuns);
        Pick(helpers);
    }

    void Pick<T>(List<T> list)
        where T : BaseInteractable
    {
        list.Clear();
        // Derived types match too, so one thing can land in several lists.
        foreach (var thing in things)
            if (thing is T it)
                list.Add(it);
    }

    float Choose(float x, PlayerManager player)
    {
        // Straight at one column of each wall.
        if (GameStateHandler.Instance is { CurrentState: GameState.Bonus })
            return MathF.Round(Math.Clamp(x / 2, -1, 1)) * 2;
        Look();
        float z = player.CurrentDistance;
        float best = x;
        float most = float.MinValue;
        // Thirteen places, .4 apart. The extra .1 keeps rounding from losing the last one at the
        // edge.
        for (float at = -Edge; at < Edge + .1f; at += .4f)
        {
            // Going far costs a little, and each place is misjudged anew at every thought.
            float promise = -.25f * MathF.Abs(at - x) + driver.Misjudges * Bell() * .5f;
            promise += Holes(at, z) + Shots(at, z, player) + Gates(at, z, player);
            promise += Gifts(at, z, player);
            foreach (var post in posts)
                if (IsAhead(post, z, 1.6f * UnitSpeed, out _) && Off(post, at) < 1.3f)
                    promise -= 9;
            foreach (var coin in coins)
                if (IsAhead(coin, z, .7f * UnitSpeed, out _) && Off(coin, at) < 1)
                    promise += .7f;
            if (promise > most)
                (most, best) = (promise, at);
        }
        return best;
    }

    static float Off(Component thing, float at) => MathF.Abs(thing.Entity.Position.X - at);

    /// <summary>
    /// Up to half a metre behind him still counts, so `way` can be slightly negative.
    /// </summary>
    static bool IsAhead(Component thing, float z, float sight, out float way)
    {
        way = thing.Entity.Position.Z - z;
        return way > -.5f && way < sight;
    }

    float Holes(float at, float z)
    {
        float harm = 0;
        foreach (var hole in holes)
        {
            // The exponent keeps it positive and `Notice` its median: 2.4 with a spread of .5
            // becomes about 4 for a draw of 1, and 1.5 for -1.
            if (!notices.TryGetValue(hole, out float notice))
                notices[hole] = notice = driver.Notice * MathF.Exp(driver.Spread * Bell());
            var place = hole.Entity.Position;
            float way = place.Z - z;
            if (way is < -5 or > Sight || way / UnitSpeed > notice)
                continue;
            float half = (hole.myCollider?.Shape as Box)?.Size.X / 2 ?? 0;
            // Grows towards the middle, so even where every place is bad the one nearest to the
            // edge wins. Half a width of 1 and .5 off the middle make 50 * 1.2 = 60, more than
            // other things usually promise.
            harm += 50 * MathF.Max(0, half + .7f - MathF.Abs(at - place.X));
        }
        return -harm;
    }

    float Shots(float at, float z, PlayerManager player)
    {
        if (player.CurrentGunSettings is not { } gun)
            return 0;
        // Damage a second: `FireRate` is used as the seconds between two shots.
        float strength = gun.BulletDamage / MathF.Max(gun.FireRate, .02f);
        float promise = 0;
        float spent = 0;
        foreach (var target in targets)
        {
            if (!IsAhead(target, z, Sight, out float way) || target.Health <= 0)
                continue;
            float seconds = way / UnitSpeed;
            if (target.haveObstacle)
            {
                promise -= seconds < 1.6f && Off(target, at) < 1.4f ? 30 : 0;
                continue;
            }
            // What he can shoot until he is there, less what targets earlier in the list already
            // take. With strength 10 and 14 metres that is 19; after one of health 12 only 7 is
            // left.
            float can = strength * MathF.Max(0, seconds - .1f) - spent;
            float off = Off(target.detectionCollider ?? (Component)target, at);
            if (target.Entity.Get<ShooterBossController>() != null)
                promise += off < .9f ? 6 : 0;
            else if (off < .6f && can >= target.Health && way < gun.BulletRange * .78f + 4)
            {
                // Reward against the time it takes: 600 for health 10 at strength 10 gives 600 /
                // 300 = 2, so 5.5 points. The cap below ends it at 7.5.
                float pay = target.rewardValue / (150 * (1 + target.Health / strength));
                promise += 1.5f + 2 * MathF.Min(3, pay);
                spent += target.Health;
            }
            else if (
                off < 1.15f
                && target.myData is { haveStun: true }
                && seconds < 1.6f
                && can < target.Health
            )
                promise -= 9;
        }
        return promise;
    }

    /// <summary>More if there is time left for the better gate beside it.</summary>
    static float WorthOfTurning(float hits, float seconds, PlayerManager player)
    {
        const float SecondsToLeave = .7f;
        // Each hit is taken to raise the gate by one. For 3 hits at .5 seconds a shot, 2 seconds
        // suffice but leave too little to change over, which gives 11; 2.5 seconds give 17.
        if (HitsIn(seconds, player) < hits)
            return 0;
        return HitsIn(seconds - SecondsToLeave, player) < hits ? 11 : 17;
    }

    static float HitsIn(float seconds, PlayerManager player) =>
        seconds / MathF.Max(player.CurrentGunSettings?.FireRate ?? 1, .02f);

    static float StrengthOf(PlayerManager player) =>
        player.CurrentGunSettings is { } gun ? gun.BulletDamage / MathF.Max(gun.FireRate, .02f) : 1;

    /// <summary>More guns. A wall before one is worth it only if it falls in time.</summary>
    float Gifts(float at, float z, PlayerManager player)
    {
        float promise = 0;
        // Judged by the health left: strength 10 over 14 metres does 20, so 15 attracts and 25
        // repels.
        foreach (var wall in walls)
            if (wall.health > 0 && IsAhead(wall, z, Sight, out float way) && Off(wall, at) < 1.5f)
                promise += StrengthOf(player) * way / UnitSpeed > wall.health ? 7 : -9;
        foreach (var gate in secondGuns)
            if (IsAhead(gate, z, Sight, out _) && Off(gate, at) < 1.1f)
                promise += 5;
        foreach (var helper in helpers)
            if (IsAhead(helper, z, Sight, out _) && Off(helper, at) < 1)
                promise += 4;
        return promise;
    }

    float Gates(float at, float z, PlayerManager player)
    {
        const float WorthOfLaterRows = .3f;
        float strength = StrengthOf(player);
        float promise = 0;
        // Shrinks to the distance of the nearest gate; those up to a metre behind it count as the
        // same row.
        float next = Sight;
        foreach (var gate in gates)
            if (IsAhead(gate, z, next, out float way))
                next = way;
        foreach (var gate in gates)
        {
            if (!IsAhead(gate, z, Sight, out float way) || Off(gate, at) > 1.18f)
                continue;
            float seconds = way / UnitSpeed;
            if (gate.haveObstacle && strength * seconds < (gate.obstacleList[0]?.Health ?? 0))
            {
                promise -= 5;
                continue;
            }
            Numbers.TryRead(gate.upgradeLevelText?.Text, out float number);
            float worth = gate.upgradeType == UpgradeType.Range ? .4f : 1;
            worth *= way > next + 1 ? WorthOfLaterRows : 1;
            // Expects shots to raise the number by 3 a second: 10 at 2 seconds counts as 16 and
            // gives 8 points, or 2.4 in a later row.
            promise += worth * Math.Clamp(number + seconds * 3, -25, 25) * .5f;
            if (driver.Aims && number < 0 && way <= next + 1)
                promise += WorthOfTurning(-number, seconds, player);
        }
        foreach (var gate in powerGates)
            if (IsAhead(gate, z, Sight, out _) && Off(gate, at) < 1.2f)
                promise += gate.increaseDoor ? 4 : -4;
        return promise;
    }
}

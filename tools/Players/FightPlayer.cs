using Ashbrand.Content;
using Ashbrand.Game.Battle;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Tools;

/// <summary>
/// How somebody fights: taps a second, seconds until he notices a change, the share of moments in which he
/// minds distance and breath, the breath at which he rests and goes on, and the seconds until he presses a
/// ready skill.
/// </summary>
public sealed record Hands(
    string Name,
    float Taps,
    float Lag,
    float Care,
    float Rest,
    float Again,
    float SkillLag
)
{
    /// <summary>One lazy tap a second.</summary>
    public static readonly Hands Idle = new("idle", 1.2f, 0, 0, 0, 0, 6);
    public static readonly Hands Mad = new("mad", 9, 0, 0, 0, 0, 2);
    public static readonly Hands Clumsy = new("clumsy", 5, .5f, .35f, .27f, .4f, 3.5f);
    public static readonly Hands Normal = new("normal", 6, .35f, .7f, .28f, .45f, 1.8f);
    public static readonly Hands Good = new("good", 7, .22f, .95f, .28f, .4f, .7f);

    public static readonly Hands[] All = [Idle, Mad, Clumsy, Normal, Good];
}

public readonly record struct FightOutcome(bool Won, float Seconds);

/// <summary>Plays a boss fight with a finger, from the first tap to the first death.</summary>
public sealed class FightPlayer(Hands hands, Random chance)
{
    const float FrameSeconds = 1 / 60f;
    const float LongestFight = 180;
    const float PressSeconds = .05f;
    const float Mood = 1.5f;
    const float Arm = 1.45f;
    const float OfBlade = .85f;

    static readonly Vector2 middle = new(540, 900);

    readonly Queue<(float At, bool IsNear)> seen = new();
    float now;
    float nextTap;
    float up;
    float moodEnds;
    float readySince = float.MaxValue;
    bool wasDown;
    bool isCareful;
    bool isResting;
    bool isNear = true;

    /// <summary>How many of so many first tries he wins with the sword that he owns by then.</summary>
    public static int WinsOf(Hands hands, int boss, int fights) =>
        Tries(hands, fights, firstSeed: 0, () => SavedGame.BeginAtBoss(boss))
            .Count(fight => fight.Won);

    /// <summary>`begin` saves the game before each of them.</summary>
    public static List<FightOutcome> Tries(Hands hands, int fights, int firstSeed, Action begin)
    {
        const string Elsewhere = "Between two fights";
        Loop.Reset();
        GameContent.Register();
        Scenes.Register(Elsewhere, static () => { });
        var tries = new List<FightOutcome>();
        for (int seed = firstSeed; seed < firstSeed + fights; seed++)
        {
            // The last fight writes its end into the files before the next one begins.
            Scenes.Load(Elsewhere);
            Loop.Frame(FrameSeconds);
            begin();
            Dice.Seed(seed);
            Scenes.Load(GameModeHelper.BattleSceneName);
            Loop.Frame(FrameSeconds);
            tries.Add(new FightPlayer(hands, new Random(seed)).Play());
        }
        return tries;
    }

    static BattleManager Battle => Singleton.Get<BattleManager>()!;

    static bool IsOver => Battle is not { Player.IsDead: false, Boss.IsDead: false };

    /// <summary>The arena has to be open.</summary>
    public FightOutcome Play()
    {
        while (!Battle.IsFightStarted)
        {
            TakePresent();
            Frame();
        }
        float start = now;
        while (now - start < LongestFight && !IsOver)
            Frame();
        return new FightOutcome(Battle is { Boss.IsDead: true }, now - start);
    }

    /// <summary>The second fight begins with one, and nobody can strike behind it.</summary>
    static void TakePresent()
    {
        var offer = Singleton.Get<OfferManager>()?.CurrentShownPopup as PopupOffer;
        if (offer.IsAlive() && offer.IsDirectActive)
            offer.directClaimButton?.MyButton?.Press();
    }

    public void Frame()
    {
        bool taps = !IsOver && now >= nextTap && Wants();
        if (taps)
        {
            nextTap = now + (.8f + .4f * chance.NextSingle()) / hands.Taps;
            up = now + MathF.Min(PressSeconds, .4f / hands.Taps);
        }
        bool isDown = taps || now < up;
        // Once it is over others may use the finger.
        if (isDown || wasDown)
            Pointer.Feed(0, middle, isDown);
        wasDown = isDown;
        if (!IsOver)
            UseSkills();
        Loop.Frame(FrameSeconds);
        now += FrameSeconds;
    }

    bool Wants()
    {
        if (Battle is not { Player: { } player, Boss: { } boss })
            return false;
        float reach = Arm + OfBlade * (player.battleSword?.LengthValue ?? 1);
        seen.Enqueue(
            (now, Vector3.Distance(player.Entity.Position, boss.Entity.Position) <= reach)
        );
        while (seen.Count > 0 && seen.Peek().At <= now - hands.Lag)
            isNear = seen.Dequeue().IsNear;
        if (now >= moodEnds)
        {
            moodEnds = now + Mood;
            isCareful = chance.NextSingle() < hands.Care;
        }
        if (!isCareful)
            return true;
        float breath = player.CurrentStamina / player.MaxStamina;
        if (isResting ? breath >= hands.Again : breath < hands.Rest)
            isResting = !isResting;
        return !isResting && isNear;
    }

    void UseSkills()
    {
        var ready = Battle.Player?.skillHandler?.SkillButtons.FirstOrDefault(button =>
            button.mButton is { Usable: true }
        );
        if (ready == null)
            readySince = float.MaxValue;
        else if (readySince == float.MaxValue)
            readySince = now;
        if (now - readySince < hands.SkillLag)
            return;
        readySince = float.MaxValue;
        ready!.mButton!.Press();
    }
}

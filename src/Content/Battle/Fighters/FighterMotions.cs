using Ashbrand.Content.Models;
using Ashbrand.Game.Battle;
using static Ashbrand.Game.Battle.BattleCharacterAnimationHandler;

namespace Ashbrand.Content.Battle;

/// <summary>
/// How fighters move. The player's blows, skills and slashes are quick to read; a boss draws back for all
/// to see before he strikes, and steps forward before he slashes.
/// </summary>
static class FighterMotions
{
    // States by which blows and skills are found.
    public const string Chop = "Chop";
    public const string Cut = "Cut";
    public const string Smash = "Smash";
    public const string Whirl = "Whirl";
    public const string Meteor = "Meteor";
    public const string Crush = "Crush";
    public const string Win = "Win";

    /// <summary>A boss steps forward with it, before the row of slashes.</summary>
    const string Advance = "Advance";

    public const float SkillSeconds = 1.2f;

    /// <summary>The share of a blow, and of a skill, at which it lands.</summary>
    const float Landing = .5f;
    const float SlashSeconds = .28f;
    const float SlashLands = .12f;

    /// <summary>A row begins anew after each hit taken: until then the blade has come back.</summary>
    const float SlashBegins = .05f;
    const float AdvanceSeconds = .3f;

    /// <summary>Share of the idle motion after which a boss has to step forward again.</summary>
    const float Rested = .25f;
    const float CloseUp = .3f;

    /// <summary>Between the two, less the room that a blade takes.</summary>
    const float Leap = .9f;

    /// <summary>The rest is the guard that all share.</summary>
    const float OwnWay = .65f;

    /// <summary>The winner steps into the middle.</summary>
    const float Centre = .8f;

    static string PathOf(FighterBody body) => $"Battle/Motions/{body.Name}";

    public static AnimatorPlan Of(FighterBody body) => Catalog.Load<AnimatorPlan>(PathOf(body))!;

    public static void Register()
    {
        Add(FighterBody.Hero);
        foreach (var boss in FighterBody.Bosses)
            Add(boss);
    }

    static void Add(FighterBody body) => Catalog.Add(PathOf(body), () => Make(body));

    static AnimatorPlan Make(FighterBody body)
    {
        var layer = new AnimatorLayer("Base")
        {
            States =
            [
                Timed(IdleAnimKey, Idle(body)),
                Timed(ExhaustedAnimKey, Exhausted(body)),
                Timed(DefaultDamageAnimKey, Hurt(body)),
                Timed(BattleStun, Stunned(body)),
                Timed(LightAttack1, Slashes(body)),
                Blow(Chop, body, Poses.FirstReady, Poses.FirstHit),
                Blow(Cut, body, Poses.FirstHit, Poses.SecondHit),
                Blow(Smash, body, Poses.ThirdReady, Poses.ThirdHit),
                Timed(Whirl, WhirlOf(body)),
                Timed(Meteor, LeapOf(body, 1.1f)),
                Timed(Crush, LeapOf(body, .7f)),
                Timed(Win, Cheer(body)),
            ],
            Changes = [new("", LightAttack1, If.Is(LightAttack1)) { Seconds = .06f }],
        };
        if (!body.IsHero)
        {
            layer.States.Add(Timed(Advance, StepForward(body)));
            // A hit only throws him out of his row for a moment; then he goes on where he stands.
            layer.Changes.InsertRange(
                0,
                [
                    new(IdleAnimKey, Advance, If.Is(LightAttack1)) { After = Rested },
                    new(Advance, LightAttack1) { Seconds = .04f, After = 1 },
                ]
            );
        }
        return new AnimatorPlan { Layers = [layer], Parameters = { [SpeedMult] = 1 } };
    }

    /// <summary>Each boss waits for his moment in his own way.</summary>
    public static Pose GuardOf(FighterBody body) =>
        body.IsHero ? Poses.Idle : Pose.Between(Poses.Idle, body.Stance, OwnWay);

    /// <summary>Goes by itself, slower for one who is frozen.</summary>
    static AnimatorState Timed(string name, Motion motion) =>
        new(name, motion) { SpeedFrom = SpeedMult };

    static Motion Track(FighterBody body, float seconds, bool loops, params Key[] keys) =>
        new PoseTrack(body, keys).ToMotion(seconds, loops);

    // ---- standing ----

    static Motion Idle(FighterBody body) =>
        Track(
            body,
            1.6f,
            true,
            new(0, GuardOf(body)),
            new(.8f, Pose.Between(GuardOf(body), Poses.Breath, body.IsHero ? 1 : .25f)),
            new(1.6f, GuardOf(body))
        );

    static Motion Exhausted(FighterBody body) =>
        Track(
            body,
            2,
            true,
            new(0, Poses.Exhausted),
            new(1, Pose.Between(Poses.Exhausted, GuardOf(body), .22f)),
            new(2, Poses.Exhausted)
        );

    static Motion Stunned(FighterBody body)
    {
        var other = Pose.Between(Poses.Stunned, Poses.Exhausted, .3f);
        return Track(
            body,
            1.5f,
            false,
            new(0, Poses.Hurt, Ahead: -.1f),
            new(.3f, Poses.Stunned),
            new(.7f, other),
            new(1.1f, Poses.Stunned),
            new(1.5f, other)
        );
    }

    static Motion Hurt(FighterBody body) =>
        Track(
            body,
            .3f,
            false,
            new(0, GuardOf(body)),
            new(.08f, Poses.Hurt, Ease.OutCubic, Ahead: -.14f),
            new(.3f, GuardOf(body))
        );

    static Motion Cheer(FighterBody body) =>
        Track(
            body,
            1.2f,
            true,
            new(0, Poses.Win, Ahead: Centre, Facing: 70),
            new(.3f, Poses.WinJump, Ease.OutQuad, Centre, 70),
            new(.6f, Poses.Win, Ease.InQuad, Centre, 70),
            new(1.2f, Poses.Win, Ahead: Centre, Facing: 70)
        );

    // ---- striking ----

    /// <summary>High enough that each slash is seen as an arc.</summary>
    static readonly Pose drawn = Pose.Between(Poses.LightReady, Poses.FirstReady, .6f);

    static Motion Slashes(FighterBody body)
    {
        float ahead = body.IsHero ? .12f : CloseUp;
        return Track(
                body,
                SlashSeconds,
                true,
                new(0, drawn, Ahead: ahead, Facing: 18),
                new(SlashBegins, drawn, Ahead: ahead, Facing: 18),
                new(SlashLands, Poses.LightHit, Ease.InQuad, ahead + .08f, 10),
                new(.17f, Poses.LightHit, Ahead: ahead + .08f, Facing: 10),
                new(SlashSeconds, drawn, Ahead: ahead, Facing: 18)
            )
            .Call<SwordReach>(SlashBegins, reach => reach.Swing())
            .Lands(SlashLands, reach => reach.Land());
    }

    static Motion StepForward(FighterBody body) =>
        Track(
            body,
            AdvanceSeconds,
            false,
            new(0, GuardOf(body)),
            new(.12f, Pose.Between(GuardOf(body), drawn, .7f), Ahead: -.08f),
            new(AdvanceSeconds, drawn, Ease.OutQuad, CloseUp, 18)
        );

    /// <summary>One length: the fighter says how far it is.</summary>
    static AnimatorState Blow(string name, FighterBody body, Pose ready, Pose landed) =>
        new(
            name,
            Track(
                    body,
                    1,
                    false,
                    new(0, GuardOf(body)),
                    new(.3f, ready, Ease.OutCubic, -.12f, 40),
                    new(.4f, ready, Ahead: -.16f, Facing: 42),
                    new(Landing, landed, Ease.InCubic, .25f, 8),
                    new(.64f, landed, Ahead: .25f, Facing: 8),
                    new(1, GuardOf(body), Ease.InOutCubic)
                )
                .Call<SwordReach>(.4f, reach => reach.Swing())
                .Lands(Landing, reach => reach.Land())
        )
        {
            PoseFrom = MotionTimeKey,
        };

    static Motion WhirlOf(FighterBody body)
    {
        const float Full = 360;
        return Track(
                body,
                SkillSeconds,
                false,
                new(0, GuardOf(body)),
                new(.3f, Poses.LightReady, Ease.OutCubic, -.1f, 50),
                new(.42f, Poses.SecondHit, Ease.InQuad, .4f, -60),
                new(.6f, Poses.SecondHit, Ease.Linear, Leap, -Full + 20),
                new(.78f, Poses.SecondHit, Ease.OutQuad, Leap, -Full + 8),
                new(SkillSeconds, GuardOf(body), Ease.InOutCubic, 0, -Full + Key.Open)
            )
            .Call<SwordReach>(.3f, reach => reach.Swing())
            .Lands(.6f, reach => reach.LandAnywhere());
    }

    /// <summary>High up, and down upon the foe.</summary>
    static Motion LeapOf(FighterBody body, float height)
    {
        var top = Poses.Raised(Poses.ThirdReady, height);
        return Track(
                body,
                SkillSeconds,
                false,
                new(0, GuardOf(body)),
                new(.2f, Poses.Crouch, Ease.OutQuad, -.15f),
                new(.44f, top, Ease.OutCubic, Leap * .6f, 14),
                new(.6f, Poses.ThirdHit, Ease.InCubic, Leap, 6),
                new(.85f, Poses.ThirdHit, Ahead: Leap, Facing: 6),
                new(SkillSeconds, GuardOf(body), Ease.InOutCubic)
            )
            .Call<SwordReach>(.44f, reach => reach.Swing())
            .Lands(.6f, reach => reach.LandAnywhere());
    }

    /// <summary>A new number for the swing first, or the foe would take it for the last one.</summary>
    static Motion Lands(this Motion motion, float time, Action<SwordReach> land) =>
        motion.Call<BattleAnimationIDHandler>(time, ids => ids.CreateNewAnimID()).Call(time, land);
}

/*
 * Sets up a ball on the left of the road, the spots of the crowd behind it, and the target that
 * takes the blows. The ball, the sensor beside it and the struck target are three separate
 * entities under one root, all at the same place. Blows reach the target, whose events enlarge the
 * ball and, once counted out, set it rolling. Build makes the ball first, because the other two
 * take their position and their references from it.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Content.Targets;
using Ashbrand.Content.Targets.Cuts;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Moments;

/// <summary>A ball that grows with each blow and then rolls through the crowd ahead of it.</summary>
static class BowlingMoment
{
    static readonly ModelFolder models = new("Bowling");

    const float Lane = -1.45f;
    const float Radius = .6f;
    const int Blows = 2;

    /// <summary>
    /// The spots form rows of one, two, three and two, each 1.3 further on, centred on the lane of
    /// the ball.
    /// </summary>
    public static readonly Moment Whole = new(
        "bowling",
        Build,
        [
            new(Lane, 14),
            new(Lane - .65f, 15.3f),
            new(Lane + .65f, 15.3f),
            new(Lane - 1.3f, 16.6f),
            new(Lane, 16.6f),
            new(Lane + 1.3f, 16.6f),
            new(Lane - .65f, 17.9f),
            new(Lane + .65f, 17.9f),
        ]
    );

    static Entity Build()
    {
        models.Add("Marble", BowlingModels.Marble);
        models.Add("Belt", BowlingModels.Belt);
        var root = Entity.New("Bowling");
        root.Add<ChunkTarget>();
        var ball = BuildBall(root);
        // It hangs under the root and not under the ball, so growing or turning the ball does not
        // stretch or turn this sensor. It starts switched off, and ClearsFlanks holds both it and
        // the ball.
        var flanks = Entity.New("Flanks", root);
        flanks.LocalPosition = ball.Entity.LocalPosition;
        var beside = flanks.AddSensor(new Vector3(3.6f, 2, .8f));
        beside.On = false;
        flanks.Add<ClearsFlanks>(it => (it.Ball, it.Flanks) = (ball, beside));
        var blows = Entity.New("Blows", root);
        blows.LocalPosition = ball.Entity.LocalPosition;
        blows.Layer = TargetLayers.Targets;
        blows.Add<Body>(body => body.Held = true);
        // Sooner than it is reached, so that there is time for more than one blow.
        blows.AddStruckSide(new Vector3(1, 2, 3.6f), x: -.4f).Centre.Z = -.6f;
        var target = blows.Add<SliceTargetDefault>(it =>
        {
            // It pays nothing and outlives any blow; the counter ends it.
            (it.health, it.strength, it.rewardValue) = (100000, 0, 0);
            (it.showHealth, it.canAddSliceTarget, it.isImmuneHelper) = (false, false, true);
            it.hitSfx = SfxTypes.SfxBasicHit;
        });
        // Each blow has three listeners: the ball grows, the sound plays, and RollsAfterBlow is
        // told of the strike. The end of the count is wired apart from these, to Roll, so a change
        // of Blows moves that end without touching the growth.
        target.onSwordHitEvent.Wire(ball.IncreaseSize);
        target.onSwordHitEvent.Wire(static () => PlayFx.Play("SFX_BowlingGrow", false));
        var start = blows.Add<RollsAfterBlow>(it => (it.Ball, it.Target) = (ball, target));
        target.onSwordHitEvent.Wire(start.Strike);
        blows
            .Add<SliceTargetHitCounter>(it => (it.sliceTarget, it.hitCount) = (target, Blows))
            .onHitCountFinished.Wire(start.Roll);
        return root;
    }

    /// <summary>
    /// Three nested entities split the movement: Ball carries the place, Size the growth and
    /// Turning the spin. Size has its origin on the road and Turning lies one radius above it, so
    /// the ball grows upwards and stays on the ground: at scale 2 the middle rises from .6 to 1.2
    /// as the radius doubles too.
    /// </summary>
    static BowlingBall BuildBall(Entity root)
    {
        var place = Entity.New("Ball", root);
        place.LocalPosition = new Vector3(Lane, 0, 5.5f);
        var size = Entity.New("Size", place);
        var turning = Entity.New("Turning", size);
        turning.LocalPosition = Vector3.UnitY * Radius;
        turning.LocalScale = new Vector3(Radius);
        var marble = turning.Show("Marble", models["Marble"]);
        // The marble gets a material of its own in the first colour of the gradient below, so the
        // colour does not jump when the gradient takes over. The belt is not in rendererList and
        // keeps its look.
        marble.Shared = [new Material { Colour = Colour.Of(0x1FC8E8) }];
        marble.GroundShade = 1.1f;
        turning.Show("Belt", models["Belt"]);
        var stars = Entity.New("Stars", place);
        stars.LocalPosition = Vector3.UnitY;
        var burst = stars.Add<Particles>(it => Sprays.Describe(Spray.Stars, it));
        place.Add<Body>(body => body.Held = true);
        // This sits on Ball and not on Size, so the growing scale does not reach it. It covers
        // heights .3 to 1.7 and starts switched off; the ball gets it as col.
        var touched = place.Add<Collider>(it =>
        {
            it.Shape = new Ball { Radius = .7f };
            it.Centre = Vector3.UnitY;
            (it.IsSensor, it.On) = (true, false);
        });
        return place.Add<BowlingBall>(it =>
        {
            it.health = Moment.CrowdSize;
            (it.increaseSizeValue, it.maxScale, it.moveSpeed) = (.65f, 2.3f, 11);
            it.lifeTime = 2.5f;
            it.rendererList = [new() { mRenderer = marble }];
            it.ballGradientColor = Gradient.Of(
                (0, Colour.Of(0x1FC8E8)),
                (.5f, Colour.Of(0x7A5CFF)),
                (1, Colour.Of(0xFF3F8E))
            );
            it.col = touched;
            it.startSfxData = SfxData.Of("Sounds/SFX_BowlingRoll");
            it.knockSfxData = SfxData.Of("Sounds/SFX_BowlingStrike", HapticPreset.MediumImpact);
            it.pushSfxData = SfxData.Of("Sounds/SFX_BowlingFling", HapticPreset.LightImpact);
            it.pressureSfxData = SfxData.Of("Sounds/SFX_BowlingSquash", HapticPreset.MediumImpact);
            it.pressureRoot = Entity.New("Squashed", root);
            it.onHitParticles = [burst];
            (it.scaleRoot, it.rotateRoot) = (size, turning);
            (it.rotateDir, it.rotateSpeed) = (Vector3.UnitX, 480);
        });
    }
}

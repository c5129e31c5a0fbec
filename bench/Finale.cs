/*
 * Stages a finale, plays it frame by frame and reports its longest frame. WorstFrame calls Build
 * before each show, which resets the loop, sets up the managers, registers the templates, copies
 * the corridor and places the player. Templates are found by name, so each must be registered
 * before something loads it: the corridor needs the segment, and the runner needs the prize.
 */
using Ashbrand.Game;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;

namespace Ashbrand.Bench;

/// <summary>A finale from the moment it stands to its last cut, with a sword that cuts everything.</summary>
static class Finale
{
    /// <summary>
    /// Used for the heat as well as for the number of segments in the corridor, so that the two
    /// stay in step.
    /// </summary>
    const int Segments = 80;

    /// <summary>Until the player arrives; meanwhile the corridor is made.</summary>
    const float SecondsBefore = 5;
    const float SecondsOfFinale = 11;

    /// <summary>
    /// The longest frame of a show; the best of some shows counts, since anything else on the machine
    /// can spoil a frame.
    /// </summary>
    public static double WorstFrame(int extraBlocks = 0)
    {
        const int Shows = 5;
        // Sixteen seconds of game time in steps: about 960 frames if a step were 1/60 s.
        int frames = (int)((SecondsBefore + SecondsOfFinale) / Clock.StepDelta);
        double best = double.MaxValue;
        for (int show = 0; show < Shows; show++)
        {
            // A show moves the player and uses up the scene, so the next one starts from a new
            // one.
            Build(extraBlocks);
            best = Math.Min(best, new Frames(count: frames, warm: 0).Worst);
        }
        return best;
    }

    static void Build(int extraBlocks)
    {
        Loop.Reset();
        var game = Entity.New("Game").Add<GameManager>();
        Singleton.AddEngineObject<GameManager>(game);
        game.CoreSaveData.HorizontalHighScoreSegmentHolderIndex = extraBlocks;
        var heat = Entity.New("Heat").Add<HeatManager>();
        heat.Construct();
        // Heat for all segments: with extraBlocks = 2 it is (80 + 2 * ExtraSegmentCount) *
        // ValuePerSegment. The same extraBlocks went into the save data above.
        heat.AddHeat(
            (Segments + extraBlocks * HorizontalChunkHighScore.ExtraSegmentCount)
                * HorizontalChunkHighScore.ValuePerSegment
        );

        Catalog.Template("Segment", BuildSegment);
        Catalog.Template("Corridor", BuildCorridor);
        Catalog.Template("Prize", () => Entity.New("Prize"));
        Catalog.Load<Entity>("Corridor")!.Copy();

        var runner = Entity.New("Runner");
        runner.Add<InfiniteMainTarget>(it =>
            it.epicSwordTemplateList.Add(Catalog.Load<Entity>("Prize")!)
        );
        var player = Entity.New("Player", runner);
        player.LocalPosition = new Vector3(0, 0, -10);
        player.Add<Collider>(it => it.IsSensor = true);
        player.Add<Player>();
        // The player doesn't walk: after the delay he is put from ten metres before the origin
        // right onto it.
        Tween.Delay(SecondsBefore, () => player.LocalPosition = Vector3.Zero);
    }

    static Entity BuildCorridor()
    {
        var root = Entity.New("Corridor");
        root.Add<Collider>(it => it.IsSensor = true);
        var space = Entity.New("Space", root);
        // A quarter turn about x lays the holder's own y axis along the road.
        space.LocalAngles = new Vector3(90, 0, 0);
        space.Shown = false;
        var segment = Catalog.Load<Entity>("Segment")!.Get<HighScoreSegment>()!;
        root.Add<HorizontalChunkHighScore>(it =>
        {
            it.ignoreOpeningAnim = true;
            // One holder plays both parts, so the first segments, copied into it below, lie under
            // segmentParent too.
            it.segmentParent = it.firstSegmentHolder = space;
            it.segmentTemplate = segment;
            it.colorList = [Colour.White, Colour.Black];
            it.scoreNames = ["", "Ten", "Twenty"];
            for (int i = 0; i < Segments; i++)
                it.firstScoreSegments.Add(segment.Copy(space));
        });
        return root;
    }

    static Entity BuildSegment()
    {
        var root = Entity.New("Segment");
        root.Add<HighScoreSegment>(it =>
        {
            it.leftRenderer = Half("Left");
            it.rightRenderer = Half("Right");
            it.mRigidbody = root.Add<Body>(body => body.Held = true);
            it.nameField = Entity.New("Name", root).Add<WorldText>();
            it.scoreField = Entity.New("Score", root).Add<WorldText>();
        });
        return root;

        // Adds a child to root and returns its renderer. Each call makes a new Material, so the
        // left and right half of the template don't share one.
        Renderer Half(string name) =>
            Entity.New(name, root).Add<Renderer>(it => it.Shared = [new Material()]);
    }
}

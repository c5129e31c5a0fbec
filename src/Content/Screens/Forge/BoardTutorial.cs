using Ashbrand.Content.Interface;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Progression;

namespace Ashbrand.Content.Screens;

/// <summary>
/// The tutorial of the first visit: a paper above the board says what to do in pictures, and a finger
/// shows where.
/// </summary>
static class BoardTutorial
{
    /// <summary>
    /// The board sets its buttons half a second after it has opened; the first task comes after that.
    /// </summary>
    const float FirstDelay = .7f;
    const float Delay = .2f;
    const float CompleteDelay = .3f;
    const float PictureSize = 150;
    const float FingerSize = 330;

    public static TutorialManager Build(SceneInterface scene)
    {
        var hand = Entity.New("Tutorial hand", scene.Holder);
        hand.Shown = false;
        var paper = Kit.PlainPanel(scene.Canvas, "Hint", Spot.TopStrip(332, 296, 44)).Paper!;
        var hint = paper.Parent!;
        hint.Shown = false;
        Finger(scene.Canvas, Spot.Middle(0, 0))
            .Entity.Add<PointsAt>(points => points.Target = hand);
        var (buying, releasing) = (Tap(scene.Canvas, .25f), Tap(scene.Canvas, .75f));
        var words = Kit.Plain(paper, "", 46, Spot.BottomStrip(46, 64, 30));
        var (merge, slot, fill, buy, release) = (
            Row(paper, Icons.Ore(1), "+", Icons.Ore(1), "=", Icons.Ore(2)),
            Row(paper, Icons.Ore(2), arrows, Icons.Stat(SwordPartsType.Power)),
            // Two of a level merge inside a slot too.
            Row(
                paper,
                Icons.Ore(1),
                arrows,
                Icons.Stat(SwordPartsType.Durability),
                "=",
                Icons.Ore(2)
            ),
            Row(paper, Icons.Coin, arrows, Icons.Ore(1)),
            Row(paper, Icons.Of("forge"), arrows, Icons.Of("sword"))
        );
        return Entity
            .New("Tutorial", scene.Holder)
            .Add<TutorialManager>(manager =>
                manager.taskList = [
                    Task<TutorialTask0>("", null, delay: FirstDelay),
                    Task<TutorialTask1>("Merge two equal ores!", merge),
                    Task<TutorialTask2>("Put it into the Power slot", slot),
                    Task<TutorialTask3>("Buy a new ore", buy, buying),
                    Task<TutorialTask4>("Fill your slots", fill),
                    Task<TutorialTask5>("Release!", release, releasing),
                ]
            );

        TutorialTask Task<T>(
            string text,
            Entity? pictures,
            Entity? finger = null,
            float delay = Delay
        )
            where T : TutorialStep, new()
        {
            var conditions = new TutorialTaskConditions();
            var entity = Entity.New(typeof(T).Name, scene.Holder);
            var step = entity.Add<T>(it =>
            {
                it.relevantCondition = conditions;
                if (it is TutorialPointingStep pointing)
                    pointing.hand = hand;
            });
            return entity.Add<TutorialTask>(task =>
            {
                task.conditionsToCheck = conditions;
                task.tutorialTextContent = text;
                task.tutorialTextField = words;
                task.startDelay = delay;
                task.completeDelay = CompleteDelay;
                task.onStart.Wire(step.Initialize);
                task.onComplete.Wire(step.Finish);
                if (pictures == null)
                    return;
                task.objsToOpenAtStart = [hint, pictures];
                task.objsToCloseAtComplete = [hint, pictures, hand];
                if (finger == null)
                    return;
                task.objsToOpenAtStart.Add(finger);
                task.objsToCloseAtComplete.Add(finger);
            });
        }
    }

    /// <summary>Pictures and signs side by side.</summary>
    static Entity Row(Entity paper, params ReadOnlySpan<object> things)
    {
        var row = Kit.Part(paper, "Pictures", Spot.TopStrip(98, PictureSize, 30));
        row.Add<Stack>(stack =>
        {
            stack.Vertical = false;
            stack.Gap = 24;
            stack.Packing = Align.Centre;
        });
        foreach (object thing in things)
            if (thing is string sign)
                Kit.Plain(row, sign, 84, Spot.Middle(70, PictureSize));
            else
                Kit.Picture(row, "Picture", thing, Spot.Middle(PictureSize, PictureSize));
        row.Shown = false;
        return row;
    }

    /// <summary>Three of them lead from one thing to the next.</summary>
    static readonly Painter arrows = (canvas, area, _) =>
    {
        for (int i = -1; i <= 1; i++)
            canvas.Triangle(
                area.Centre + new Vector2(i * 42, 0),
                new Vector2(32, 44),
                6,
                0,
                Palette.Violet.Fade(.7f + i * .3f)
            );
    };

    /// <summary>
    /// Touches one of the buttons at the lower edge, of which each fills half of the width.
    /// </summary>
    static Entity Tap(Entity canvas, float across)
    {
        // From above, with its tip at the upper edge: words and price stay in sight.
        var spot = new Spot(new(across, 0), new(across, 0), new(-89, 390), Vector2.Zero);
        var finger = Finger(canvas, spot).Entity;
        finger.LocalAngles = new Vector3(0, 0, 196);
        finger.Add<Tapping>();
        finger.Shown = false;
        return finger;
    }

    static Picture Finger(Entity canvas, Spot spot)
    {
        var size = new Vector2(FingerSize);
        var finger = Kit.Picture(canvas, "Finger", outlined, spot with { Size = size });
        finger.Entity.LocalAngles = new Vector3(0, 0, 16);
        return finger;
    }

    /// <summary>The finger of the tutorial; it vanishes while the player's own is down.</summary>
    static readonly Painter outlined = (canvas, area, picture) =>
    {
        if (Pointer.IsDown || picture.Get<PointsAt>() is { Target.ShownInTree: false })
            return;
        var image = Icons.Of("finger");
        canvas.Outline(image, area.Centre, area.Height, 7, Colour.White);
        canvas.Image(image, area.Centre, area.Height);
    };
}

/// <summary>Comes down on its place again and again.</summary>
public sealed class Tapping : Component
{
    const float Height = 46;
    const float Seconds = .9f;

    Vector2 place;

    protected override void OnCreated() => place = Get<Area>()!.Offset;

    protected override void OnFrame()
    {
        float up = MathF.Abs(MathF.Sin(Clock.RealNow / Seconds * MathF.PI));
        Get<Area>()!.Offset = place + new Vector2(.4f, -1) * (Height * up);
    }
}

/// <summary>Keeps a picture of a finger with its tip on a thing of the world.</summary>
public sealed class PointsAt : Component
{
    public Entity? Target;

    /// <summary>From the tip to the middle of the picture, as shares of its size.</summary>
    public Vector2 Tip = new(.18f, -.307f);

    protected override void OnLateFrame()
    {
        if (!Target.IsAlive() || Engine.World.Camera is not { } eye || Get<Area>() is not { } area)
            return;
        var point = eye.ScreenPoint(Target.Position);
        var place = new Vector2(point.X, point.Y) + Tip * area.Size;
        Entity.Position = new Vector3(place, 0);
    }
}

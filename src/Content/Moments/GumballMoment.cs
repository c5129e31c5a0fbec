/*
 * Builds a gumball machine that falls apart in steps after a single blow and throws loose gum from
 * its globe. Whole hands Build to Moment, whose Register makes a template of it for MomentStretch
 * to copy onto a road. Build registers the meshes, makes the target from kind and Machine, and
 * hangs the fillings, the glass and the balls under it. The target's blow event then drives both
 * the sound and the collapse.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Content.Targets;
using Ashbrand.Content.Targets.Cuts;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Moments;

/// <summary>A machine full of chewing gum, which hops all over the road when it is struck.</summary>
static class GumballMoment
{
    static readonly ModelFolder models = new("Gumballs");

    const float Lane = -.5f;
    const int LooseBalls = 24;

    /// <summary>
    /// Eight places, as many as Moment.CrowdSize: MomentStretch puts the target with index i at
    /// place i and leaves those beyond the list where they were. The places lie past the machine,
    /// which stands at 5.5, and within Moment.Length.
    /// </summary>
    public static readonly Moment Whole = new(
        "gumballs",
        Build,
        [
            new(Lane, 11),
            new(Lane - 1.2f, 12),
            new(Lane + 1.2f, 12),
            new(Lane, 13),
            new(Lane - 1.2f, 14.4f),
            new(Lane + 1.2f, 14.4f),
            new(Lane, 15.4f),
            new(Lane + 1.2f, 16.8f),
        ]
    );

    public const CutStyle Cut = CutStyle.Cross;

    public static readonly Prop Machine = new(
        "gumball machine",
        GumballModel.Machine,
        new(0xFFD9DE, (.06f, 0xF0304A), (.04f, 0xFFFFFF)) { IsEverywhere = true }
    );

    /// <summary>
    /// Has to stay below Machine: static fields get their values from top to bottom, and Machine
    /// would still be null here.
    /// </summary>
    static readonly TargetKind kind = new(
        Machine.Name,
        TargetClass.Soft,
        FromLevel: 1,
        Health: 100,
        HealthCap: 100,
        Strength: 0,
        StrengthCap: 0,
        Reward: 16,
        Cut,
        Spray.Glass,
        [Colour.White, Colour.Of(0xCFF2FF), Colour.Of(0xF0304A)],
        SfxTypes.SfxGlassBreak,
        SfxTypes.SfxGlassShatter,
        Quest: 0,
        Hidden: [],
        Traits: []
    );

    static Entity Build()
    {
        AddModels();
        var root = Entity.New("Gumballs");
        root.Add<ChunkTarget>();
        var place = TargetBuilder.Build(kind, Machine);
        place.SetParent(root);
        place.LocalPosition = new Vector3(Lane, 0, 5.5f);
        var target = place.Get<SliceTargetDefault>()!;
        GivesWayAfterBlow.Build(target);
        // The later steps of GivesWayAfterBlow raise this event too, so the sound comes again with
        // each of them. At 34 percent a time, three make 102 and end the machine.
        target.onSwordHitEvent.Wire(static () => PlayFx.Play("SFX_Gumballs", false));
        var full = place.Show("Full", models["Full"]).Entity;
        var open = place.Show("Half", models["Half"]).Entity;
        var glass = place.Show("Glass", models["Glass"]);
        glass.Shared = [new Material { Colour = Colour.Of(0xDDF6FF, .16f) }];
        glass.CastsShadow = false;
        var centre = Entity.New("Centre", place);
        centre.LocalPosition = new Vector3(0, 1.3f, -.9f);
        // On the model, which outlives the target: with this ends what it threw last.
        target.meshRoot!.Add<SliceTargetThrowSpecificObjects>(it =>
        {
            (it.sliceTarget, it.center) = (target, centre);
            (it.unifiedObjList, it.ceilObjList) = ([full, glass.Entity], [open]);
            (it.force, it.range, it.upMod) = (13, 4, .4f);
            for (int i = 0; i < LooseBalls; i++)
                it.throwList.Add(AddBall(place, i));
        });
        return root;
    }

    static void AddModels()
    {
        models.Add("Full", () => GumballModel.Filling(1));
        models.Add("Half", () => GumballModel.Filling(.5f));
        models.Add("Glass", GumballModel.Glass);
        models.Add("Ball", GumballModel.Ball);
    }

    /// <summary>In the upper half of the globe, the highest one first.</summary>
    static Body AddBall(Entity place, int index)
    {
        // The half keeps the share off 0 and 1: the first ball gets .5 / 24 = .02, the last 23.5 /
        // 24 = .98.
        float share = (index + .5f) / LooseBalls;
        // Radius of a unit ball at the height 1 - share. At share .02 the height is .98 and the
        // ring .2; at .98 they are .02 and nearly 1.
        float ring = MathF.Sqrt(1 - (1 - share) * (1 - share));
        // The golden angle in radians, about 137.5 degrees, so that balls do not line up in
        // columns.
        var (sine, cosine) = MathF.SinCos(index * 2.39996f);
        // A ball's own radius and a small gap are taken off, or it would stick through the glass.
        float away = GumballModel.GlobeRadius - GumballModel.BallRadius - .05f;
        var at = new Vector3(ring * cosine, 1 - share, ring * sine) * away;
        var ball = place.Show(
            "Ball",
            models["Ball"],
            at + Vector3.UnitY * GumballModel.GlobeHeight
        );
        int colour = GumballModel.Colours[index % GumballModel.Colours.Length];
        ball.Shared = [new Material { Colour = Colour.Of(colour) }];
        ball.Entity.Layer = TargetLayers.Parts;
        ball.Entity.Add<Collider>(it => it.Shape = new Ball { Radius = GumballModel.BallRadius });
        return ball.Entity.Add<Body>(it => it.Held = true);
    }
}

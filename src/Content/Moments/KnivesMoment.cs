/*
 * Builds a pole with a winding stack of knives that a blow sends off along the road, each with a
 * direction of its own. Build makes the target that is struck, the holder with its stack, and the
 * thrower that gets both along with the knives and their ways. The blow event goes to
 * ThrowsAfterBlow, which holds the thrower. The length of ways sets how many knives there are, so
 * the holder's mesh, the stack and the directions stay in step.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Content.Targets;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Moments;

/// <summary>A pole of knives that fly from edge to edge through the crowd.</summary>
static class KnivesMoment
{
    static readonly ModelFolder models = new("Knives");

    const float Lane = -1.45f;

    /// <summary>Degrees from one waiting knife to the next, as on winding stairs.</summary>
    const float Stair = 54;

    /// <summary>Degrees to the right of the road, one for each knife.</summary>
    static readonly float[] ways = [-24, -8, 10, 26];

    public static readonly Moment Whole = new(
        "knives",
        Build,
        [
            new(0, 12.4f),
            new(-1.3f, 13.2f),
            new(1.3f, 13.2f),
            new(0, 14.4f),
            new(-1.3f, 15.4f),
            new(1.3f, 15.4f),
            new(0, 16.6f),
            new(1.3f, 17.6f),
        ]
    );

    static Entity Build()
    {
        // The pole is shaped for as many knives as there are ways; a new angle lengthens the stack
        // too, and needs a colour in KnifeModels.Colours.
        models.Add("Holder", () => KnifeModels.Holder(ways.Length));
        models.Add("Grip", KnifeModels.Grip);
        models.Add("Blade", KnifeModels.Blade);
        var root = Entity.New("Knives");
        root.Add<ChunkTarget>();
        var grows = root.Add<GrowsWithLevel>();
        var place = Entity.New("Blows", root);
        place.LocalPosition = new Vector3(Lane, 0, 5.5f);
        place.Layer = TargetLayers.Targets;
        place.Add<Body>(body => body.Held = true);
        place.AddStruckSide(new Vector3(1.2f, 2.4f, 2.6f), x: -.5f);
        var target = place.Add<SliceTargetDefault>(it =>
        {
            // It pays nothing and outlives any blow; the last knife ends it.
            (it.health, it.strength, it.rewardValue) = (100000, 0, 0);
            (it.showHealth, it.canAddSliceTarget, it.isImmuneHelper) = (false, false, true);
            it.hitSfx = SfxTypes.SfxBasicHit;
        });
        var holder = Entity.New("Holder", place);
        var pole = holder.Show("Pole", models["Holder"]);
        pole.GroundShade = 1;
        pole.Entity.Add<FadesNearEye>();
        var stack = Entity.New("Stack", holder);
        stack.LocalPosition = Vector3.UnitY * KnifeModels.FirstHeight;
        var thrower = place.Add<SliceTargetThrowBouncyKnife>(it =>
        {
            (it.sliceTarget, it.throwRoot, it.knifeDamage) = (target, holder, 20);
            it.throwBouncyKnifeSfx = SfxData.Of("Sounds/SFX_YarnBounce", HapticPreset.LightImpact);
            for (int i = 0; i < ways.Length; i++)
            {
                // Both lists grow in the same pass, so knife i and way i have the same index. Keep
                // them equally long.
                it.throwKnifes.Add(BuildKnife(stack, i));
                var way = Entity.New("Way", place);
                // Ten degrees to the right gain tan 10° = .18 metres across for each metre along.
                // From the lane at -1.45 that leads to about -.2 at 12.4, near the first of the
                // crowd at 0.
                way.LocalAngles = new Vector3(0, ways[i], 0);
                it.anglesPoints.Add(way);
            }
        });
        // Multiplies what is there already: 20 grown by 1.5 gives 30, and growing again would
        // start from 30.
        grows.OnGrown.Wire(times => thrower.knifeDamage *= times);
        var rest = place.Add<ThrowsAfterBlow>(it => it.Thrower = thrower);
        target.onSwordHitEvent.Wire(rest.Strike);
        return root;
    }

    /// <summary>
    /// A knife has two children side by side: Turning carries what is seen and spins, Edge carries
    /// what cuts. Because Edge is not below Turning, its box keeps its direction while the blade
    /// goes round.
    /// </summary>
    static BouncyThrowKnife BuildKnife(Entity stack, int index)
    {
        var colour = Colour.Of(KnifeModels.Colours[index]);
        var entity = Entity.New("Knife", stack);
        entity.LocalPosition = Vector3.UnitY * (KnifeModels.Spacing * index);
        var turning = Entity.New("Turning", entity);
        // The angles are 0, 54, 108 and 162 degrees, so no blade hides the one below it.
        turning.LocalAngles = new Vector3(0, Stair * index, 0);
        turning.Show("Grip", models["Grip"]).Shared = [new Material { Colour = colour }];
        turning.Show("Blade", models["Blade"]);
        turning.Add<FadesNearEye>();
        // Only in flight does it cut and leave a ribbon.
        var edge = Entity.New("Edge", entity);
        // Hidden at first, so that a knife waiting on the pole hurts nobody.
        edge.Shown = false;
        edge.Add<Body>(it => it.Held = true);
        edge.Add<Collider>(it =>
        {
            // Down to the road also when it leaves before it has slid down.
            it.Shape = new Box { Size = new Vector3(2, 3, 2) };
            (it.IsSensor, it.Swept) = (true, true);
        });
        edge.Add<Trail>(it =>
        {
            (it.Seconds, it.Width) = (.3f, .7f);
            // The ribbon takes the colour of the grip and thins out to nothing towards its end.
            it.Colours = Gradient.Of((0, colour.Fade(.8f)), (1, colour.Fade(0)));
        });
        var knife = entity.Add<BouncyThrowKnife>(it =>
        {
            it.knife = edge;
            it.rotator = turning.Add<Rotator>(rotator => rotator.rotateAngle = 105);
        });
        // Comes last because the slicer needs the knife, and the knife needs the edge.
        edge.Add<Slicer>(it => (it.isBouncyThrowKnife, it.bouncyThrowKnife) = (true, knife));
        return knife;
    }
}

/*
 * Builds the struck machine of a ramp and wires what its blows set off. Register has to run before
 * Build, which takes its meshes and the lever's motion from what was registered there. Build puts
 * the visible machine and the sensor for the blade under one root; a hit on the target slows the
 * run and throws sparks, and its kill lets the run go. The returned component has no ramp pieces
 * yet: the caller fills its lists. MakesWay watches the same sensor and lets the machine sink once
 * it is off or gone.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Content.Targets.Cuts;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Moments;

/// <summary>The machine whose gear raises a ramp: a dial above it says how long it still takes blows.</summary>
static class RampMachine
{
    static readonly ModelFolder models = new("Ramp");

    const float Size = .85f;
    /// <summary>
    /// Sets the share that one blow takes: 100 / 4 gives the target a percentValue of 25.
    /// </summary>
    const int Blows = 4;
    const float Seconds = 2.5f;
    const int Lights = 12;
    const string MovesPath = "Motions/Ramp machine";

    public static void Register()
    {
        models.Add("Machine", RampModels.Machine);
        models.Add("Gear", RampModels.Gear);
        models.Add("Arm", RampModels.Arm);
        Catalog.Add(MovesPath, Moves);
    }

    /// <summary>The lever is thrown forward and swings back.</summary>
    static AnimatorPlan Moves() =>
        AnimatorPlan.Of(
            new("Rest"),
            new(
                "ramp trigger hit",
                new Motion { Length = .6f }.Turn(
                    "Lever",
                    (0, -14, 0, 14),
                    (.05f, 38, 0, 14),
                    (.3f, 0, 0, 14),
                    (.6f, -14, 0, 14)
                )
            )
        );

    /// <summary>What it raises is still to be named.</summary>
    public static SliceTargetRampComponent Build(Entity root, Vector3 place)
    {
        var machine = Entity.New("Machine", root);
        machine.LocalPosition = place;
        machine.LocalAngles = new Vector3(0, 7, 0);
        machine.LocalScale = new Vector3(Size);
        machine.Show("Body", models["Machine"]).GroundShade = 1.3f;
        var gear = machine.Show("Gear", models["Gear"], RampModels.GearPlace.InGame()).Entity;
        var arm = machine.Show("Lever", models["Arm"], RampModels.ArmPlace.InGame()).Entity;
        // The same angles as the first and last key of the hit motion, so that the lever doesn't
        // jump when it starts or ends. Change them together.
        arm.LocalAngles = new Vector3(-14, 0, 14);
        var moves = machine.Add<Animator>(it => it.Plan = Catalog.Load<AnimatorPlan>(MovesPath));
        var dial = AddDial(machine, out var number, out var lights);
        // A second dial in the same place, with a fixed text: 2.5 seconds rounded up to 3. Its
        // picture isn't kept, so nothing here changes its lights.
        var waiting = AddDial(machine, out var seconds, out _);
        seconds.Text = $"{MathF.Ceiling(Seconds)}";

        // Under the root and not under the machine: the machine's scale and turn don't reach the
        // sensor, and it doesn't go down when the machine sinks.
        var blows = Entity.New("Blows", root);
        // Narrow, so that each stroke leaves it again.
        blows.LocalPosition = place + new Vector3(.45f, 0, 0);
        blows.Layer = Targets.TargetLayers.Targets;
        blows.Add<Body>(body => body.Held = true);
        var struck = blows.AddSensor(new Vector3(.3f, 2.6f, .8f));
        var target = blows.Add<SliceTargetDefault>(it =>
        {
            // Any blade needs the same number of blows; it pays nothing itself.
            (it.isBoss, it.percentValue) = (true, 100f / Blows);
            (it.strength, it.rewardValue) = (0, 0);
            (it.showHealth, it.canAddSliceTarget, it.isImmuneHelper) = (false, false, true);
            it.hitSfx = SfxTypes.SfxHardHit;
        });
        var raising = root.Add<SliceTargetRampComponent>(it =>
        {
            (it.sliceTarget, it.sliceTargetCollider) = (target, struck);
            (it.gear, it.arm, it.mAnimator) = (gear, arm, moves);
            (it.alarmParent, it.fillText, it.fillImage) = (dial, number, lights);
            it.firstShotCloseObjectList = [waiting];
            it.gearTurnSFX = SfxData.Of("Sounds/SFX_RampClank");
            it.tikTokSfx = SfxData.Of("Sounds/SFX_RampClock");
            it.alarmBellSfx = SfxData.Of("Sounds/SFX_RampBell");
            it.successSfx = SfxData.Of("Sounds/SFX_RampWhole");
            it.materialList = [new Material(), new Material { Glow = .15f }];
            it.rendererList = [new() { mRenderer = gear.Get<Renderer>() }];
        });
        var settings = root.Add<RampVariableContainer>(it =>
        {
            // So much that the level of the blade adds nothing.
            (it.alarmDuration, it.health) = (Seconds, 100000);
            (it.sliceTargetRampComponent, it.sliceTargetBase) = (raising, target);
        });
        target.onBeforeBuiltEvent.Wire(settings.HealthChanged);
        // Each hit starts the .45 seconds of slowness anew. The kill ends them at once; without
        // that wire the run would stay slow until they are over.
        var slow = root.Add<SlowsRun>();
        target.onSwordHitEvent.Wire(slow.Strike);
        var sparks = AddSparks(machine);
        target.onSwordHitEvent.Wire(() => sparks.Play());
        target.onKilledEvent.Wire(slow.LetGo);
        machine.Add<MakesWay>(it => it.Struck = struck);
        return raising;
    }

    static Particles AddSparks(Entity machine)
    {
        var sparks = Entity.New("Sparks", machine);
        // The offset is added in the model's axes, before InGame converts the sum.
        sparks.LocalPosition = (RampModels.GearPlace + new Vector3(0, 0, .4f)).InGame();
        return sparks.Add<Particles>(it => Sprays.Describe(Spray.Stars, it));
    }

    /// <summary>The seconds amid lights that go out one by one.</summary>
    static Entity AddDial(Entity machine, out WorldText number, out Picture lights)
    {
        const float MetresPerUnit = .01f;
        var dial = Entity.New("Dial", machine);
        dial.LocalPosition = (RampModels.DialPlace + new Vector3(0, 0, .2f)).InGame();
        number = dial.Label("", Vector3.Zero, .95f, 0x3B2F86);
        var ring = Entity.New("Lights", dial);
        ring.Add<Area>(it =>
        {
            // In units, not metres: a radius of .5 metres would give 2 * .5 / .01 = 100 units,
            // which MetresPerUnit brings back to one metre across.
            it.Size = new Vector2(2 * RampModels.DialRadius / MetresPerUnit);
            it.MetresPerUnit = MetresPerUnit;
        });
        lights = ring.Add<Picture>(it => (it.Image, it.Fill) = ((Painter)PaintLights, 0));
        return dial;
    }

    static void PaintLights(Canvas canvas, Rect area, Picture picture)
    {
        float radius = area.Width / 2;
        // The cast rounds down, so a light goes out only when its whole twelfth is over: Filled at
        // .05 darkens none, at .5 lights 0 to 5, at 1 all twelve.
        int dark = (int)(picture.Filled * Lights);
        for (int i = 0; i < Lights; i++)
        {
            var (sine, cosine) = MathF.SinCos(MathF.Tau * i / Lights);
            var colour = Colour.Of(i < dark ? 0x6A5CB8 : 0x5CF08A);
            var place = area.Centre + new Vector2(sine, cosine) * (radius * .82f);
            canvas.Disc(place, radius * .1f, colour, colour);
        }
    }
}

/// <summary>Nobody can strike it any more: it sinks, so that the hand needn't go through it.</summary>
public sealed class MakesWay : Component
{
    const float Depth = 4.5f;
    const float Seconds = .45f;

    public Collider Struck = null!;

    bool isSinking;

    protected override void OnFrame()
    {
        // A removed collider counts as one that is off, and IsAlive is asked first so that On
        // isn't read from it. The flag lets the tween start once; without it each later frame
        // would start another.
        if (isSinking || Struck.IsAlive() && Struck.On)
            return;
        isSinking = true;
        Tween.MoveLocalY(Entity, -Depth, Seconds).With(Ease.InQuad);
    }
}

/*
 * Moves the hand sideways after the finger and tilts it by its own speed. Build makes the chain of
 * hand, arm, wrist and grip, hangs models and blade on the grip and gives the wrist to the
 * component. OnFrame turns the finger's place into a goal, eases towards it and takes the lean
 * from the way made. The goal outlives the touch, so a lifted finger doesn't stop the hand.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;

namespace Ashbrand.Bench;

/// <summary>The hand goes where the finger points, and the sword leans into the way.</summary>
public sealed class ExampleHand : Component
{
    const float Rest = .72f;
    static readonly Vector3 start = new(.45f, .6f, 6.3f);
    static readonly Vector3 wristPlace = new(0, -.3f, -.55f);

    public Entity Wrist = null!;

    /// <summary>Metres from the middle of the road.</summary>
    public float Reach = 1.6f;

    /// <summary>Metres by which the hand goes down for a stroke.</summary>
    public float Stoop = .75f;

    /// <summary>Seconds in which half of the way to the finger is made.</summary>
    public float HalfLife = .045f;

    /// <summary>Degrees for each metre a second sideways.</summary>
    public float Lean = 7;
    public float MostLean = 75;

    Vector3 goal = start;
    float lean;

    public static void Build(Entity runner)
    {
        var hand = Entity.New("Hand", runner);
        hand.LocalPosition = start;
        var arm = Entity.New("Arm", hand);
        arm.LocalPosition = new Vector3(0, 1.15f, 1);
        arm.LocalScale = new Vector3(Rest);
        Show(arm, "arm", ArmModel.Build);
        var wrist = Entity.New("Wrist", arm);
        wrist.LocalPosition = wristPlace;
        var grip = Entity.New("Grip", wrist);
        // Takes back the wrist's offset: the models stay in the arm's own coordinates, yet turn
        // around wristPlace when the wrist does.
        grip.LocalPosition = -wristPlace;
        Show(grip, "hand", HandModel.Build);
        var colours = SwordColours.Blue;
        Show(Entity.New("Pommel", grip), "pommel", () => SwordParts.Pommel(colours));
        Show(Entity.New("Handle", grip), "handle", () => SwordParts.Grip(colours));
        Show(Entity.New("Guard", grip), "guard", () => SwordParts.Guard(colours));
        Show(Entity.New("Blade", grip), "blade", () => SwordParts.BladeLow(colours));
        Show(Entity.New("Tip", grip), "tip", () => SwordParts.BladeTip(colours));
        BuildBlade(grip);
        hand.Add<ExampleHand>(component => component.Wrist = wrist);
    }

    static void Show(Entity entity, string name, Func<MeshBuilder> model) =>
        entity.Add<Renderer>(renderer => renderer.Mesh = model().ToMesh(name));

    /// <summary>
    /// Coins and props look for an ExampleHand above whatever touched them, so this collider has to
    /// stay below the hand.
    /// </summary>
    static void BuildBlade(Entity grip)
    {
        var blade = Entity.New("Edge", grip);
        blade.LocalPosition = new Vector3(0, 1.2f, 0);
        blade.Add<Trail>(trail =>
        {
            trail.Blade = new Vector3(0, 2.35f, 0);
            trail.Colours = Gradient.Of((0, Colour.Of(0x35DDFF)), (1, Colour.Of(0x5A3DFF, .8f)));
        });
        blade.Add<Collider>(collider =>
        {
            collider.Shape = new Box { Size = new Vector3(.5f, 2.6f, .3f) };
            collider.Centre = new Vector3(0, 1.1f, 0);
            collider.IsSensor = collider.Swept = true;
        });
    }

    protected override void OnFrame()
    {
        if (Pointer.IsDown)
        {
            // From -1 at X = 0 to 1 at the full width. The factor 1.2 lets the hand reach its
            // limit before the finger reaches the edge: a share of .5 gives .96 m, and from about
            // .83 on it is Reach.
            float share = Pointer.Position.X / Interface.Size.X * 2 - 1;
            goal = start with { X = Math.Clamp(share * Reach * 1.2f, -Reach, Reach) };
        }
        var before = Entity.LocalPosition;
        // The share of the way depends on the time passed and not on the number of frames: .045 s
        // makes half of it, .09 s three quarters, in one frame or in two.
        float made = 1 - MathF.Pow(.5f, Clock.Delta / HalfLife);
        var now = Mix.Of(before, goal, made);
        // Uses the lean of the frame before, since the new one needs the speed worked out below.
        Entity.LocalPosition = now with { Y = start.Y - Stoop * MathF.Abs(lean) / MostLean };
        float speed = Clock.Delta > 0 ? (now.X - before.X) / Clock.Delta : 0;
        // Leans against the motion: 4 m/s to the right aims at -28 degrees, and MostLean is met at
        // about 10.7 m/s.
        lean = Mix.Of(lean, Math.Clamp(-speed * Lean, -MostLean, MostLean), made);
        Entity.LocalAngles = new Vector3(24, 0, lean * .3f);
        Wrist.LocalAngles = new Vector3(6 + MathF.Abs(lean) * .5f, 0, lean * .85f);
    }
}

namespace Ashbrand.Engine;

/// A cloud of small things that fly, fall and fade. The fields say how each is born, how it lives
/// and how it looks; `Particles.Life` lets them live.
public sealed partial class Particles : Component
{
    // ---- when ----

    public bool PlaysAtStart = true;
    public bool Loops;

    /// Seconds in which it gives birth, and before the first one.
    public float Seconds = 1;
    public float Delay;

    /// Births in a second, and many at once.
    public float Rate;
    public List<ParticleBurst> Bursts = [];

    /// Never more than this at the same time.
    public int Most = 400;

    /// Templates carry it, since no caller removes them.
    public bool RemoveWhenDone;
    public float SpeedFactor = 1;

    // ---- birth ----

    public BirthShape Shape;

    /// Half the size of the shape; balls and discs take x.
    public Vector3 Extent = new(.1f);

    /// They fly along the entity's up axis, at most so many degrees away from it.
    public float Spread = 180;

    /// 1: straight away from the middle of the shape instead.
    public float Outwards;
    public Between Speed = new(2, 5);

    /// Meters a second of the world, added to each.
    public Vector3 Push;
    public Between Life = new(.3f, .6f);
    public Between Size = new(.05f, .14f);

    /// Degrees at birth, and degrees a second.
    public Between Turn = new(0, 360);
    public Between Spin;

    // ---- life ----

    public float Gravity;

    /// The share of its speed that it loses in a second, at first.
    public float Drag;

    /// How far it is blown about, in metres a second.
    public float Waver;

    /// Height of the world on which it comes to rest.
    public float Floor = float.NegativeInfinity;

    /// They move along with the entity.
    public bool Follows;

    // ---- look ----

    public Sprite Sprite;

    /// Small things instead of sprites.
    public Mesh? Mesh;
    public Colour StartColour = Colour.White;

    /// Each takes one of these at birth.
    public List<Colour> Palette = [];

    /// Colours and sizes are multiplied by these over a life from 0 to 1.
    public Gradient Colours = Gradient.Of(
        (0, Colour.White),
        (.5f, Colour.White),
        (1, Colour.White.Fade(0))
    );
    public Curve Sizes = Curve.Of((0, 1), (1, .3f));

    /// The edge of a glow; without one it has the colour of the middle.
    public Colour? Edge;

    /// 0 covers what lies behind, 1 only adds light.
    public float Light;

    /// Fast ones become needles: as long as their way in so many seconds.
    public float Stretch;

    /// What meshes shine by themselves.
    public float Glow;
}

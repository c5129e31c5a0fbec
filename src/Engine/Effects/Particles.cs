namespace Ashbrand.Engine;

/// <summary>
/// A cloud of small things that fly, fall and fade. The fields say how each is born, how it lives
/// and how it looks; `Particles.Life` lets them live.
/// </summary>
public sealed partial class Particles : Component
{
    // ---- when ----

    public bool PlaysAtStart = true;
    public bool Loops;

    /// <summary>Seconds in which it gives birth, and before the first one.</summary>
    public float Seconds = 1;
    public float Delay;

    /// <summary>Births in a second, and many at once.</summary>
    public float Rate;
    public List<ParticleBurst> Bursts = [];

    /// <summary>Never more than this at the same time.</summary>
    public int Most = 400;

    /// <summary>Templates carry it, since no caller removes them.</summary>
    public bool RemoveWhenDone;
    public float SpeedFactor = 1;

    // ---- birth ----

    public BirthShape Shape;

    /// <summary>Half the size of the shape; balls and discs take x.</summary>
    public Vector3 Extent = new(.1f);

    /// <summary>They fly along the entity's up axis, at most so many degrees away from it.</summary>
    public float Spread = 180;

    /// <summary>1: straight away from the middle of the shape instead.</summary>
    public float Outwards;
    public Between Speed = new(2, 5);

    /// <summary>Multiplies the speed at birth, for what gets stronger or weaker while it plays.</summary>
    public float SpeedShare = 1;

    /// <summary>Meters a second of the world, added to each.</summary>
    public Vector3 Push;
    public Between Life = new(.3f, .6f);
    public Between Size = new(.05f, .14f);

    /// <summary>Degrees at birth, and degrees a second.</summary>
    public Between Turn = new(0, 360);
    public Between Spin;

    // ---- life ----

    public float Gravity;

    /// <summary>The share of its speed that it loses in a second, at first.</summary>
    public float Drag;

    /// <summary>How far it is blown about, in metres a second.</summary>
    public float Waver;

    /// <summary>Height of the world on which it comes to rest.</summary>
    public float Floor = float.NegativeInfinity;

    /// <summary>They move along with the entity.</summary>
    public bool Follows;

    // ---- look ----

    public Sprite Sprite;

    /// <summary>Small things instead of sprites.</summary>
    public Mesh? Mesh;
    public Colour StartColour = Colour.White;

    /// <summary>Each takes one of these at birth.</summary>
    public List<Colour> Palette = [];

    /// <summary>Colours and sizes are multiplied by these over a life from 0 to 1.</summary>
    public Gradient Colours = Gradient.Of(
        (0, Colour.White),
        (.5f, Colour.White),
        (1, Colour.White.Fade(0))
    );
    public Curve Sizes = Curve.Of((0, 1), (1, .3f));

    /// <summary>The edge of a glow; without one it has the colour of the middle.</summary>
    public Colour? Edge;

    /// <summary>0 covers what lies behind, 1 only adds light.</summary>
    public float Light;

    /// <summary>Fast ones become needles: as long as their way in so many seconds.</summary>
    public float Stretch;

    /// <summary>What meshes shine by themselves.</summary>
    public float Glow;
}

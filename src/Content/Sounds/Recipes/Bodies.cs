namespace Ashbrand.Content.Sounds;

/// <summary>
/// The things of the game, described by how they ring. Wood dies at once and loses its highs first,
/// glass is high and short, metal has many partials that fit no scale, bells have partials that do.
/// </summary>
public static class Bodies
{
    public static readonly Resonator Wood = new(
        new Partial(1, 1, .16f),
        new Partial(2.42f, .5f, .08f),
        new Partial(4.1f, .3f, .045f),
        new Partial(6.7f, .15f, .025f)
    );

    /// <summary>A barrel: the air inside answers below the staves.</summary>
    public static readonly Resonator HollowWood = new(
        new Partial(1, .7f, .3f),
        new Partial(1.98f, .8f, .2f),
        new Partial(3.3f, .5f, .12f),
        new Partial(5.2f, .3f, .06f)
    );

    /// <summary>A tube closed at one end knows only the odd multiples.</summary>
    public static readonly Resonator Bamboo = new(
        new Partial(1, 1, .17f),
        new Partial(3, .4f, .08f),
        new Partial(5, .2f, .04f),
        new Partial(7.1f, .1f, .02f)
    );

    public static readonly Resonator Glass = new(
        new Partial(1, 1, .3f),
        new Partial(2.32f, .6f, .2f),
        new Partial(4.25f, .3f, .1f),
        new Partial(6.63f, .12f, .05f)
    );

    /// <summary>Thin bent metal: armour, cans, taps.</summary>
    public static readonly Resonator Plate = new(
        new Partial(1, .8f, .5f),
        new Partial(1.51f, .7f, .42f),
        new Partial(2.28f, 1, .36f),
        new Partial(2.93f, .6f, .28f),
        new Partial(3.87f, .45f, .2f),
        new Partial(5.17f, .3f, .13f),
        new Partial(6.9f, .15f, .08f)
    );

    /// <summary>
    /// A long bar that swings freely. Each partial comes twice, a little apart, so that it shimmers.
    /// The strongest one counts as 1: it can be tuned, while the others keep their metallic distance.
    /// </summary>
    public static readonly Resonator Blade = new(
        new Partial(.363f, .45f, 1),
        new Partial(.365f, .3f, .9f),
        new Partial(1, .8f, 1),
        new Partial(1.004f, .5f, .9f),
        new Partial(1.961f, .6f, .7f),
        new Partial(1.967f, .4f, .6f),
        new Partial(3.241f, .25f, .3f)
    );

    /// <summary>A warm bell. All partials are octaves and fifths: it stays pure at any pitch.</summary>
    public static readonly Resonator Bell = new(
        new Partial(1, 1, .8f),
        new Partial(2, .45f, .5f),
        new Partial(3, .25f, .3f),
        new Partial(4, .15f, .2f),
        new Partial(6, .08f, .1f)
    );

    public static readonly Resonator Coin = new(
        new Partial(1, 1, .5f),
        new Partial(2, .3f, .35f),
        new Partial(2.76f, .16f, .14f),
        new Partial(5.4f, .1f, .06f)
    );

    public static readonly Resonator Marimba = new(
        new Partial(1, 1, .32f),
        new Partial(4, .25f, .09f),
        new Partial(9.8f, .06f, .03f)
    );
}

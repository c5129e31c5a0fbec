namespace Ashbrand.Content.Sectors;

/// <summary>
/// Where the things on a road stand, in shares of its length; a drawing has the place of a gift. Who gives a
/// road another course moves its posts too: measure with tools/Steering whether players still win it.
/// </summary>
public readonly record struct Course(
    float FirstGate,
    float SecondGate,
    float Wheel,
    float Drawing,
    float Portal,
    float FirstMoment,
    float SecondMoment
)
{
    static readonly Course[] all =
    [
        new(.1f, .5f, 2 / 3f, .27f, .78f, .36f, .84f),
        new(.14f, .4f, .58f, .72f, .74f, .28f, .88f),
        new(.1f, .74f, .56f, .25f, .42f, .4f, .88f),
        new(.1f, .72f, .46f, .25f, .6f, .3f, .86f),
        new(.14f, .58f, .32f, .72f, .74f, .46f, .88f),
        new(.18f, .62f, .76f, .4f, .46f, .3f, .9f),
    ];

    /// <summary>The first one is A.</summary>
    public static Course Of(string letter) => all[letter[0] - 'A'];
}

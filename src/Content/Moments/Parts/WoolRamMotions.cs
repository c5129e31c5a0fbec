using Ashbrand.Game.Presentation;

namespace Ashbrand.Content.Moments;

/// <summary>
/// How the baron moves. A throw begins with the arm drawn back and ends like that, with the next ball in the
/// hand, so that one always sees it come.
/// </summary>
static class WoolRamMotions
{
    public const string Leap = "Leap";

    /// <summary>Of the figure, which the leap presses and stretches.</summary>
    public const float Size = 1.12f;

    public static AnimatorPlan Plan() =>
        new()
        {
            Layers =
            [
                new("Baron")
                {
                    States = [new("Rest", Rest()), new("Throw", Throw()), new(Leap, LeapAway())],
                    Changes = [new("Throw", "Rest") { After = 1 }],
                },
            ],
        };

    static Motion Rest() =>
        new Motion { Length = 1.2f, Loops = true }
            .Turn("Arm", (0, 38, 0, -20), (.6f, 44, 0, -22), (1.2f, 38, 0, -20))
            .Turn("Other arm", (0, -66, 0, 40), (.6f, -70, 0, 44), (1.2f, -66, 0, 40))
            .Turn("Head", (0, -9, 0, -5), (.6f, -6, 0, 4), (1.2f, -9, 0, -5))
            .Turn("Figure", (0, 5, 0, 0), (.6f, 7, 0, 0), (1.2f, 5, 0, 0));

    /// <summary>Over the head and down, in the tenth of a second that a ball stays in the hand.</summary>
    static Motion Throw() =>
        new Motion { Length = 1.15f }
            .Turn(
                "Arm",
                (0, 38, 0, -20),
                (.1f, -138, 0, -4),
                (.2f, -146, 0, 0),
                (.35f, -100, 0, -10),
                (.6f, -30, 0, -30),
                (.9f, 50, 0, -22),
                (1.15f, 38, 0, -20)
            )
            .Turn(
                "Other arm",
                (0, -66, 0, 40),
                (.15f, 20, 0, 50),
                (.5f, -20, 0, 50),
                (.9f, -70, 0, 44),
                (1.15f, -66, 0, 40)
            )
            .Turn("Head", (0, -9, 0, -5), (.15f, -20, 0, 0), (.6f, -4, 0, 6), (1.15f, -9, 0, -5))
            .Turn("Figure", (0, 5, 0, 0), (.12f, -14, 0, 0), (.5f, -3, 0, 0), (1.15f, 5, 0, 0))
            .Show("Held", (0, false), (.55f, true))
            .Call<Animator>(0, static _ => PlayFx.Play("SFX_YarnThrow", false));

    /// <summary>Down into his knees, and in one bound over the edge of the road.</summary>
    static Motion LeapAway() =>
        new Motion { Length = 1.6f }
            .Scale(
                "Figure",
                (0, Size, Size, Size),
                (.14f, 1.3f, .8f, 1.3f),
                (.26f, 1, 1.3f, 1),
                (.5f, Size, Size, Size)
            )
            .Move(
                "Figure",
                (0, 0, 0, 0),
                (.16f, 0, 0, 0),
                (.55f, 2.6f, 3.2f, .4f),
                (.9f, 5.2f, 1.6f, .8f),
                (1.6f, 8.5f, -14, 1.4f)
            )
            .Move(
                "Basket",
                (0, -2.3f, 0, -1.2f),
                (.3f, -2.3f, 0, -1.2f),
                (.6f, -3.4f, 1, -1.2f),
                (1.2f, -5.5f, -10, -1.2f)
            )
            .Turn("Basket", (0, 0, 0, 0), (.3f, 0, 0, 0), (1.2f, 0, 0, 200))
            .Turn("Figure", (0, 5, 0, 0), (.16f, -6, 0, 0), (.55f, 0, 0, -30), (1.6f, 0, 0, -300))
            .Turn("Arm", (0, 38, 0, -20), (.3f, 0, 0, -60), (1.6f, 0, 0, -50))
            .Turn("Other arm", (0, -66, 0, 40), (.3f, 0, 0, 60), (1.6f, 0, 0, 50))
            .Show("Figure", (0, true), (1.58f, false))
            .Show("Basket", (0, true), (1.18f, false))
            .Call<Particles>("Fluff", .2f, static it => it.Play());
}

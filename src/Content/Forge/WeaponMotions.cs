/*
 * Builds the one animator plan for a weapon on show, held in a static field that users of the plan
 * share. Its single layer has a looping Float state and a half-second Jump state, both of which
 * drive the child named "Hover", so an entity that uses the plan needs a child of that name.
 */
namespace Ashbrand.Content.Forge;

/// <summary>The weapon on display floats, and jumps when it is exchanged.</summary>
static class WeaponMotions
{
    public static readonly AnimatorPlan Plan = new()
    {
        Layers =
        [
            new("Base")
            {
                // Jump ends at height -.05 and scale 1, and Float begins and ends at height -.05.
                // Keep these values equal, or the weapon snaps when Jump gives way to Float or the
                // loop starts over.
                States =
                [
                    new(
                        "Float",
                        new Engine.Motion { Length = 3.2f, Loops = true }.Move(
                            "Hover",
                            (0, 0, -.05f, 0),
                            (1.6f, 0, .05f, 0),
                            (3.2f, 0, -.05f, 0)
                        )
                    ),
                    new(
                        "Jump",
                        new Engine.Motion { Length = .5f }
                            .Move("Hover", (0, 0, -.4f, 0), (.25f, 0, .35f, 0), (.5f, 0, -.05f, 0))
                            .Scale(
                                "Hover",
                                (0, .4f, .4f, .4f),
                                (.25f, 1.12f, 1.12f, 1.12f),
                                (.5f, 1, 1, 1)
                            )
                    ),
                ],
                Changes =
                [
                    new("", "Jump", If.Is("Jump")) { Seconds = 0 },
                    new("Jump", "Float") { After = 1 },
                ],
            },
        ],
    };
}

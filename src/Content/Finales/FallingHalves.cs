using Ashbrand.Game.Runner;

namespace Ashbrand.Content.Finales;

/// <summary>
/// What becomes of a corridor's segment that is cut through: its halves turn their bright cut faces to
/// the player, slide aside and fall off the road. The sword and what comes next stay in sight.
/// </summary>
static class FallingHalves
{
    public const float Seconds = 1.2f;

    const float Turn = 48;
    const float TurnSeconds = .35f;
    const float SpeedAside = 6;
    const float Rise = .8f;

    /// <summary>Seconds that the halves slide on the road.</summary>
    const float SlideSeconds = .3f;
    const float Gravity = 18;
    const float Roll = 110;
    const float NameSeconds = .2f;

    /// <summary>`age` is the time since it came apart.</summary>
    public static void Place(HighScoreSegment segment, float age, bool isNamed)
    {
        Place(segment.LeftRenderer!.Entity, -1, age);
        var right = segment.RightRenderer!.Entity;
        Place(right, 1, age);
        var text = segment.ScoreField!;
        if (isNamed)
        {
            // It lies on both halves.
            float opacity = Math.Clamp(1 - age / NameSeconds, 0, 1);
            text.Colour = text.Colour with { A = opacity };
            text.Edge = text.Edge with { A = opacity };
        }
        else if (age > SlideSeconds)
            text.Entity.Shown = false;
        else
            text.Entity.LocalPosition += Vector3.UnitX * (SpeedAside * Clock.Delta);
    }

    static void Place(Entity half, int side, float age)
    {
        float falling = MathF.Max(age - SlideSeconds, 0);
        half.LocalPosition = new Vector3(
            side * SpeedAside * age,
            Rise * age - Gravity / 2 * falling * falling,
            0
        );
        float turn = Ease.OutCubic.At(Math.Clamp(age / TurnSeconds, 0, 1)) * Turn;
        half.LocalAngles = new Vector3(0, -side * turn, -side * Roll * falling);
    }
}

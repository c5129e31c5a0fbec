namespace Ashbrand.Game.Targets;

/// <summary>
/// Lets something jump to its place, and shake itself when it lands.
/// </summary>
public static class ItemJump
{
    const float ShakeSeconds = .15f;
    const int Swings = 3;
    static readonly Vector3 shake = new(0, 0, 2);

    public static Tween To(
        Entity item,
        Vector3 place,
        float height,
        int hops,
        float seconds,
        Action landed
    ) =>
        Tween
            .Jump(item, place, height, hops, seconds)
            .With(Ease.Linear)
            .WhenDone(() =>
                Tween.PunchAngles(item, shake, ShakeSeconds, Swings, 1).WhenDone(landed)
            );
}

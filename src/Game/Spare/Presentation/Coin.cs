/*
 * Rests until `Build` hands over an amount or a callback. From then on each frame first runs down
 * `delay` while `velocity` and gravity move the coin, and afterwards `Fly` takes it to the target,
 * shrinks it near the end, pays through the callback and removes the entity.
 */
namespace Ashbrand.Game.Presentation;

/// <summary>A coin that content places: it jumps up, flies to a target and pays there.</summary>
public sealed class Coin : Component
{
    const float DelaySpeed = 5;
    const float Gravity = 5.5f;
    const float FlySpeed = 2;

    /// <summary>Share of the way after which the coin shrinks.</summary>
    const float ShrinkShare = .85f;

    Vector3 targetPos;
    Vector3? startPos;
    Vector2 velocity;
    float delay;
    float timer;
    int addAmount;

    public Action<int>? OnCoinScored { get; set; }

    protected override void OnFrame()
    {
        if (OnCoinScored == null && addAmount == 0)
            return;
        // Runs down by 5 a second, so a drawn delay of 1 lasts .2 seconds.
        delay -= DelaySpeed * Clock.Delta;
        if (delay > 0)
        {
            velocity.Y -= Gravity * Clock.Delta;
            Entity.LocalPosition += new Vector3(velocity, 0);
            return;
        }
        // Taken once, on the first frame of flight, so the coin leaves from where the jump ended.
        Fly(startPos ??= Entity.LocalPosition);
    }

    void Fly(Vector3 start)
    {
        // Grows by 2 a second, so the flight takes half a second; at .925 the scale is down to .5.
        timer += FlySpeed * Clock.Delta;
        Entity.LocalPosition = Mix.Of(start, targetPos, timer);
        if (timer > ShrinkShare)
            Entity.LocalScale =
                Vector3.One * (1 - MathF.Min((timer - ShrinkShare) / (1 - ShrinkShare), 1));
        if (timer <= 1)
            return;
        // Cleared before the callback runs, so the guard in `OnFrame` holds and the amount is paid
        // once.
        var score = OnCoinScored;
        int amount = addAmount;
        OnCoinScored = null;
        addAmount = 0;
        score?.Invoke(amount);
        Entity.Remove();
    }

    /// <summary>Places are relative to the parent.</summary>
    public void Build(
        Vector3 pos,
        Vector3 target,
        int addAmount,
        bool spread,
        bool useGravity,
        Action<int>? onScoreAction,
        object? coinSprite = null
    )
    {
        this.addAmount = addAmount;
        targetPos = target;
        startPos = null;
        timer = 0;
        OnCoinScored = onScoreAction;
        if (coinSprite != null && Get<Picture>() is { } picture)
            picture.Image = coinSprite;
        Entity.LocalPosition = pos;
        float most = spread ? 2 : 1;
        velocity = useGravity
            ? new Vector2(Dice.Float(-most, most), Dice.Float(-most, most)) * 2
            : default;
        delay = useGravity ? Dice.Float(.5f, 1.5f) : 0;
    }
}

using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Battle;

/// <summary>Lets a fighter step to and fro between two points.</summary>
public sealed class BattleMover : PacedMotion
{
    const float LeastPace = .5f;
    const float MostPace = 1.5f;

    /// <summary>Without one it moves itself.</summary>
    public Entity? target;
    public Entity? movePoint1;
    public Entity? movePoint2;

    /// <summary>Ways in a second.</summary>
    public float speed = 1;

    /// <summary>Another pace after each turn.</summary>
    public bool useRandomSpeed;
    public float minRandomSpeed;
    public float maxRandomSpeed;

    /// <summary>Where it is between the points, by share of the way.</summary>
    public Curve curve = Curve.Of((0, 0), (1, 1));

    Vector3 start;
    Vector3 end;
    float place;
    float destination = 1;

    public float SpeedMultiplier { get; set; } = 1;
    public bool CanMove { get; set; } = true;

    protected override void OnCreated()
    {
        if (minRandomSpeed == 0 && maxRandomSpeed == 0)
            (minRandomSpeed, maxRandomSpeed) = (speed * LeastPace, speed * MostPace);
        target ??= Entity;
        start = (movePoint1 ?? Entity).Position;
        end = (movePoint2 ?? Entity).Position;
    }

    protected override void OnLateFrame()
    {
        if (updateType == UpdateType.Late)
            Move(Clock.Delta);
    }

    protected override void Move(float seconds)
    {
        if (!CanMove)
            return;
        float way = speed * seconds * SpeedMultiplier;
        place += Math.Clamp(destination - place, -way, way);
        if (place is 0 or 1)
        {
            destination = 1 - place;
            if (useRandomSpeed)
                speed = Dice.Float(minRandomSpeed, maxRandomSpeed);
        }
        target!.Position = Vector3.Lerp(start, end, Math.Clamp(curve.At(place), 0, 1));
    }
}

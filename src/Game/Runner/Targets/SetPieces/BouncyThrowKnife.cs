using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

/// <summary>
/// Waits in a stack, and once thrown it skims along the road from edge to edge until it has no speed left.
/// </summary>
public sealed class BouncyThrowKnife : Component
{
    /// <summary>Of the road, from its middle.</summary>
    const float Edge = 1.5f;
    const float SpinFactor = 12;

    const float Spacing = .75f;

    public Rotator? rotator;

    /// <summary>Seen in flight, and what cuts.</summary>
    public Entity? knife;

    float currentSpeed = 6;
    float startSpeed;
    float activeTime;
    bool isThrown;
    Tween? flight;
    Tween? shrinking;
    Tween? slide;
    Tween? wobble;

    /// <summary>Degrees to the right of the road.</summary>
    public float MoveAngle { get; set; }
    public float Damage { get; set; }

    public void Init(float damage, float activeTime, float knifeSpeed)
    {
        currentSpeed = startSpeed = knifeSpeed;
        (this.activeTime, Damage) = (activeTime, damage);
    }

    protected override void OnRemoved()
    {
        foreach (var tween in new[] { flight, shrinking, slide, wobble })
            tween.Stop();
    }

    /// <summary>Throws it, once.</summary>
    public void ExecuteHit(float moveAngle)
    {
        if (isThrown)
            return;
        isThrown = true;
        slide.Stop();
        Entity.MoveToLevel();
        knife?.Shown = true;
        rotator?.RotateAngle *= SpinFactor;
        MoveAngle = moveAngle;
        flight = Tween.Value(startSpeed, 0, activeTime, Fly).With(Ease.InCubic).WhenDone(Vanish);
    }

    void Fly(float speed)
    {
        var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(MoveAngle));
        bool wasOnRoad = MathF.Abs(Entity.Position.X) <= Edge;
        Entity.Move(new Vector3(sine, 0, cosine) * (currentSpeed * Clock.Delta));
        float x = Entity.Position.X;
        if (MathF.Abs(x) > Edge)
        {
            MoveAngle = -MoveAngle;
            // After a long frame it would tremble out there.
            if (wasOnRoad)
                Entity.SetX(MathF.CopySign(Edge, x));
        }
        currentSpeed = speed;
    }

    void Vanish() =>
        shrinking = Tween.Scale(Entity, .1f, .2f).With(Ease.InOutCubic).WhenDone(Entity.Remove);

    /// <summary>To this place of the stack, from below.</summary>
    public void MoveDown(int i)
    {
        slide.Stop();
        slide = Tween.MoveLocalY(Entity, i * Spacing, .5f).With(Ease.InCubic);
    }

    /// <summary>The curve gives its size at the times 0 to 1.</summary>
    public void HitBounce(Curve curve)
    {
        wobble.Stop();
        wobble = Tween
            .Value(0, 1, .5f, share => Entity.LocalScale = new Vector3(curve.At(share)))
            .With(Ease.Linear)
            .WhenDone(() => Entity.LocalScale = Vector3.One);
    }
}

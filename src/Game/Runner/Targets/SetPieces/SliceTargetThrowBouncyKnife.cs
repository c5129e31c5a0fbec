using Ashbrand.Game.Presentation;

namespace Ashbrand.Game.Targets;

/// <summary>Throws a knife of its stack every few hits. The last one ends the target.</summary>
public sealed class SliceTargetThrowBouncyKnife : Component
{
    const float SecondsOfRoot = 6;

    /// <summary>With 0 it never throws.</summary>
    public int hitCountPerKnife = 1;
    public float knifeDamage = 5;
    public float knifeActiveTime = 3;
    public float knifeSpeed = 10;

    /// <summary>Each turned to where a knife may fly; at least as many as there are knives.</summary>
    public List<Entity> anglesPoints = [];
    public SliceTargetDefault sliceTarget = null!;

    /// <summary>The next one first.</summary>
    public List<BouncyThrowKnife> throwKnifes = [];

    /// <summary>Holds the stack.</summary>
    public Entity? throwRoot;
    public SfxData? throwBouncyKnifeSfx;
    public SfxData? hitSfx;

    /// <summary>How the next knife wobbles at a hit that throws none.</summary>
    public Curve hitBounceCurve = Curve.Of((0, 1), (.3f, 1.2f), (1, 1));

    int hits;

    protected override void OnCreated()
    {
        sliceTarget.IsImmuneToThrowKnife = true;
        sliceTarget.onSwordHitEvent.Add(ThrowKnife);
        foreach (var knife in throwKnifes)
            knife.Init(knifeDamage, knifeActiveTime, knifeSpeed);
    }

    public void ThrowKnife()
    {
        hits++;
        if (hitCountPerKnife == 0 || hits % hitCountPerKnife != 0)
        {
            if (throwKnifes.Count > 0)
                throwKnifes[0].HitBounce(hitBounceCurve);
            hitSfx?.PlaySfx();
            return;
        }
        if (throwKnifes.Count == 0)
        {
            sliceTarget.onSwordHitEvent.Remove(ThrowKnife);
            return;
        }
        var knife = throwKnifes[0];
        throwKnifes.RemoveAt(0);
        knife.ExecuteHit(DrawAngle());
        throwBouncyKnifeSfx?.PlaySfx();
        for (int i = 0; i < throwKnifes.Count; i++)
            throwKnifes[i].MoveDown(i);
        if (throwKnifes.Count == 0)
            End();
    }

    /// <summary>Straight ahead when there are too few.</summary>
    float DrawAngle()
    {
        if (anglesPoints.Count == 0)
            return 0;
        int drawn = Dice.Int(0, anglesPoints.Count);
        float angle = anglesPoints[drawn].LocalAngles.Y;
        anglesPoints.RemoveAt(drawn);
        return angle;
    }

    void End()
    {
        throwRoot?.MoveToLevel();
        throwRoot?.RemoveAfter(SecondsOfRoot);
        sliceTarget.CurrentHealth = 0;
    }
}

namespace Ashbrand.Game.Targets;

/// <summary>The way past a ramp: whoever takes it sees the ramp fall apart.</summary>
public sealed class RampFailChoice : RampTrigger
{
    const float SecondsWhole = 1;

    /// <summary>Radians a second.</summary>
    const float MostSpin = 1;
    const float ShrinkSeconds = .5f;
    const float FlySeconds = 2;
    const float DipWay = 1;
    const float FlyWay = 10;

    /// <summary>The way up, which is closed then.</summary>
    public Entity? otherChoice;

    /// <summary>What stands of the ramp.</summary>
    public List<Entity> rampRoadList = [];

    /// <summary>What lies above the ramp; it dips and flies away.</summary>
    public Entity? upParent;
    public List<Entity> rampDownTriggerList = [];

    protected override void Fire()
    {
        foreach (var trigger in rampDownTriggerList)
            trigger.Shown = false;
        foreach (var piece in rampRoadList)
            if (piece.IsAlive() && piece.Shown)
                Drop(piece);
        otherChoice?.Shown = false;
        if (upParent.IsAlive())
            SendAway(upParent);
    }

    static void Drop(Entity piece)
    {
        piece.Add<Collider>();
        var turn = new Vector3(Dice.Float(-1, 1), 0, Dice.Float(-1, 1));
        piece.Add<Body>().Spin = turn * MostSpin;
        Tween
            .Scale(piece, .1f, ShrinkSeconds)
            .With(Ease.InCubic)
            .After(SecondsWhole)
            .WhenDone(piece.Remove);
    }

    static void SendAway(Entity thing)
    {
        float height = thing.Position.Y;
        Sequence
            .New()
            .Then(Tween.MoveY(thing, height - DipWay, FlySeconds))
            .Then(Tween.MoveY(thing, height + FlyWay, FlySeconds))
            .After(SecondsWhole);
    }
}

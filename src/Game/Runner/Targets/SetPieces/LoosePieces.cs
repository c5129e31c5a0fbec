namespace Ashbrand.Game.Targets;

/// <summary>Pushes a loose part away from a point.</summary>
public record struct PieceForce(float Strength, float Range, float Lift);

/// <summary>How parts of the big things on the road come off.</summary>
static class LoosePieces
{
    const float Seconds = 5;

    public static void Release(this Body piece)
    {
        piece.HasGravity = true;
        piece.Touches = true;
        piece.Held = false;
    }

    /// <summary>It leaves its owner, and the road some seconds later. One that is gone changes nothing.</summary>
    public static void Throw(this Body? piece, Vector3 from, PieceForce force)
    {
        if (!piece.IsAlive())
            return;
        piece.Entity.SetParent(null);
        piece.Release();
        piece.Explode(from, force.Strength, force.Range, force.Lift, Push.Speed);
        Tween.Delay(Seconds, piece.RemoveEntity);
    }

    public static void RemoveEntity(this Component? thing)
    {
        if (thing.IsAlive())
            thing.Entity.Remove();
    }

    /// <summary>Away from whatever ends before it does, as the root of the run.</summary>
    public static void MoveToLevel(this Entity entity) =>
        entity.SetParent(Shell.Singleton.Get<Flow.Level>()?.Entity);
}

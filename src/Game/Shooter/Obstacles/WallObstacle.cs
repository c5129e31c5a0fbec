namespace Ashbrand.Game.Shooter;

/// <summary>A wall with a number: shot down to nothing it bursts into its pieces.</summary>
public sealed class WallObstacle : BaseObstacle
{
    const float PieceSeconds = 1;
    const float Lift = 1;

    public float health = 10;

    // Around the number.
    public string prefix = "";
    public string suffix = "";
    public WorldText? countText;

    /// <summary>It bursts away from a point one metre before this one.</summary>
    public Entity? breakOrigin;

    /// <summary>The whole wall, shown until it breaks.</summary>
    public Entity? onePiece;
    public List<Body> pieceList = [];

    /// <summary>All that stops the player or a bullet.</summary>
    public List<Collider> colliderList = [];
    public float explosionForce;
    public float explosionRadius;

    protected override void BulletTriggerEnter(float damage)
    {
        base.BulletTriggerEnter(damage);
        if (health <= 0)
            return;
        health = MathF.Max(health - damage, 0);
        if (health == 0)
            Break();
        WriteHealth();
    }

    void WriteHealth() =>
        countText?.Text = prefix + Numbers.Text(MathF.Floor(health), "0") + suffix;

    void Break()
    {
        foreach (var collider in colliderList)
            collider.On = false;
        onePiece?.Shown = false;
        var origin = (breakOrigin ?? Entity).Position - Vector3.UnitZ;
        foreach (var piece in pieceList)
        {
            piece.Entity.Shown = true;
            piece.HasGravity = true;
            piece.Held = false;
            piece.Explode(origin, explosionForce, explosionRadius, Lift, Push.Speed);
            piece.Entity.RemoveAfter(PieceSeconds);
        }
    }
}

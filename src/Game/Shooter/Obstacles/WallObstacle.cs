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

/// <summary>One stone of a wall. A bullet knocks it out; until then it throws the player back.</summary>
public sealed class WallPieceObstacle : BaseObstacle
{
    const float Away = 10;
    const float SizeLoose = .7f;

    public Entity? crashParticle;

    protected override void OnCreated()
    {
        base.OnCreated();
        Get<Body>()?.HasGravity = false;
        Get<Collider>()?.IsSensor = true;
    }

    protected override void PlayerTriggerEnter(PlayerManager player) =>
        player.TakeDamage(damageValue, goBack: true);

    protected override void BulletTriggerEnter(float damage)
    {
        base.BulletTriggerEnter(damage);
        crashParticle?.Copy(Entity.Parent, Entity.Position);
        LeaveDetectors();
        bulletDetector?.Remove();
        Get<Collider>()?.IsSensor = false;
        Entity.LocalScale = new Vector3(SizeLoose);
        if (Get<Body>() is not { } body)
            return;
        body.Held = false;
        body.HasGravity = true;
        body.LockedMoves = body.LockedTurns = Vector3.Zero;
        body.Add(new Vector3(Dice.Float(-1, 1) * Away, 0, Away), Push.Speed);
    }
}

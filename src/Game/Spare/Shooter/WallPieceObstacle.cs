namespace Ashbrand.Game.Shooter;

/// <summary>
/// One stone of a wall. A bullet knocks it out; until then it throws the player back.
/// Nobody calls it.
/// </summary>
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

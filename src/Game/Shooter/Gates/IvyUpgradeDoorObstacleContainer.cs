/*
 * Drops ivy strands as the gate's health falls. The gate lowers the health first, then calls
 * BulletHit, and DestroyObstacle once nothing is left; both take strands off the front of the list
 * through BreakNext.
 */
using Ashbrand.Game.Presentation;

namespace Ashbrand.Game.Shooter;

/// <summary>A curtain of ivy that is shot away strand by strand.</summary>
public sealed class IvyUpgradeDoorObstacleContainer : BaseUpgradeDoorObstacleContainer
{
    const float SecondsToStay = 3;

    public SfxData? bulletHitSfx;

    /// <summary>The first one falls first.</summary>
    public List<IvyDoorBreak> ivyObjects = [];

    int brokenIvyCount;

    public override void BulletHit()
    {
        if (!IsActive)
            return;
        bulletHitSfx?.PlaySfx();
        // A total, rounded down: with 10 bodies and health down from 100 to 75, 2 strands must
        // have fallen since the start.
        int wanted = (int)(LostShare * objectRigidbodyList.Count);
        while (brokenIvyCount < wanted && ivyObjects.Count > 0)
            BreakNext();
    }

    public override void DestroyObstacle()
    {
        IsActive = false;
        while (ivyObjects.Count > 0)
            BreakNext();
        Later(SecondsToStay, () => Entity.Shown = false);
        breakSfx?.PlaySfx();
    }

    void BreakNext()
    {
        var piece = ivyObjects[0];
        ivyObjects.RemoveAt(0);
        brokenIvyCount++;
        piece.OnBreak.Raise();
        // A strand without a body is already off the list and counted, so the callers' loops still
        // end.
        if (piece.Body is not { } body)
            return;
        body.Held = false;
        Push(body);
        body.AddTurn(new Vector3(0, Dice.Float(-20, 20), Dice.Float(-10, 10)), Engine.Push.Impulse);
    }
}

/// <summary>One strand.</summary>
public sealed class IvyDoorBreak : Component
{
    public Listeners OnBreak = new();

    public Body? Body => Get<Body>();
}

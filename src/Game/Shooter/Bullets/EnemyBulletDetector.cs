using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Shooter;

/// <summary>Lets the player shoot down a bullet that flies at him. His own one flies on.</summary>
public sealed class EnemyBulletDetector : Component
{
    public Bullet? myBullet;

    /// <summary>A template.</summary>
    public Entity? hitParticle;

    bool isDone;

    protected override void OnSwitchedOn() => isDone = false;

    protected override void OnSensorBegan(in Contact contact)
    {
        if (End(contact))
            hitParticle?.Copy(Entity.Parent, Entity.Position);
    }

    protected override void OnSensorEnded(in Contact contact) => End(contact);

    bool End(in Contact contact)
    {
        if (isDone || !VelmorObjectHelper.TryToGetObj<Bullet>(contact.Entity.Id, out var other))
            return false;
        if (other == myBullet)
            return false;
        isDone = true;
        myBullet?.Trigger();
        return true;
    }
}

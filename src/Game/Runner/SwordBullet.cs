namespace Ashbrand.Game.Runner;

/// What the cannon shoots.
public class SwordBullet : Component
{
    public void Trigger(bool playParticle) { }
}

namespace Ashbrand.Game.Presentation;

/// <summary>Plays particles beside a target on its way across the road. Nobody calls it.</summary>
public sealed class ParticlePositionSetter : Component
{
    public Entity? target;
    public Particles? particle;

    public void UpdatePosition()
    {
        if (target == null || particle == null)
            return;
        particle.Entity.SetX(target.Position.X);
        particle.Play();
    }
}

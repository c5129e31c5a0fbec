/*
 * Holds whether a part's model burns: once `EnableOnFire` sets the flag, nothing here clears it.
 */
namespace Ashbrand.Game.Sword;

/// The model of one part.
public class SwordPartBase : Component
{
    public bool IsOnFire { get; private set; }

    public void EnableOnFire() => IsOnFire = true;

    public void EnableColliders() { }

    public void DisableColliders() { }

    public void Break() { }
}

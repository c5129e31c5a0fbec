/*
 * Switches the wheels' rotators off on creation, and on when SwordHelperController initializes the
 * cannon.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>The cannon's wheels stand still until the run begins.</summary>
public sealed class SwordHelperTireController : Component
{
    public List<Rotator> tireRotatorList = [];

    bool isInitialized;

    protected override void OnCreated()
    {
        // If Initialize has already run by now, the wheels have to keep turning, so they are left
        // alone.
        if (!isInitialized)
            ChangeTireRotatorStatus(false);
    }

    public void Initialize()
    {
        ChangeTireRotatorStatus(true);
        isInitialized = true;
    }

    public void ChangeTireRotatorStatus(bool status)
    {
        foreach (var rotator in tireRotatorList)
            rotator.On = status;
    }
}

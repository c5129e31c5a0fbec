/*
 * Lets a caller replace the swing type that the changer holds as its target.
 */
using Ashbrand.Game.Runner;

namespace Ashbrand.Game.Targets;

public sealed partial class StanceChanger
{
    public void ChangeTargetStance(SwingTypes targetSwing) => targetSwingType = targetSwing;
}

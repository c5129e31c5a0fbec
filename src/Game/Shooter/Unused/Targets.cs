/*
 * Runs the shader value from start to end within one second.
 */
namespace Ashbrand.Game.Shooter;

public sealed partial class SliceTargetShaderSetter
{
    const float SecondsOfOneTime = 1;

    public void Hit() => Tween.Value(startValue, endValue, SecondsOfOneTime, Set);
}

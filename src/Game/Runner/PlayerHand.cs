namespace Ashbrand.Game.Runner;

/// The animated hand that holds the sword.
public class PlayerHand : Component
{
    public BoneMotion? mainBones;

    public void EnterHandAnimationForMusic() { }

    public void ExitHandAnimationFromMusic() { }
}

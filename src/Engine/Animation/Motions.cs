/*
 * Gives registered components their turn: animators first, then cutscenes, whose writes to a
 * shared value therefore win, and bones last, so that they lag behind the pose both have left.
 */
namespace Ashbrand.Engine;

/// <summary>Animators, cutscenes and bones, once a frame.</summary>
static class Motions
{
    public static readonly RunningList<Animator> Animators = new(static animator =>
        animator.Animate()
    );
    public static readonly RunningList<Cutscene> Cutscenes = new(static cutscene => cutscene.Run());
    public static readonly RunningList<BoneMotion> Bones = new(static bones => bones.Run());

    public static void Run()
    {
        Animators.Run();
        Cutscenes.Run();
        Bones.Run();
    }

    [OnReset]
    static void Clear()
    {
        Animators.Clear();
        Cutscenes.Clear();
        Bones.Clear();
    }
}

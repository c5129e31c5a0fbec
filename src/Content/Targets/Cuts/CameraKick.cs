/*
 * Push stores an offset and its start time; each call of Run then writes that offset to the camera
 * rig, halved every HalfLife and swinging as a cosine, until Seconds have passed.
 */
namespace Ashbrand.Content.Targets.Cuts;

/// A blow pushes the picture along the stroke and a little down; it swings back.
sealed class CameraKick
{
    const float Along = .13f;
    const float Down = .06f;
    const float HalfLife = 4 / 60f;
    const float Swings = 7.5f;
    const float Seconds = .5f;

    CameraRig? rig;
    Vector3 push;
    double start;

    public void Push(Vector3 stroke, float strength)
    {
        if (!rig.IsAlive())
            rig = Engine.Scenes.First<CameraRig>();
        push = (stroke * Along - Vector3.UnitY * Down) * strength;
        start = Clock.ExactNow;
    }

    public void Run()
    {
        if (push == Vector3.Zero || !rig.IsAlive())
            return;
        float age = (float)(Clock.ExactNow - start);
        // Only push is cleared, so the line below still writes a zero Nudge once and the camera
        // ends in its place; later calls return early.
        if (age > Seconds)
            push = Vector3.Zero;
        rig.Nudge = push * (MathF.Pow(.5f, age / HalfLife) * MathF.Cos(age * Swings * MathF.Tau));
    }
}

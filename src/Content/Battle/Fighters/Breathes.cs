/*
 * Sways the listed joints about X in their parents' axes, on a sine of the clock laid over their
 * rests.
 */
namespace Ashbrand.Content.Battle;

/// <summary>Chest and arms rise and sink; the feet stay where they are.</summary>
public sealed class Breathes : Component
{
    const float Seconds = 2.4f;
    const float Degrees = 2.5f;

    public List<Entity> Joints = [];

    readonly List<Quaternion> rests = [];

    protected override void OnCreated()
    {
        foreach (var joint in Joints)
            rests.Add(joint.LocalRotation);
    }

    protected override void OnFrame()
    {
        float lean = Degrees * MathF.Sin(Clock.Now * MathF.Tau / Seconds) * MathF.PI / 180;
        var breath = Quaternion.CreateFromAxisAngle(Vector3.UnitX, lean);
        // Starts from the rests taken at creation, so that the leans of successive frames don't
        // add up.
        for (int i = 0; i < rests.Count; i++)
            Joints[i].LocalRotation = breath * rests[i];
    }
}

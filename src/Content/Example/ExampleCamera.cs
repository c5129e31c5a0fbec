/*
 * Glides the camera once from a far place to a nearer one, and shakes its angles on request.
 */
namespace Ashbrand.Content.Example;

/// Comes closer when the room opens, and trembles with every cut.
public sealed class ExampleCamera : Component
{
    static readonly Vector3 from = new(0, 9, -13);
    static readonly Vector3 to = new(0, 6.7f, -8);
    static readonly Vector3 goal = new(0, 1.75f, 6.2f);

    public float Seconds = 1.2f;

    protected override void OnCreated()
    {
        Entity.Position = from;
        // Aimed once, from the start of the way, and not again while it moves.
        Entity.LookAt(goal);
        var home = to;
        Tween.Move(Entity, home, Seconds).With(Ease.OutCubic);
    }

    public void Tremble() => Tween.ShakeAngles(Entity, .25f, new Vector3(.5f), 8, 90);
}

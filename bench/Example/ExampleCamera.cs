/*
 * Eases the camera from start to home when it is created, and shakes its angles when a breaking
 * prop calls Tremble.
 */
namespace Ashbrand.Bench;

/// <summary>Comes closer when the room opens, and trembles with every cut.</summary>
public sealed class ExampleCamera : Component
{
    static readonly Vector3 start = new(0, 9, -5);
    static readonly Vector3 home = new(0, 6.7f, 0);
    static readonly Vector3 seen = new(0, 1.75f, 14.2f);

    public float Seconds = 1.2f;

    protected override void OnCreated()
    {
        // The look is taken from home, where the move ends; taken from start, the angle would be
        // wrong on arrival.
        Entity.LocalPosition = home;
        Entity.LookAt(Entity.Parent!.PointOutside(seen));
        Entity.LocalPosition = start;
        Tween.MoveLocal(Entity, home, Seconds).With(Ease.OutCubic);
    }

    public void Tremble() => Tween.ShakeAngles(Entity, .25f, new Vector3(.5f), 8, 90);
}

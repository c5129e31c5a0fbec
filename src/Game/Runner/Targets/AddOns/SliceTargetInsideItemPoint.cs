/*
 * `Play` works once, when the target falls or when it is called from outside. It takes its
 * settings from a container and plans a `CreateObject` and a `Move` for each item; the queue
 * `waiting` hands the copies from one to the other. `landing` keeps the last place across the
 * road, from which the next one is worked out.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

/// <summary>
/// Items that were hidden in a target jump out onto the road when it falls. It belongs below the
/// target's model, which outlives it.
/// </summary>
public sealed class SliceTargetInsideItemPoint : SliceTargetHealthChecker
{
    const float CreateSeconds = .1f;
    const float ThrowSeconds = .15f;

    public Entity? instancePoint;

    /// <summary>Marks the first landing place and is used up with it.</summary>
    public Entity? point;

    /// <summary>Of one jump.</summary>
    public float duration;
    public int numJump = 1;
    public float jumpPower = 1.1f;
    public SliceTargetInsideItemPointContainer? container;

    readonly Queue<Entity> waiting = new();
    Entity? blueprint;
    Vector3 landing;
    Tween? jump;
    bool isPlayed;
    int thrown;

    protected override void OnSwitchedOff()
    {
        base.OnSwitchedOff();
        jump.Stop();
    }

    protected override void OnTargetKilled() => Play();

    public void Play()
    {
        if (isPlayed)
            return;
        isPlayed = true;
        if (container == null)
            FindContainer();
        // Read once, since a random container draws anew with each read; so the items of this
        // point are all of one kind.
        blueprint = container?.Blueprint;
        if (container == null || blueprint == null)
            return;
        // Read before `point` is removed.
        landing = (point ?? Entity).Position + Vector3.UnitY * container.throwOffset.Y;
        point?.Remove();
        for (int i = 0; i < container.shotCount; i++)
        {
            // With a `shotCount` of 3, three copies are due after .1 s and three jumps after .15
            // s, so that `Move` finds its item waiting.
            Later(CreateSeconds, CreateObject);
            Later(ThrowSeconds, Move);
        }
    }

    public void FindContainer() =>
        container = Above<SliceTargetInsideItemPointContainer>(hidden: true);

    /// <summary>Nobody can pick it up before it has landed.</summary>
    public void CreateObject()
    {
        var source = instancePoint ?? Entity;
        var item = blueprint!.Copy(
            Singleton.Get<Level>()?.Entity,
            source.Position,
            source.Rotation
        );
        item.Get<Collider>()?.On = false;
        waiting.Enqueue(item);
    }

    public void Move()
    {
        if (!waiting.TryDequeue(out var item) || !item.IsAlive())
            return;
        jump = ItemJump.To(
            item,
            NextLanding(),
            jumpPower,
            numJump,
            duration,
            () =>
            {
                if (item.IsAlive())
                    item.Get<Collider>()?.On = true;
            }
        );
    }

    Vector3 NextLanding()
    {
        var spots = container!.specificPointList;
        int index = thrown++;
        // With two spots the items go to 0, 1, 0 and so on; `throwOffset` is not added to them.
        if (container.haveSpecificPoint && spots.Count > 0)
            return spots[index % spots.Count].Position;
        // From x = 1 the next x lies between -2 and .5. With a `throwOffset.Z` of 3 each item
        // lands 3 further than the one before, the first one 3 beyond the start.
        landing = new Vector3(
            FarSide.Of(landing.X),
            landing.Y,
            landing.Z + container.throwOffset.Z
        );
        return landing;
    }
}

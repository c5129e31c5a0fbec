namespace Ashbrand.Game.Targets;

/// <summary>Scatters loose things, bit by bit as its target loses health or all at once in the end.</summary>
public sealed class SliceTargetThrowSpecificObjects : SliceTargetHealthChecker
{
    const float Seconds = 5;

    /// <summary>Seen while it is whole.</summary>
    public List<Entity> unifiedObjList = [];

    /// <summary>Seen from the first throw on.</summary>
    public List<Entity> ceilObjList = [];

    /// <summary>In the order in which they fly.</summary>
    public List<Body?> throwList = [];
    public bool throwJustKilled;

    /// <summary>They fly away from here.</summary>
    public Entity? center;
    public float force = 10;
    public float range = 1;
    public float upMod = 1;

    int thrown;
    Tween? removal;

    protected override void OnCreated()
    {
        base.OnCreated();
        ShowWhole(true);
    }

    protected override void OnSwitchedOff()
    {
        base.OnSwitchedOff();
        removal.Finish();
    }

    void ShowWhole(bool isWhole)
    {
        foreach (var thing in unifiedObjList)
            thing.Shown = isWhole;
        foreach (var thing in ceilObjList)
            thing.Shown = !isWhole;
    }

    protected override void OnSwordHit()
    {
        if (sliceTarget.IsAlive() && !throwJustKilled)
            ThrowUpTo(sliceTarget.StepsLost(throwList.Count));
    }

    protected override void OnTargetKilled()
    {
        if (throwJustKilled)
            ThrowUpTo(throwList.Count);
    }

    void ThrowUpTo(int due)
    {
        if (thrown == 0)
            ShowWhole(false);
        for (; thrown < due; thrown++)
            Throw(throwList[thrown]);
    }

    void Throw(Body? thing)
    {
        if (!thing.IsAlive())
            return;
        thing.Held = false;
        thing.Entity.SetParent(null);
        thing.Explode((center ?? Entity).Position, force, range, upMod, Push.Speed);
        removal = Tween.Delay(Seconds, thing.RemoveEntity);
    }
}

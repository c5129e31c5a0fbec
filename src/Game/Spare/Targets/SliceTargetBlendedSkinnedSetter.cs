namespace Ashbrand.Game.Targets;

/// <summary>A blend shape that changes once, and what appears with it.</summary>
public sealed class BlendShapeAction
{
    public Renderer? skinnedMeshRenderer;
    public int blendShapeIndex;
    public Vector2 beginToEnd = new(0, 100);
    public float duration = 1;
    public List<Entity> activateObjectList = [];

    Tween? filling;

    public void Initialize() => Show(false);

    public void Fill()
    {
        Show(true);
        KillTween();
        if (skinnedMeshRenderer is { } renderer)
            filling = Tween.Value(
                beginToEnd.X,
                beginToEnd.Y,
                duration,
                weight => renderer.SetWeight(blendShapeIndex, weight)
            );
    }

    void Show(bool isShown)
    {
        foreach (var entity in activateObjectList)
            entity.Shown = isShown;
    }

    public void KillTween() => filling.Stop();
}

/// <summary>
/// Changes the shape of a target step by step: one step for each equal share of lost health, or all
/// at its end.
/// Nobody calls it.
/// </summary>
public sealed class SliceTargetBlendedSkinnedSetter : SliceTargetHealthChecker
{
    public List<BlendShapeAction> blendShapeActionList = [];
    public bool activateOnKill;

    /// <summary>Steps come in order, so their number says which ones were played.</summary>
    int played;

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var action in blendShapeActionList)
            action.Initialize();
    }

    protected override void OnSwitchedOff()
    {
        base.OnSwitchedOff();
        foreach (var action in blendShapeActionList)
            action.KillTween();
    }

    protected override void OnSwordHit()
    {
        if (!sliceTarget.IsAlive() || activateOnKill)
            return;
        for (int due = sliceTarget.StepsLost(blendShapeActionList.Count); played < due; played++)
            blendShapeActionList[played].Fill();
    }

    protected override void OnTargetKilled()
    {
        if (!activateOnKill)
            return;
        foreach (var action in blendShapeActionList)
            action.Fill();
    }
}

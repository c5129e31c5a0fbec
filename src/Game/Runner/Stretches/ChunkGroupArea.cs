namespace Ashbrand.Game.Runner;

/// <summary>
/// A stretch on which the sword moves in a way of its own. Everybody concerned hears when it begins
/// and when it ends.
/// </summary>
public abstract partial class ChunkGroupArea : ChunkGroupBase
{
    const float Width = 10;
    const float Height = 5;

    bool isEntered;
    bool isExited;

    protected virtual bool IgnoresEntries => false;
    protected virtual bool IgnoresExits => false;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (boxCollider == null)
            return;
        boxCollider.Shape = new Box { Size = new Vector3(Width, Height, chunkZSize + 2) };
        boxCollider.Centre = new Vector3(0, 0, chunkZSize * .5f + .5f);
    }

    protected override void OnSensorBegan(in Contact contact)
    {
        if (IgnoresEntries)
            return;
        if (contact.IsPlayer())
            TellPlayerEntered();
        if (isEntered || !contact.IsCutter(out var cutter))
            return;
        if (cutter.isHelper)
        {
            // Nothing flies through here.
            cutter.swordBullet?.Trigger(false);
            return;
        }
        isEntered = true;
        TellCutterEntered();
    }

    protected override void OnSensorEnded(in Contact contact)
    {
        if (IgnoresExits || isExited || !contact.IsPlayer())
            return;
        isExited = true;
        TellPlayerLeft();
    }

    public override void PlayScaleAnim() => ScaleTargets(.01f);

    /// <summary>Told each time that the player enters.</summary>
    protected abstract void TellPlayerEntered();

    /// <summary>Told once, when the blade arrives: it is there before the hand.</summary>
    protected abstract void TellCutterEntered();

    /// <summary>Told once.</summary>
    protected abstract void TellPlayerLeft();
}

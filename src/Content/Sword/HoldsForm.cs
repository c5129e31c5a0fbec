namespace Ashbrand.Content.Sword;

/// <summary>
/// Below something that is stretched, it goes along only a part of the way: a hand must still close
/// around the grip of a broad sword.
/// </summary>
public sealed class HoldsForm : Component
{
    public Entity? Stretched;

    /// <summary>For each axis, 1 lets the thing stretch along and 0 keeps its size.</summary>
    public Vector3 Share;

    protected override void OnLateFrame()
    {
        if (Stretched is not { } root)
            return;
        var size = root.LocalScale;
        Entity.LocalScale = new Vector3(
            MathF.Pow(size.X, Share.X - 1),
            MathF.Pow(size.Y, Share.Y - 1),
            MathF.Pow(size.Z, Share.Z - 1)
        );
    }

    public static Entity New(string name, Entity under, Entity stretched, Vector3 share)
    {
        var entity = Entity.New(name, under);
        entity.Add<HoldsForm>(it =>
        {
            it.Stretched = stretched;
            it.Share = share;
        });
        return entity;
    }
}

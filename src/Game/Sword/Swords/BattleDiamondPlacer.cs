using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Sword;

/// <summary>
/// Sets the diamond of the player's last league into both sides of the sword's guard. It keeps its shape
/// however the guard is stretched.
/// </summary>
public sealed class BattleDiamondPlacer : Component
{
    const float DiamondSize = .9f;
    const float DiamondHeight = .227f;

    public BattleDiamondCatalog? battleDiamondCatalog;

    // Mounting points, in front and behind.
    public Entity? socketRoot;
    public Entity? socketRootBack;
    public Entity? diamondRoot;
    public Entity? diamondRootBack;

    public Entity? socketTemplate;

    /// <summary>Holds the mounting points, and undoes the stretching of what stands above it.</summary>
    public Entity? mainRootHolder;

    readonly List<Entity> copies = [];

    protected override void OnRemoved()
    {
        foreach (var copy in copies)
            if (copy.IsAlive())
                copy.Remove();
    }

    /// <summary>Only the first call counts, and none before the first league is won.</summary>
    public void Init()
    {
        int index = Records.Battle.BattleDiamondIndex;
        if (copies.Count > 0 || battleDiamondCatalog?.At(index)?.diamondObj is not { } diamond)
            return;
        PlaceDiamond(diamond, diamondRoot);
        PlaceDiamond(diamond, diamondRootBack);
        PlaceSocket(socketRoot);
        PlaceSocket(socketRootBack);
    }

    void PlaceDiamond(BattleDiamond diamond, Entity? root)
    {
        if (root == null)
            return;
        var copy = diamond.Entity.Copy(root);
        copy.LocalScale = new Vector3(DiamondSize);
        copy.LocalRotation = Quaternion.Identity;
        copy.SetLocalY(DiamondHeight);
        copies.Add(copy);
    }

    void PlaceSocket(Entity? root)
    {
        if (root == null || socketTemplate?.Copy(root) is not { } socket)
            return;
        socket.LocalScale = Vector3.One;
        socket.LocalRotation = Quaternion.Identity;
        copies.Add(socket);
    }

    protected override void OnFrame()
    {
        if (copies.Count == 0 || mainRootHolder?.Parent is not { } guard)
            return;
        var size = guard.Size;
        // A panel that is about to open is still flat, and what has no size there would never be drawn.
        if (size.X == 0 || size.Y == 0)
            return;
        mainRootHolder.LocalScale = new Vector3(size.Z / size.X, size.Z / size.Y, 1);
    }
}

namespace Ashbrand.Game.Shell;

/// The managers of one kind of scene that need nothing of the scene itself.
public sealed class ManagerContainer : DataAsset
{
    /// Templates that carry one manager each.
    public List<Entity> initializeInitialManagers = [];

    /// Made when the first ones are done.
    public List<Entity> initializeSecondaryManagers = [];

    public List<BaseEventBindings> managerEventBindings = [];
}

/// Connects the listener lists of one manager with what others do, anew for each scene.
public abstract class BaseEventBindings : DataAsset
{
    public abstract void BindEvents();
}

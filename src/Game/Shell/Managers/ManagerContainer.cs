namespace Ashbrand.Game.Shell;

/// <summary>The managers of one kind of scene that need nothing of the scene itself.</summary>
public sealed class ManagerContainer : DataAsset
{
    /// <summary>Templates that carry one manager each.</summary>
    public List<Entity> initializeInitialManagers = [];

    /// <summary>Made when the first ones are done.</summary>
    public List<Entity> initializeSecondaryManagers = [];

    public List<BaseEventBindings> managerEventBindings = [];
}

/// <summary>Connects the listener lists of one manager with what others do, anew for each scene.</summary>
public abstract class BaseEventBindings : DataAsset
{
    public abstract void BindEvents();
}

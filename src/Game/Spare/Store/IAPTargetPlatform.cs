namespace Ashbrand.Game.Store;

public enum IAPPlatform
{
    Android = 0,
    IOS = 1,
    All = 2,
}

/// <summary>Hides what belongs to the other kind of device. Nobody calls it.</summary>
public sealed class IAPTargetPlatform : Component
{
    public IAPPlatform targetPlatform;

    protected override void OnCreated() => Entity.Shown = targetPlatform != IAPPlatform.IOS;
}

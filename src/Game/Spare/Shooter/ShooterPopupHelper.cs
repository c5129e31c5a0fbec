using Ashbrand.Game.Store;

namespace Ashbrand.Game.Shooter;

/// <summary>Where the gun stands in a panel while its power lies in a range.</summary>
public sealed class PowerOreToTransformAdjustment
{
    /// <summary>From this level on, up to the next but without it.</summary>
    public int minLevel;
    public int maxLevel;
    public Vector3 scaleRatio = Vector3.One;
    public Vector3 offsetPos;
}

/// <summary>
/// Fits the gun into the panel that shows it: a strong one is longer.
/// Nobody calls it.
/// </summary>
public sealed class ShooterPopupHelper : Component
{
    /// <summary>The last one that fits counts.</summary>
    public List<PowerOreToTransformAdjustment> PowerOreToTransformAdjustmentList = [];
    public Entity? gunAnimRoot;
    public PopupOffer? popupOffer;

    Vector3 originalLocalPos;
    Vector3 originalLocalScale;

    protected override void OnCreated()
    {
        popupOffer?.OnPopupOpenAction += UpdateAnimRoot;
        originalLocalPos = gunAnimRoot?.LocalPosition ?? default;
        originalLocalScale = gunAnimRoot?.LocalScale ?? Vector3.One;
    }

    public void Open() => popupOffer?.OpenPopup(null);

    void UpdateAnimRoot()
    {
        if (PlayerManager.Instance is not { } player)
            return;
        foreach (var range in PowerOreToTransformAdjustmentList)
        {
            if (player.PowerLevel < range.minLevel || player.PowerLevel >= range.maxLevel)
                continue;
            gunAnimRoot?.LocalPosition = originalLocalPos + range.offsetPos;
            gunAnimRoot?.LocalScale = originalLocalScale * range.scaleRatio;
        }
    }
}

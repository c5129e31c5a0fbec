using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

public enum StartUpgradeType
{
    Income = 0,
    Fire = 1,
    DualHand = 2,
}

/// <summary>
/// What every room may know of the boosts that a level opens with; which offers come is up to
/// `StartUpgradeManager`.
/// </summary>
public abstract class StartUpgradeManagerBase : ManagerBase
{
    /// <summary>What is hidden once the run has begun.</summary>
    public Entity? buttonsRoot;
    public SerializedDictionary<
        StartUpgradeType,
        StartUpgradeButtonControllerBase
    > buttonControllers = [];

    public abstract void Show();

    public void Hide() => buttonsRoot?.Shown = false;

    /// <summary>Offers a star for the next kind of target in turn.</summary>
    public abstract bool CheckSwordItemUpgrade(
        out PopupOffer? shownOffer,
        OfferRule rule,
        string saveName,
        string source,
        Action? onPresentClosed
    );
}

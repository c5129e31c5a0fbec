using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Game.Progression;

public enum StartUpgradeType
{
    Income = 0,
    Fire = 1,
    DualHand = 2,
}

/// <summary>The boosts that can be taken before a run begins.</summary>
public class StartUpgradeManager : ManagerBase
{
    /// <summary>What is hidden once the run has begun.</summary>
    public Entity? buttonsRoot;
    public SerializedDictionary<
        StartUpgradeType,
        StartUpgradeButtonControllerBase
    > buttonControllers = [];

    public override void Construct() => MakeSingleton<StartUpgradeManager>();

    /// <summary>
    /// Opens the offer to raise a kind of target, if one is due. Without offers none ever is.
    /// </summary>
    public virtual bool CheckSwordItemUpgrade(
        out PopupOffer? shownOffer,
        string remoteKey,
        string defaultSettings,
        string saveName,
        string source,
        Action onPresentClosed
    )
    {
        shownOffer = null;
        return false;
    }

    public void Show()
    {
        bool isAllowed =
            Singleton.Get<Level>() is not { IsLevelStarted: true }
            || ProgressionRemote.ShowStartUpgradeButtonInGame;
        if (buttonsRoot != null)
            buttonsRoot.Shown = isAllowed;
    }

    public void Hide()
    {
        if (buttonsRoot != null)
            buttonsRoot.Shown = false;
    }
}

/*
 * Opens and closes tutorial hands and info panels by number. Construct registers the singleton and
 * closes all hints, so each starts hidden. The open and close calls go through Find and then to
 * the TutorialUIContainer, which shows or hides its entities. The ignore panel is switched on its
 * own and does not follow the hints.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Progression;

/// <summary>
/// Shows hands and panels that explain something. They are called by number.
/// Nobody calls it.
/// </summary>
public sealed class TutorialUIController : ManagerBase
{
    /// <summary>Keeps the player from touching anything else.</summary>
    public Entity? ignorePanel;
    /// <summary>
    /// The key is the number callers pass in; the numbers need not follow one another.
    /// </summary>
    public SerializedDictionary<int, TutorialUIContainer> tutorialUIDict = [];

    public override void Construct()
    {
        MakeSingleton<TutorialUIController>();
        foreach (var hint in tutorialUIDict.Values)
            hint.CloseAllObject();
    }

    public void OpenTargetTutorialHand(int tutorialIndex) => Find(tutorialIndex)?.OpenHand();

    public void CloseTargetTutorialHand(int tutorialIndex) => Find(tutorialIndex)?.CloseHand();

    public void OpenTargetTutorialInfoPanel(int tutorialIndex) =>
        Find(tutorialIndex)?.OpenInfoPanel();

    public void CloseTargetTutorialInfoPanel(int tutorialIndex) =>
        Find(tutorialIndex)?.CloseInfoPanel();

    public void SetActivateIgnorePanel(bool status) => ignorePanel?.Shown = status;

    /// <summary>
    /// An unknown number is logged and gives null, and the callers then do nothing.
    /// </summary>
    TutorialUIContainer? Find(int tutorialIndex)
    {
        if (!tutorialUIDict.TryGetValue(tutorialIndex, out var hint))
            DebugTool.LogColoredMessage(
                "Cant find tutorialIndex in dictionary",
                new Colour(1, 0, 0)
            );
        return hint;
    }
}

/// <summary>One hint.</summary>
public sealed class TutorialUIContainer
{
    /// <summary>
    /// Hand and panel are switched separately, and either may be left unset; its calls then have no
    /// effect.
    /// </summary>
    public Entity? handObject;
    public Entity? infoPanelObject;

    public void CloseAllObject()
    {
        CloseHand();
        CloseInfoPanel();
    }

    public void OpenHand() => handObject?.Shown = true;

    public void CloseHand() => handObject?.Shown = false;

    public void OpenInfoPanel() => infoPanelObject?.Shown = true;

    public void CloseInfoPanel() => infoPanelObject?.Shown = false;
}

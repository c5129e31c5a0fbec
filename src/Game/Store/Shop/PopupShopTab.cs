using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>A tab of the popup shop with its page.</summary>
public sealed class PopupShopTab : Component
{
    public Button? tabButton;

    /// <summary>Marks the open one.</summary>
    public Entity? activeRoot;
    public Entity? pageRoot;

    protected override void OnCreated() =>
        tabButton?.Clicked.Add(() =>
            ReactiveMessageHelper.Publish(new PopupShopTabClickedREvent(this))
        );

    public void Open() => Show(true);

    public void Close() => Show(false);

    void Show(bool isOpen)
    {
        activeRoot?.Shown = isOpen;
        pageRoot?.Shown = isOpen;
    }
}

/// <summary>Keeps exactly one tab open, the first one to begin with.</summary>
public sealed class PopupTabController : Component
{
    public List<PopupShopTab> popupShopTabsList = [];

    protected override void OnFirstFrame()
    {
        foreach (var tab in popupShopTabsList)
            tab.tabButton?.Clicked.Add(() => Open(tab));
        Open(popupShopTabsList.FirstOrDefault());
    }

    void Open(PopupShopTab? opened)
    {
        foreach (var tab in popupShopTabsList)
            tab.Close();
        opened?.Open();
    }
}

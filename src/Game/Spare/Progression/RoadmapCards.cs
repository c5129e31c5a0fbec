/*
 * Pairs milestone cards with items by their place in two lists and opens or locks each pair by the
 * player's level. BuildRender gives each pair a shared picture target, which the item's camera
 * draws into and the card displays. For open pairs, Open ties the card's coming into view and
 * leaving it to the item's camera, and the star button to the upgrade check. Content drives this
 * later through OnVisible and OnInvisible.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game.Progression;

/// <summary>
/// The milestones as flat cards: each shows its item through a camera of its own, and a star leads to the
/// item's next one. It builds them by itself where content asks for it.
/// Nobody calls it.
/// </summary>
public sealed class RoadmapController : Component
{
    const string SaveName = "RoadMapItem";
    const string Source = "Collection";

    /// <summary>
    /// The card at an index shows the item at the same index of roadmapItemList, so both lists must
    /// keep the same order.
    /// </summary>
    public List<MileStoneRootBase> milestoneRootList = [];

    /// <summary>Cards share them in turn.</summary>
    public List<CameraTarget> renderTextureList = [];
    public List<RoadmapItemUI> roadmapItemList = [];
    public RoadmapItemUI? roadmapItemTemplate;
    public Entity? roadmapItemRoot;
    /// <summary>
    /// When false, nothing is built until someone calls BuildRender.
    /// </summary>
    public bool renderUI;

    protected override void OnFirstFrame()
    {
        if (renderUI)
            BuildRender();
    }

    public void BuildRender()
    {
        // One above the stored level: with 4 stored, an item of milestone 5 is open and one of 6
        // is locked.
        int level = Records.Core.ActiveTotalSectorLevel + 1;
        for (int i = 0; i < milestoneRootList.Count; i++)
        {
            var card = milestoneRootList[i];
            if (i >= roadmapItemList.Count)
            {
                // More cards than items: the card has nothing to show and is hidden.
                card.Entity.Shown = false;
                continue;
            }
            var item = roadmapItemList[i];
            if (renderTextureList.Count > 0)
            {
                // With 3 targets, card 4 gets target 1, the same as card 1. Camera and card must
                // get the same one, or the card would show another item.
                var texture = renderTextureList[i % renderTextureList.Count];
                item.SetRenderCameraTexture(texture);
                card.ChangeRawImage(texture);
            }
            card.ChangeMilestoneText(Numbers.Text(item.milestoneLevel));
            if (level < item.milestoneLevel)
            {
                item.Lock();
                card.Lock();
            }
            else
                Open(card, item);
        }
    }

    static void Open(MileStoneRootBase card, RoadmapItemUI item)
    {
        // Unlock shows the star, so it has to run before the star is hidden for items above star
        // level 1. Without a manager the comparison is false and the star stays.
        card.Unlock();
        if (Singleton.Get<SliceTargetManager>()?.GetMyStarLevel(item.id) > 1)
            card.starButton?.Entity.Shown = false;
        // The camera is off while its card is out of view. Locked cards do not get these two
        // handlers.
        card.InvisibleAction += () => item.renderCamera?.Entity.Shown = false;
        card.VisibleAction += () => item.renderCamera?.Entity.Shown = true;
        // The id and the manager are looked up at the click, so an id set later still counts.
        card.starButton?.Clicked.Add(() =>
            Singleton
                .Get<StartUpgradeManager>()
                ?.CheckSwordItemUpgradeById(out _, item.id, SaveName, Source, null)
        );
    }
}

/// <summary>What a card shows, with the camera that looks at it.</summary>
public sealed class RoadmapItemUI : Component
{
    public int milestoneLevel;
    public Camera? renderCamera;
    public Entity? itemRoot;
    public string id = "";
    public Material? lockMaterial;

    public int MilestoneLevel => milestoneLevel;
    public Camera? RenderCamera => renderCamera;
    public Entity? ItemRoot => itemRoot;
    public string Id => id;

    public void SetID(string name) => id = name;

    public void SetMilestoneLevel(int level) => milestoneLevel = level;

    public void SetRenderCamera(Camera camera) => renderCamera = camera;

    public void SetRenderCameraTexture(CameraTarget texture) => renderCamera?.Target = texture;

    /// <summary>
    /// Needs both the material and the root; if either is missing the item keeps its look.
    /// </summary>
    public void Lock()
    {
        if (lockMaterial is { } look && itemRoot is { } root)
            root.WearAll(look);
    }

    /// <summary>An open item looks as it is made.</summary>
    public void Unlock() { }
}

/// <summary>One card. Content tells it when it comes into view and leaves it.</summary>
public sealed class MileStoneRootBase : Component
{
    static readonly Colour closed = new(.5f, .5f, .5f);
    static readonly Colour open = new(0, 1, 0);

    public Area? rectRoot;
    public Label? milestoneTextField;
    public Picture? milestoneTextBackgroundImage;
    public Picture? itemRawImage;
    public Button? starButton;

    /// <summary>
    /// Remembered because OnInvisible empties the image and OnVisible has to put it back.
    /// </summary>
    CameraTarget? picture;

    public Action? InvisibleAction { get; set; }
    public Action? VisibleAction { get; set; }

    public Button? StarButton => starButton;
    public Area? RectRoot => rectRoot;

    public void Lock()
    {
        milestoneTextBackgroundImage?.Colour = closed;
        starButton?.Entity.Shown = false;
    }

    public void Unlock()
    {
        milestoneTextBackgroundImage?.Colour = open;
        starButton?.Entity.Shown = true;
    }

    /// <summary>
    /// Without an itemRawImage the whole assignment is skipped, so picture is not set either.
    /// </summary>
    public void ChangeRawImage(CameraTarget texture) => itemRawImage?.Image = picture = texture;

    public void ChangeMilestoneText(string text) => milestoneTextField?.Text = text;

    public void OnVisible()
    {
        // The image is back before the listeners run.
        itemRawImage?.Image = picture;
        VisibleAction?.Invoke();
    }

    public void OnInvisible()
    {
        itemRawImage?.Image = null;
        InvisibleAction?.Invoke();
    }
}

/// <summary>Nobody calls it.</summary>
public sealed class RoadmapContentRoot : Component
{
    public List<MileStoneRootBase> milestonesList = [];

    /// <summary>
    /// The same list, not a copy, so later changes to milestonesList show here.
    /// </summary>
    public IReadOnlyList<MileStoneRootBase> MilestonesList => milestonesList;
}

/// <summary>Nobody calls it.</summary>
public sealed class RoadmapItemData : DataAsset
{
    public int milestoneLevel;
    public RoadmapItemUI? roadmapItemTemplate;
    public string id = "";

    public int MilestoneLevel => milestoneLevel;
    public RoadmapItemUI? RoadmapItemTemplate => roadmapItemTemplate;
    public string Id => id;
}

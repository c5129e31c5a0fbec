/*
 * Ends the road of clusters with a display sword, a title and a further road, the last two chosen
 * by the prize index. NewSwordHighScore copies the prize and calls Init with the saved count of
 * prizes. The player's first touch publishes the sword that Init built and raises that count, so a
 * later build starts from the next index. The chest reports its own first touch by a separate
 * event.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Runner;

/// <summary>
/// The prize behind the last cluster: the sword as the next level of its looks would have it, and a
/// road of its own.
/// </summary>
public sealed class NewSwordHighScoreClusterPrize : Component
{
    const float SwordSize = 3;
    const int TitlesPerPrize = 3;

    public NewSwordHighScoreClusterTitleCatalog? titleCatalog;
    public NewSwordHighScorePrizeRoadCatalog? prizeRoadCatalog;
    public Entity? prizeSwordRoot;
    public SwordTemplateCatalog? swordTemplateCatalog;
    public Particles? getPrizeParticle;
    public WorldText? titleTextField;

    int prizeIndex;
    SwordBase? prizeSword;
    bool isEntered;

    /// <summary>The sword that was built here last.</summary>
    public SwordBase? DisplaySword { get; set; }

    public void Init(int prizeIndex)
    {
        this.prizeIndex = prizeIndex;
        InitPrizeSword();
        InitPrizeRoad();
        // For prize 0 the index is 3 * (0 + 1) + 1 = 4, for prize 1 it is 7. Past the end of the
        // list the catalog keeps giving its last title.
        if (titleTextField != null && titleCatalog != null)
            titleTextField.Text = titleCatalog.GetTitle(TitlesPerPrize * (prizeIndex + 1) + 1);
    }

    public void InitPrizeSword()
    {
        var root = prizeSwordRoot ?? Entity;
        prizeSword = MeltSword(root);
        if (prizeSword == null)
            return;
        prizeSword.Entity.LocalRotation = Quaternion.Identity;
        // The saved levels are only read here: with a saved level of 2 the display sword is asked
        // for 3, while the record stays at 2.
        prizeSword.CheckElemental(Records.Ore.ElementalLevel + 1, increaseStats: false);
        prizeSword.CheckImplant(Records.Ore.ImplantLevel + 1, increaseStats: false);
        root.LocalScale = new Vector3(SwordSize);
    }

    public SwordBase? MeltSword(Entity targetParent)
    {
        // The sword of an earlier call goes first, so that repeated calls don't pile up swords
        // under the parent. Without a catalog or template the result is null.
        DisplaySword?.Entity.Remove();
        DisplaySword = swordTemplateCatalog?.GetSwordModeTemplate?.Copy(targetParent);
        if (DisplaySword is not { } sword)
            return null;
        sword.IsDisplaySword = true;
        sword.DisposeREvents();
        sword.BuildSword(ignoreBuiltEvent: true, useDefault: true, ignoreSuper: true);
        return sword;
    }

    public void InitPrizeRoad()
    {
        if (prizeRoadCatalog?.GetRoad(prizeIndex) is { } road)
            road.Copy(Entity).Entity.LocalPosition = Vector3.Zero;
        else
            Log.Error("Prize road did not created. It is NULL");
    }

    protected override void OnSensorBegan(in Contact contact)
    {
        if (isEntered || !contact.IsPlayer())
            return;
        // Set before anything is given, so that a second contact can't raise the saved count
        // twice.
        isEntered = true;
        getPrizeParticle?.Play();
        // Published before the count goes up: a listener that runs at once still reads the old
        // index. The sword is null if none could be built.
        ReactiveMessageHelper.Publish(new OnNewSwordHighScorePrizeEnteredREvent(prizeSword));
        Records.Core.LastNewSwordHighScoreSwordIndex++;
        Records.Core.Save();
    }
}

/// <summary>The last road stays for all prizes that follow.</summary>
public sealed class NewSwordHighScorePrizeRoadCatalog : DataAsset
{
    public List<NewSwordHighScorePrizeRoad> prizeRoads = [];

    public NewSwordHighScorePrizeRoad? GetRoad(int index) =>
        prizeRoads.Count == 0 ? null : prizeRoads[Math.Min(index, prizeRoads.Count - 1)];
}

/// <summary>Marks the template of a prize road.</summary>
public sealed class NewSwordHighScorePrizeRoad : Component;

/// <summary>The very end. The sword breaks on it, and with it the run.</summary>
public sealed class NewSwordHighScorePrizeChest : Component
{
    bool isEntered;

    protected override void OnSensorBegan(in Contact contact)
    {
        if (isEntered || !contact.IsPlayer())
            return;
        isEntered = true;
        ReactiveMessageHelper.Publish(new OnHighScorePrizeChestEnteredREvent());
    }
}

using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Sword;

/// <summary>
/// Runs the ore board: makes the ores that the player owns and carries out merges. Whatever it does to an
/// ore it writes into the record in the same step, so that board and file never part. `OreShop`,
/// `OreOffers` and `OreMagnet` stand beside it on its entity.
/// </summary>
public sealed class OreController : Component
{
    const float OpeningSeconds = .5f;

    /// <summary>Templates above the highest level go round the last twenty-four.</summary>
    const int LevelsPerRound = 24;
    const int FirstLevelOfRound = 8;

    /// <summary>More would bury each other, and stop the game while they fall.</summary>
    const int MostShown = 60;

    /// <summary>They are large, and a visit needs one. Their slot tells how many there are.</summary>
    const int MostSuperShown = 5;

    /// <summary>One for each level.</summary>
    public List<OreBase> oreTemplateList = [];
    public OreBase? superOreTemplate;
    public OreSpawner? oreSpawner;
    public Particles? oreMergeParticleTemplate;
    public float oreMergeParticleScale = .5f;

    // What a new player finds, without and with the locks of the tutorial.
    public List<int> oreLevelsExample = [];
    public List<int> oreLevelsLockedExample = [];

    readonly BusListener bus = new();
    readonly Dictionary<int, OreBase> templates = [];
    readonly HashSet<OreBase> slottedOres = [];
    OreShop? shop;

    /// <summary>Every ore of the board, loose or in a slot, the super ones too.</summary>
    public List<OreBase> SpawnedOreList { get; } = [];

    /// <summary>Levels of owned ores that have no room on the board yet.</summary>
    readonly List<int> waiting = [];
    static OreSaveData Saved => Records.Ore;

    OreShop? Shop => shop ??= Get<OreShop>();

    /// <summary>What the player has to pay for the next ore.</summary>
    public int CurrentButtonPrice => Shop?.CurrentButtonPrice ?? 0;

    protected override void OnCreated()
    {
        Singleton.AddEngineObject<OreController>(this);
        SeedMinimumLevel();
        foreach (var template in oreTemplateList)
            templates.TryAdd(template.oreLevel, template);
        HearBoard();
    }

    void HearBoard()
    {
        bus.HearLate<OnOresMergedREvent>(1, merge => MergeOres(merge.MainOre, merge.OtherOre));
        bus.HearLate<OnOreLoadedFromSaveREvent>(1, FillSlot);
        bus.Hear<MergeUIBuildREvent>(_ => AddSuperOres());
        bus.Hear<MergeUIOpenedREvent>(_ => Tween.Delay(OpeningSeconds, OpenBoard));
        bus.Hear<OnReleaseButtonClickedREvent>(_ => CloseBoard());
    }

    protected override void OnFirstFrame()
    {
        if (Saved.ActiveTotalEarnedOreSlotsByLevelList.Count == 0)
        {
            bool isLocked = Singleton.Get<ForgeManager>() is { EnableLocks: true };
            Saved.ActiveTotalEarnedOreSlotsByLevelList.AddRange(
                isLocked ? oreLevelsLockedExample : oreLevelsExample
            );
        }
        Records.Ore.Save();
        waiting.AddRange(InOrder());
        FillBoard();
        foreach (var ore in SpawnedOreList)
            ore.Rb?.Velocity = Vector3.Zero;
    }

    /// <summary>
    /// Who has more ores than the board holds sees those in the slots first, then the best ones. The last
    /// one of the list comes first.
    /// </summary>
    static IEnumerable<int> InOrder()
    {
        var owned = Saved.ActiveTotalEarnedOreSlotsByLevelList;
        if (owned.Count <= MostShown)
            return Enumerable.Reverse(owned);
        var rest = owned.Order().ToList();
        var slotted = Saved
            .ActiveEquippedOreSlots.Select(slot => slot.OreLevel)
            .Where(rest.Remove)
            .ToList();
        return rest.Concat(slotted);
    }

    /// <summary>The others come as soon as merges have made room.</summary>
    void FillBoard()
    {
        while (waiting.Count > 0 && SpawnedOreList.Count < MostShown)
        {
            AddOre(waiting[^1]);
            waiting.RemoveAt(waiting.Count - 1);
        }
    }

    // ---- the board opens and closes ----

    void AddSuperOres()
    {
        SessionStatic.IsSuperOreEquipped = SessionStatic.IsSuperOreSpent = false;
        for (int i = 0; i < Math.Min(Saved.ClaimedSuperOreCount, MostSuperShown); i++)
            SpawnSuperOre();
    }

    void OpenBoard()
    {
        CheckOreLevelUps();
        Shop?.CheckBuyOreButtonMoney();
        Get<OreMagnet>()?.Begin();
    }

    void CloseBoard() => Get<OreMagnet>()?.End();

    // ---- making ores ----

    /// <summary>Every level has a template, unless there are none at all.</summary>
    public OreBase? GetOreTemplate(int oreLevel) =>
        templates.GetValueOrDefault(oreLevel)
        ?? templates.GetValueOrDefault(oreLevel % LevelsPerRound + FirstLevelOfRound)
        ?? templates.Values.LastOrDefault();

    /// <summary>A new one, that the player owns from now on.</summary>
    public OreBase? SpawnOre(int oreLevel)
    {
        Saved.ActiveTotalEarnedOreSlotsByLevelList.Add(oreLevel);
        Records.Ore.Save();
        return AddOre(oreLevel);
    }

    OreBase? AddOre(int level)
    {
        if (oreSpawner is not { } spawner || GetOreTemplate(level) is not { } template)
            return null;
        var ore = spawner.SpawnOre(template, level);
        SpawnedOreList.Add(ore);
        return ore;
    }

    public void ClaimRewardedOreButton() =>
        SpawnOre(Shop?.GetRewardedOreLevel() ?? GetMinimumOreLevel());

    /// <summary>None when the player holds as many as he may.</summary>
    public OreBase? ClaimSuperOre()
    {
        if (Saved.ClaimedSuperOreCount >= SessionStatic.MaxSuperOreCount)
            return null;
        Saved.ClaimedSuperOreCount++;
        Records.Ore.Save();
        // The first one brings its slot with it.
        Singleton.Get<MergeController>()?.CheckSuperOreSlot();
        return SpawnSuperOre();
    }

    /// <summary>Makes a super ore that the record counts already.</summary>
    public OreBase? SpawnSuperOre()
    {
        if (oreSpawner is not { } spawner || superOreTemplate is not { } template)
            return null;
        var ore = spawner.SpawnOre(template, template.oreLevel);
        ore.IgnoreMerge = true;
        SpawnedOreList.Add(ore);
        return ore;
    }

    void RemoveOre(OreBase ore)
    {
        SpawnedOreList.Remove(ore);
        // Hidden as well, because it would still push its successor in this frame.
        ore.Entity.Shown = false;
        ore.Entity.Remove();
    }

    /// <summary>
    /// A slot asks for the ore that it held when the game was saved. Only now, a frame later, is it known
    /// whether the forge has locked the slot; its ore stays on the board then.
    /// </summary>
    void FillSlot(OnOreLoadedFromSaveREvent message)
    {
        if (message is { TargetLevel: > 0, Slot.IsLocked: true })
        {
            message.Slot.Forget();
            return;
        }
        var ore = SpawnedOreList.Find(ore =>
            ore.oreLevel == message.TargetLevel && !slottedOres.Contains(ore)
        );
        if (ore == null || message.Slot.oreSnapRoot is not { } place)
            return;
        slottedOres.Add(ore);
        ore.Entity.SetPlace(place.Position, Quaternion.Identity);
        ore.Build();
    }

    // ---- merging ----

    /// <summary>
    /// Two ores become one of the next level. Either may have been merged or replaced since somebody
    /// asked for it; then nothing happens.
    /// </summary>
    public void MergeOres(OreBase mainOre, OreBase otherOre)
    {
        bool areThere = SpawnedOreList.Contains(mainOre) && SpawnedOreList.Contains(otherOre);
        int level = mainOre.oreLevel + 1;
        if (!areThere || mainOre == otherOre || GetOreTemplate(level) is not { } template)
            return;
        var merged = template.Copy(mainOre.Entity.Parent, mainOre.Entity.Position);
        merged.oreLevel = level;
        mainOre.LeaveSlot();
        otherOre.LeaveSlot();
        // What is offered goes by the ores that were there until now.
        Get<OreOffers>()?.CheckMergeOffer(level);
        var owned = Saved.ActiveTotalEarnedOreSlotsByLevelList;
        owned.Remove(mainOre.oreLevel);
        owned.Remove(otherOre.oreLevel);
        owned.Add(level);
        Records.Ore.Save();
        RemoveOre(mainOre);
        RemoveOre(otherOre);
        SpawnedOreList.Add(merged);
        merged.Build();
        ShowMerge(merged.Entity.Position);
        FillBoard();
    }

    void ShowMerge(Vector3 position)
    {
        if (oreMergeParticleTemplate?.Copy(Entity, position) is { } particle)
            particle.Entity.LocalScale = new Vector3(oreMergeParticleScale);
        PlayFx.OreMerge(true);
    }

    // ---- the level of bought ores ----

    /// <summary>Once for each track, for players who came before it was saved.</summary>
    static void SeedMinimumLevel()
    {
        if (Saved.ActiveMinimumOreLevelChecked && Saved.ActiveMinimumOreLevel > 0)
            return;
        Saved.ActiveMinimumOreLevel = Math.Max(OreHelper.GetMinimumOreLevel(), 1);
        Saved.ActiveMinimumOreLevelChecked = true;
        Records.Ore.Save();
    }

    public int GetMinimumOreLevel() => Saved.ActiveMinimumOreLevel;

    /// <summary>Replaces every ore that is lower than what can be bought.</summary>
    public void CheckOreLevelUps()
    {
        int least = GetMinimumOreLevel();
        var low = SpawnedOreList.FindAll(ore => !ore.isSuperOre && ore.oreLevel < least);
        foreach (var ore in low)
            RaiseOre(ore, least);
        int raised = Raise(waiting, least);
        Raise(Saved.ActiveTotalEarnedOreSlotsByLevelList, least);
        if (low.Count + raised > 0)
            Records.Ore.Save();
        foreach (var ore in SpawnedOreList)
            ore.highlightRoot?.Shown = false;
        Shop?.WriteTexts();
    }

    static int Raise(List<int> levels, int least)
    {
        int low = levels.RemoveAll(level => level < least);
        levels.AddRange(Enumerable.Repeat(least, low));
        return low;
    }

    void RaiseOre(OreBase ore, int level)
    {
        var slot = ore.SnappedOreSlot;
        ore.LeaveSlot();
        RemoveOre(ore);
        var owned = Saved.ActiveTotalEarnedOreSlotsByLevelList;
        owned.Remove(ore.oreLevel);
        owned.Add(level);
        var raised = AddOre(level);
        if (slot != null)
            raised?.PlaceToSlot(slot);
    }

    public bool CanBuy(float money) => Shop?.CanBuy(money) ?? false;

    /// <summary>
    /// 0 for who has no ores. Super ores aren't among them: they have no level that others could be measured by.
    /// </summary>
    public static int HighestLevel() =>
        Saved.ActiveTotalEarnedOreSlotsByLevelList.DefaultIfEmpty().Max();
}

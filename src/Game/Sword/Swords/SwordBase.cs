using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Sword;

/// <summary>
/// An assembled weapon: the one of the run, its clone in a second hand, or one that is only shown.
/// It is built once, from one entry of the catalogue for each part. The other files say what it goes
/// through in a run, and how it looks.
/// </summary>
public sealed partial class SwordBase : Component
{
    /// <summary>Cutscenes find it by that name.</summary>
    const string BuiltName = "SwordBase";

    /// <summary>Every equipped part of a sword that only advertises itself.</summary>
    const int ShowLevel = 2;

    static readonly SwordPartsType[] allTypes = Enum.GetValues<SwordPartsType>();

    public SwordPartsContainerData? allSwordPartsContainerData;

    /// <summary>Serves the types that the other catalogue has nothing for.</summary>
    public SwordPartsContainerData? defaultSwordPartsContainerData;

    /// <summary>Where the models are mounted. A type without a place has no model.</summary>
    public SerializedDictionary<SwordPartsType, Entity> swordPartSpawnDict = [];

    readonly BusListener bus = new();
    readonly List<SwordPartBase> spawnedParts = [];

    /// <summary>The models. Width and length have none.</summary>
    public IReadOnlyList<SwordPartBase> Parts => spawnedParts;

    public Dictionary<SwordPartsType, SwordPartDataBase> SwordPartsDict { get; } = [];

    /// <summary>The entries of the levels that it was built from last.</summary>
    public List<SwordPartDataBase> TempSwordPartList { get; } = [];

    public bool IsMeltingSword { get; set; }

    /// <summary>Shown outside a run.</summary>
    public bool IsDisplaySword { get; set; }
    public bool IsCloneSword { get; set; }

    /// <summary>Of a clone: the sword that shares its losses.</summary>
    public SwordBase? ReferenceSword { get; set; }

    protected override void OnCreated()
    {
        // One that was made below something hidden comes here late.
        if (IsDisplaySword)
            return;
        bus.Hear<SwordHitREvent>(TakeHit);
        bus.Hear<SlicerStayToSharpener>(message => Get<SwordHeat>()?.HeatAtSharpener(message));
        bus.Hear<SectorEnteredREvent>(message => EnterSector(message.Type));
        bus.Hear<BossMetREvent>(_ => MeetBoss());
        bus.HearLate<PlayerRevivedREvent>(2, _ => ReturnToSector());
    }

    protected override void OnSwitchedOff() => bus.Leave();

    /// <summary>What is only shown must not hear of the run.</summary>
    public void DisposeREvents()
    {
        bus.Leave();
        Get<SwordGrowth>()?.Stop();
    }

    public void RenameSwordBase() => Entity.Name = BuiltName;

    /// <summary>The model of a part; width and length have none.</summary>
    public SwordPartBase? GetSwordPart(SwordPartsType targetType)
    {
        foreach (var part in spawnedParts)
            if (part.swordPartType == targetType)
                return part;
        return null;
    }

    // ---- building ----

    /// <summary>From the ores in the slots. With `useDefault` they only say which parts there are.</summary>
    public void BuildSword(bool ignoreBuiltEvent, bool useDefault, bool ignoreSuper)
    {
        var levels = new List<(SwordPartsType, int)>();
        foreach (var slot in Records.Ore.ActiveEquippedOreSlots)
            levels.Add(((SwordPartsType)slot.SlotIndex, slot.OreLevel));
        BuildSword(levels, ignoreBuiltEvent, useDefault, ignoreSuper);
    }

    /// <summary>All models at one level, with the size of the default parts.</summary>
    public void BuildSword(int baseLevel) =>
        BuildSword(
            [
                (SwordPartsType.Durability, baseLevel),
                (SwordPartsType.Power, baseLevel),
                (SwordPartsType.Speed, baseLevel),
            ],
            ignoreBuiltEvent: true,
            useDefault: false,
            ignoreSuper: false
        );

    /// <summary>A level that no catalogue knows is left to the default part.</summary>
    public void BuildSword(
        List<(SwordPartsType Type, int Level)> partDataList,
        bool ignoreBuiltEvent,
        bool useDefault,
        bool ignoreSuper
    )
    {
        TempSwordPartList.Clear();
        foreach (var (type, level) in partDataList)
            if (Entry(type, useDefault ? ShowLevel : level, ignoreSuper) is { } part)
                TempSwordPartList.Add(part);
        BuildSword(TempSwordPartList, ignoreBuiltEvent, useDefault, ignoreSuper);
    }

    public void BuildSword(
        List<SwordPartDataBase> partDataList,
        bool ignoreBuiltEvent,
        bool useDefault,
        bool ignoreSuper
    )
    {
        spawnedParts.Clear();
        foreach (var type in allTypes)
            if (!SwordPartsDict.ContainsKey(type))
                AddPart(type, ChoosePart(type, partDataList, ignoreSuper));
        SetStats();
        RenameSwordBase();
        AdjustSwordScale(smooth: false);
        foreach (var part in spawnedParts)
            part.DisableInGameFeatures();
        CheckElemental(SavedLevel, true);
        CheckImplant(SavedLevel, true);
        normalPower = Power;
        if (ignoreBuiltEvent)
            return;
        foreach (var part in spawnedParts)
            part.EnableInGameFeatures();
        CheckBreakBlend();
        if (IsCloneSword)
        {
            // What lives around the first blade is enough: twice of it would hide the road.
            GetSwordPart(SwordPartsType.Power)?.HideCompany();
            return;
        }
        AddBonusesOfLooks();
        ReactiveMessageHelper.Publish(new SwordBuiltREvent(this));
    }

    SwordPartDataBase ChoosePart(
        SwordPartsType type,
        List<SwordPartDataBase> wanted,
        bool ignoreSuper
    )
    {
        var part =
            SessionStatic.IsSuperOreEquipped && !ignoreSuper
                ? Entry(type, SessionStatic.SuperOreLevel)
                : wanted.Find(entry => entry.targetPartType == type);
        return part
            ?? defaultSwordPartsContainerData?.First(type)
            ?? throw new InvalidOperationException($"No catalogue of {Entity} has a {type}.");
    }

    void AddPart(SwordPartsType type, SwordPartDataBase part)
    {
        SwordPartsDict.Add(type, part);
        bool hasModel = type is not (SwordPartsType.Width or SwordPartsType.Length);
        if (!hasModel || !swordPartSpawnDict.TryGetValue(type, out var mount))
            return;
        if (part.PartTemplate?.Copy(mount) is not { } model)
            return;
        model.Data = part;
        spawnedParts.Add(model);
    }

    internal SwordPartDataBase? Entry(SwordPartsType type, int level, bool ignoreSuper = false) =>
        allSwordPartsContainerData?.GetPart(type, level, false, ignoreSuper);
}

using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game.Sword;

/// An assembled weapon: the one of the run, its clone in a second hand, or one that is only shown.
/// It is built once, from one entry of the catalogue for each part. The other files say what it goes
/// through in a run, how it looks, and what it turns into.
public sealed partial class SwordBase : Component
{
    /// Cutscenes find it by that name.
    const string BuiltName = "SwordBase";

    /// Every equipped part of a sword that only advertises itself.
    const int ShowLevel = 2;

    static readonly SwordPartsType[] allTypes = Enum.GetValues<SwordPartsType>();

    public SwordPartsContainerData? allSwordPartsContainerData;

    /// Serves the types that the other catalogue has nothing for.
    public SwordPartsContainerData? defaultSwordPartsContainerData;

    /// Where the models are mounted. A type without a place has no model.
    public SerializedDictionary<SwordPartsType, Entity> swordPartSpawnDict = [];

    readonly BusListener bus = new();
    readonly List<SwordPartBase> spawnedParts = [];
    SwordPartBase? blade;

    public Dictionary<SwordPartsType, SwordPartDataBase> SwordPartsDict { get; } = [];

    /// The entries of the levels that it was built from last.
    public List<SwordPartDataBase> TempSwordPartList { get; } = [];

    public bool IsMeltingSword { get; set; }

    /// Shown outside a run.
    public bool IsDisplaySword { get; set; }
    public bool IsCloneSword { get; set; }

    /// Of a clone: the sword that shares its losses.
    public SwordBase? ReferenceSword { get; set; }

    protected override void OnCreated()
    {
        // One that was made below something hidden comes here late.
        if (IsDisplaySword)
            return;
        bus.Hear<OnSliceTargetHitREvent>(TakeHit);
        bus.Hear<SlicerStayToSharpener>(HeatAtSharpener);
        bus.Hear<OnSectorSpawnedREvent>(message => EnterSector(message.Sector.sectorType));
        bus.Hear<OnBossBattleStartedREvent>(_ => MeetBoss());
        bus.HearLate<PlayerRevivedREvent>(2, _ => ReturnToBonusSector());
    }

    protected override void OnSwitchedOff()
    {
        punch.Stop();
        bus.Leave();
    }

    /// What is only shown must not hear of the run.
    public void DisposeREvents()
    {
        bus.Leave();
        foreach (var growth in growths.Values)
            growth.Stop();
    }

    public void RenameSwordBase() => Entity.Name = BuiltName;

    /// None for width and length.
    public SwordPartBase? GetSwordPart(SwordPartsType targetType)
    {
        foreach (var part in spawnedParts)
            if (part.swordPartType == targetType)
                return part;
        return null;
    }

    // ---- building ----

    /// From the ores in the slots. With `useDefault` they only say which parts there are.
    public void BuildSword(bool ignoreBuiltEvent, bool useDefault, bool ignoreSuper)
    {
        var levels = new List<(SwordPartsType, int)>();
        foreach (var slot in Singleton.Get<GameManager>()?.OreSaveData.ActiveEquippedOreSlots ?? [])
            levels.Add(((SwordPartsType)slot.SlotIndex, slot.OreLevel));
        BuildSword(levels, ignoreBuiltEvent, useDefault, ignoreSuper);
    }

    /// All models at one level, with the size of the default parts.
    public void BuildSword(int baseLevel) =>
        BuildSword(
            [
                (SwordPartsType.Durability, baseLevel),
                (SwordPartsType.Power, baseLevel),
                (SwordPartsType.Speed, baseLevel),
            ],
            true,
            false,
            false
        );

    /// A level that no catalogue knows is left to the default part.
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
        AdjustSwordScale(Width, Length, false);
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
        if (!IsCloneSword)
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

    SwordPartDataBase? Entry(SwordPartsType type, int level, bool ignoreSuper = false) =>
        allSwordPartsContainerData?.GetPart(type, level, false, ignoreSuper);
}

using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Flow;

/// <summary>
/// Chooses the next level of a runner and puts it into the scene: first the designed ones in their
/// order, then random ones for good. Each runner keeps its place in fields of its own.
/// </summary>
public abstract partial class LevelManagerBase : ManagerBase
{
    public bool playSpecificLevel;
    public int levelToPlay;

    public List<LevelRoot> levelList = [];

    /// <summary>Played in turn after the designed ones; without them those come again by chance.</summary>
    public List<LevelRoot> randomLevelList = [];

    /// <summary>Designed levels that chance never picks.</summary>
    public int tutorialLevelCount;

    /// <summary>How many played indices are remembered.</summary>
    public int previousLevelCount;

    LevelRoot? current;

    public Listeners OnBeforeLevelLoad { get; } = new();
    public Listeners OnAfterLevelLoad { get; } = new();

    public int CurrentLevelIndex { get; private set; }
    public bool IsRandom { get; set; }
    public IReadOnlyList<LevelRoot> LevelList => levelList;

    /// <summary>The last indices, the oldest first.</summary>
    public Queue<int> PreviousLevelList { get; private set; } = new();

    protected CoreSaveData? Core { get; private set; }

    // ---- where this runner's progress is kept ----

    public abstract ref int SavedLevelIndex(CoreSaveData core);
    public abstract ref bool SavedIsRandom(CoreSaveData core);
    protected abstract ref Queue<int> SavedPreviousList(CoreSaveData core);

    public override void StartInitialization()
    {
        Core = Records.Core;
        if (Core == null)
            return;
        IsRandom = SavedIsRandom(Core);
        CurrentLevelIndex = SavedLevelIndex(Core);
        SetPreviousLevelList(SavedPreviousList(Core));
    }

    protected override void OnSwitchedOff()
    {
        OnBeforeLevelLoad.Clear();
        OnAfterLevelLoad.Clear();
    }

    /// <summary>The level that the save asks for.</summary>
    public void LoadSavedLevel(CoreSaveData core) =>
        LoadLevel(playSpecificLevel ? levelToPlay : SavedLevelIndex(core));

    public void LoadLevel(int levelIndex)
    {
        Remember(levelIndex);
        OnBeforeLevelLoad.Raise();
        OnLevelLeaving();
        if (Core != null)
        {
            CurrentLevelIndex = SavedLevelIndex(Core);
            SavedPreviousList(Core) = new(PreviousLevelList);
        }
        current?.Entity.Remove();
        current = Choose(levelIndex)?.Copy(null, Vector3.Zero);
        if (current != null)
            OnLevelPlaced(current);
        OnAfterLevelLoad.Raise();
        OnLevelLoaded();
    }

    protected virtual void OnLevelLeaving() { }

    protected virtual void OnLevelPlaced(LevelRoot level) { }

    protected virtual void OnLevelLoaded() { }

    void Remember(int levelIndex)
    {
        if (PreviousLevelList.Contains(levelIndex))
            return;
        if (PreviousLevelList.Count >= previousLevelCount)
            PreviousLevelList.TryDequeue(out _);
        if (PreviousLevelList.Count <= previousLevelCount && previousLevelCount != 0)
            PreviousLevelList.Enqueue(levelIndex);
    }

    LevelRoot? Choose(int levelIndex)
    {
        if (IsRandom && randomLevelList.Count > 0)
        {
            CurrentLevelIndex = Math.Clamp(CurrentLevelIndex, 0, randomLevelList.Count - 1);
            return randomLevelList[CurrentLevelIndex];
        }
        if (levelList.Count > 0)
            return levelList[Math.Clamp(levelIndex, 0, levelList.Count - 1)];
        Log.Error($"{Entity.Name} has no levels.");
        return null;
    }

    public int RandomizeLevelIndex()
    {
        if (randomLevelList.Count > 0)
            return CurrentLevelIndex = (CurrentLevelIndex + 1) % randomLevelList.Count;
        return levelList.Count > 1
            ? Dice.Int(tutorialLevelCount, levelList.Count)
            : CurrentLevelIndex;
    }

    public void SetRandomLevelIndex() => CurrentLevelIndex = RandomizeLevelIndex();

    public void SetCurrentLevelIndex(int index) => CurrentLevelIndex = index;

    /// <summary>Takes over the levels of a record, as a copy.</summary>
    public void SetPreviousLevelList(Queue<int> list) => PreviousLevelList = new(list);
}

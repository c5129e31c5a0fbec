using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Sword;

/// Where one kind of weapon is cast. The cutscene may call `PlayDirector`, `TriggerInfoBox` and
/// `SetRenderer`, and must call `FinishSequence` at its end.
public abstract class MeltingAreaBase : Component
{
    /// What the boxes count to for a super ore.
    const int SuperTarget = 100;

    public Cutscene? director;
    public DirectorCameraController? directorCameraController;
    public DirectorMaterialController? directorMaterialController;

    /// Blend shape 0 fills the bowl.
    public Renderer? bowlLavaSkinnedRenderer;

    // Below the bowl: while it waits, and while it fills.
    public Particles? lowFireParticle;
    public Particles? highFireParticle;

    /// One for each part.
    public List<SwordInfoBox> infoBoxes = [];

    bool isFinished;

    /// What is being cast.
    public Dictionary<SwordPartsType, int> TempSwordPartLevelDict { get; } = [];

    /// The game goes on to the run.
    public void FinishSequence()
    {
        if (isFinished)
            return;
        isFinished = true;
        director?.Pause();
        ReactiveMessageHelper.Publish(new MeltSequenceFinishedREvent());
    }

    public void PlayDirector() => director?.Play();

    public void ShowFire(bool isHigh)
    {
        lowFireParticle?.Entity.Shown = !isHigh;
        highFireParticle?.Entity.Shown = isHigh;
    }

    public void TriggerInfoBox()
    {
        foreach (var box in infoBoxes)
            box.Build();
        ReactiveMessageHelper.Publish(new OnMeltInfoPanelsPreparedREvent());
    }

    /// Unless the part has a level already.
    public void AddSwordPart(SwordPartsType type, int level) =>
        TempSwordPartLevelDict.TryAdd(type, level);

    /// Takes the levels of this melt from the equipped ores.
    protected virtual void SetTimeline()
    {
        TempSwordPartLevelDict.Clear();
        if (SessionStatic.IsSuperOreEquipped)
            foreach (var type in Enum.GetValues<SwordPartsType>())
                Take(type, SessionStatic.SuperOreLevel, SuperTarget);
        else
            foreach (
                var slot in Singleton.Get<GameManager>()?.OreSaveData.ActiveEquippedOreSlots ?? []
            )
                Take((SwordPartsType)slot.SlotIndex, slot.OreLevel, slot.OreLevel);
        TriggerInfoBox();
    }

    void Take(SwordPartsType type, int level, int shownLevel)
    {
        AddSwordPart(type, level);
        foreach (var box in infoBoxes)
            if (box.targetType == type)
                box.TargetValue = shownLevel;
    }

    public virtual void OnBowlStartedFilling() => SetTimeline();

    public virtual void OnMeltButtonClicked() { }

    /// Clears away what only the cutscene needs.
    public virtual void OnTimelineFinished() { }

    public virtual void SetRenderer() { }
}

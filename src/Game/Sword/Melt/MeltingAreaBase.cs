using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Sword;

/// <summary>
/// Where one kind of weapon is cast. The cutscene may call `PlayDirector`, `TriggerInfoBox` and
/// `SetRenderer`, and must call `FinishSequence` at its end.
/// </summary>
public abstract class MeltingAreaBase : Component
{
    public Cutscene? director;
    public DirectorCameraController? directorCameraController;
    public DirectorMaterialController? directorMaterialController;

    /// <summary>Blend shape 0 fills the bowl.</summary>
    public Renderer? bowlLavaSkinnedRenderer;

    // Below the bowl: while it waits, and while it fills.
    public Particles? lowFireParticle;
    public Particles? highFireParticle;

    /// <summary>Around a weapon that is better than the last one.</summary>
    public Entity? feast;

    /// <summary>One for each part.</summary>
    public List<SwordInfoBox> infoBoxes = [];

    bool isFinished;

    /// <summary>What the boxes count to for a super ore.</summary>
    protected virtual int SuperTarget => 100;

    /// <summary>Than the last weapon, in any part.</summary>
    public bool IsBetter => infoBoxes.Exists(box => box.OldLevel == null || box.Gain > 0);

    /// <summary>What is being cast.</summary>
    public Dictionary<SwordPartsType, int> TempSwordPartLevelDict { get; } = [];

    /// <summary>The game goes on to the run.</summary>
    public void FinishSequence()
    {
        if (isFinished)
            return;
        isFinished = true;
        director?.Pause();
        ReactiveMessageHelper.Publish(new MeltSequenceFinishedREvent());
    }

    public void PlayDirector()
    {
        feast?.Shown = IsBetter;
        director?.Play();
    }

    public void ShowFire(bool isHigh)
    {
        lowFireParticle?.Entity.Shown = !isHigh;
        highFireParticle?.Entity.Shown = isHigh;
    }

    public void TriggerInfoBox()
    {
        foreach (var box in infoBoxes)
        {
            box.OldLevel = Records.Ore.MeltedLevelOf(box.targetType);
            box.Build();
        }
        ReactiveMessageHelper.Publish(new OnMeltInfoPanelsPreparedREvent());
    }

    /// <summary>Unless the part has a level already.</summary>
    public void AddSwordPart(SwordPartsType type, int level) =>
        TempSwordPartLevelDict.TryAdd(type, level);

    /// <summary>Takes the levels of this melt from the equipped ores.</summary>
    protected virtual void SetTimeline()
    {
        TempSwordPartLevelDict.Clear();
        if (SessionStatic.IsSuperOreEquipped)
            foreach (var type in Enum.GetValues<SwordPartsType>())
                Take(type, SessionStatic.SuperOreLevel, SuperTarget);
        else
            foreach (var slot in Records.Ore.ActiveEquippedOreSlots)
                Take((SwordPartsType)slot.SlotIndex, slot.OreLevel, slot.OreLevel);
        TriggerInfoBox();
        if (SessionStatic.IsSuperOreEquipped)
            return;
        // A super ore serves for one run only.
        Records.Ore.RememberMelt();
        Records.Ore.Save();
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

    /// <summary>Clears away what only the cutscene needs.</summary>
    public virtual void OnTimelineFinished() { }

    public virtual void SetRenderer() { }
}

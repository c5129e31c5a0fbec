using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Battle;

/// <summary>Knows the skills of a fighter by name, and gives the player their buttons.</summary>
public sealed partial class BattleCharacterSkillHandler : Component
{
    /// <summary>Can be asked for without a button.</summary>
    public BattleSkillDataCatalog? rewardedSkillDataCatalog;
    public BattleSkillButton? skillButtonTemplate;

    readonly BusListener bus = new();
    readonly Dictionary<string, BattleSkillDataSO> byName = [];
    readonly List<BattleSkillButton> buttons = [];
    bool isInitialized;

    public IReadOnlyList<BattleSkillButton> SkillButtons => buttons;

    public Listeners<BattleSkillDataSO> OnSkillUse { get; } = new();

    protected override void OnSwitchedOff()
    {
        bus.Leave();
        OnSkillUse.Clear();
        DestroyAllSkillButtons();
    }

    public void Init(List<BattleSkillDataSO> skills, bool fromBoss)
    {
        if (isInitialized)
            return;
        isInitialized = true;
        if (!fromBoss)
        {
            bus.Hear<OnRewardedSkillUsedREvent>(message => UseSkill(message.SkillName));
            AddButtons(skills);
        }
        foreach (var skill in rewardedSkillDataCatalog?.battleSkillList ?? [])
            byName.Add(skill.skillName, skill);
    }

    void AddButtons(List<BattleSkillDataSO> skills)
    {
        if (Singleton.Get<BattleManager>()?.SkillButtonHolder is not { } holder)
            return;
        foreach (var skill in skills)
        {
            byName.Add(skill.skillName, skill);
            if (skillButtonTemplate?.Copy(holder) is not { } button)
                continue;
            button.Init(skill);
            button.OnClick.Add(UseSkill);
            buttons.Add(button);
        }
    }

    public void UseSkill(string skillName)
    {
        if (byName.TryGetValue(skillName, out var skill))
            OnSkillUse.Raise(skill);
        else
            Log.Error($"Skill did not found: {skillName}");
    }

    public void DestroyAllSkillButtons()
    {
        foreach (var button in buttons)
            if (button.IsAlive())
                button.Entity.Remove();
        buttons.Clear();
    }
}

namespace Ashbrand.Game.Battle;

/// <summary>A skill that does something of its own on the fighter who has it.</summary>
public abstract class SkillBase : Component
{
    public BattleSkillDataSO? relevantSkillData;

    public abstract void Init(BattleCharacter battleCharacter, BattleSkillDataSO skill);
}

public sealed class FireSword : SkillBase
{
    public override void Init(BattleCharacter battleCharacter, BattleSkillDataSO skill) { }
}

/// <summary>Whirls at once. Nobody calls it.</summary>
public sealed class Tornado : SkillBase
{
    const float Fade = .3f;

    public override void Init(BattleCharacter battleCharacter, BattleSkillDataSO skill) =>
        battleCharacter.animationHandler?.PlayAnimation(skill.skillName, Fade);
}

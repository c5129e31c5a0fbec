namespace Ashbrand.Game.Progression;

/// <summary>A step that only the end of the tutorial ends. Nobody calls it.</summary>
public sealed class BuyNewPipeConditionSetter : TutorialTaskConditionsSetter
{
    public override void Initialize() { }

    public override bool ShowCondition() => true;

    public override bool CompleteCondition() => false;
}

namespace Ashbrand.Game.Battle;

/// <summary>The body of a fighter. It falls apart when he is beaten.</summary>
public sealed class BattleModel : Component
{
    public BattleArmorSlotManager? armorSlotManager;
    public List<BattleBodyPart> bodyParts = [];

    public void DropBodyParts()
    {
        foreach (var part in bodyParts)
            part.DropBodyPart();
    }

    public void ResetBodyParts()
    {
        foreach (var part in bodyParts)
            part.ResetBodyPart();
    }

    public void ChangeColor(Colour color)
    {
        foreach (var part in bodyParts)
            part.ChangeColor(color);
    }

    public void ResetColor()
    {
        foreach (var part in bodyParts)
            part.ReturnToOriginalColor();
    }
}

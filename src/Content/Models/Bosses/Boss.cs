namespace Ashbrand.Content.Models;

public enum BattleElement
{
    None,
    Fire,
    Ice,
    Lightning,
}

/// <summary>One boss: a body of its own, the metals of the sword and the colours of its card.</summary>
public sealed record Boss(
    string Name,
    FigureBody Body,
    Pose Stance,
    SwordColours Steel,
    int CardTop,
    int CardBottom,
    BattleElement Element = BattleElement.None
);

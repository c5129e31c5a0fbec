namespace Ashbrand.Game.Battle;

/// <summary>Numbers the swings of a model; its motions ask for the next number before each contact.</summary>
public sealed partial class BattleAnimationIDHandler : Component
{
    int animId;

    public Listeners<int> OnNewAttackID { get; } = new();

    public void CreateNewAnimID() => OnNewAttackID.Raise(++animId);
}

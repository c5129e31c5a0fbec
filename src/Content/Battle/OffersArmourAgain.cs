using Ashbrand.Game.Battle;

namespace Ashbrand.Content.Battle;

/// <summary>Who declined an armour may change his mind before the next fight.</summary>
public sealed class OffersArmourAgain : Component
{
    /// <summary>The arena comes out of the dark first.</summary>
    const float Seconds = .45f;

    protected override void OnFirstFrame() => Later(Seconds, Ask);

    void Ask()
    {
        if (Get<BattleManager>() is { IsFightStarted: false } battle)
            battle.ShowSkinReminderPop(null);
    }
}

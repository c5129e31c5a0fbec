using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Progression;

/// <summary>Asks for an ore to be bought; the money for it is there in any case.</summary>
public sealed class TutorialTask3 : TutorialStep
{
    public override void Initialize()
    {
        if (IsCompleted)
            return;
        if (Singleton.Get<ScoreManager>() is { } scores && OreBoard is { } ores)
            scores.IncreaseScore(Math.Max(ores.CurrentButtonPrice - scores.GameScore.Value, 0));
        Buttons?.buyOreButton?.Usable = true;
        Bus.Hear<OnBuyOreButtonClickedREvent>(message =>
        {
            IsCompleted = true;
            message.TargetButton?.Usable = false;
            Bus.Leave();
        });
    }
}

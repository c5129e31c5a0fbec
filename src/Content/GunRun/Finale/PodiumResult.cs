using Ashbrand.Content.Interface;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>
/// Below the winner on his podium: how far he came, whether nobody came further, and what it pays.
/// </summary>
static class PodiumResult
{
    const int Layers = 15;
    const float SecondsToGrow = .35f;
    const float SecondsToCount = .6f;

    /// <summary>Seconds until the pay comes: the distance is read first.</summary>
    const float PayDelay = .7f;

    /// <summary>Before the eye, below the podium.</summary>
    static readonly Vector3 place = new(0, -2.0f, 10.5f);

    public static void Show(float best)
    {
        var core = Records.Core;
        ShowDistance(core.HighDistance);
        var screen = Kit.Screen("Podium result", 3);
        if (core.HighDistance > best)
        {
            var spot = Spot.Bottom(790, 700, 156);
            var title = Kit.Ribbon(screen, "NEW BEST!", ButtonColour.Red, spot);
            title.Size = 104;
            Pop(title.Entity.Parent!, .35f);
        }
        int pay = Numbers.Round(core.LevelEndCompleteCount * (float)ShooterRemote.PodiumReward);
        var pill = Kit.Pill(
            screen,
            "Pay",
            Icons.Coin,
            $"+{Numbers.Text(pay, "#,0")}",
            Spot.Bottom(214, 460, 144)
        );
        Pop(pill.Entity.Parent!, PayDelay);
    }

    static void Pop(Entity part, float delay)
    {
        part.LocalScale = new Vector3(0, 0, 1);
        Tween.Scale(part, 1, .3f).With(Ease.OutBack).After(delay);
    }

    static void ShowDistance(float metres)
    {
        var root = Entity.New("Distance", Engine.World.Camera!.Entity);
        root.LocalPosition = place;
        root.LocalAngles = new Vector3(24, 0, 0);
        var letters = new List<WorldText>();
        for (int i = 0; i < Layers; i++)
        {
            var layer = RunDistance.Layer(root, i / (Layers - 1f));
            layer.OnTop = true;
            letters.Add(layer);
        }
        root.LocalScale = new Vector3(.01f);
        Tween.Scale(root, .56f, SecondsToGrow).With(Ease.OutBack);
        Tween.Value(
            0,
            metres,
            SecondsToCount,
            value =>
            {
                foreach (var layer in letters)
                    layer.Text = $"{Numbers.Text(value, "0")}m";
            }
        );
    }
}

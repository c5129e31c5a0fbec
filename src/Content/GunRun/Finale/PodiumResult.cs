using Ashbrand.Content.Interface;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>
/// Below the winner on his podium: how far he came, whether he never came further, and what it pays.
/// </summary>
static class PodiumResult
{
    const float Size = .56f;
    const float Lean = 24;

    /// <summary>Seconds: the distance is read first.</summary>
    const float BestDelay = .35f;
    const float PayDelay = .7f;
    const float PopSeconds = .3f;

    /// <summary>Before the eye, below the podium.</summary>
    static readonly Vector3 place = new(0, -2, 10.5f);

    /// <summary>`best` is that of all runs before.</summary>
    public static void Show(float best)
    {
        float distance = Records.Core.HighDistance;
        var root = Entity.New("Distance", Engine.World.Camera!.Entity);
        root.LocalPosition = place;
        root.LocalAngles = new Vector3(Lean, 0, 0);
        RunDistance.Count(root, distance, Size, onTop: true);

        var screen = Kit.Screen("Podium result", 3);
        if (distance > best)
            Pop(AddTitle(screen), BestDelay);
        string pay = $"+{Numbers.Text(LevelEndTypeDefault.PodiumPay, "#,0")}";
        var pill = Kit.Pill(screen, "Pay", Icons.Coin, pay, Spot.Bottom(214, 460, 144));
        Pop(pill.Entity.Parent!, PayDelay);
        Tween.Delay(PayDelay, () => PlayFx.Play("SFX_CoinsToCounter", false));
    }

    static Entity AddTitle(Entity screen)
    {
        var spot = Spot.Bottom(790, 700, 156);
        var title = Kit.Ribbon(screen, "NEW BEST!", ButtonColour.Red, spot);
        title.Size = 104;
        return title.Entity.Parent!;
    }

    static void Pop(Entity part, float delay)
    {
        part.LocalScale = new Vector3(0, 0, 1);
        Tween.Scale(part, 1, PopSeconds).With(Ease.OutBack).After(delay);
    }
}

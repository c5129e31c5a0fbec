using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>
/// Where a wall holds the gun, thick letters rise and count how far it came; a new best gets its sign back.
/// </summary>
public sealed class RunDistance : Component
{
    const int Layers = 15;
    const float Thickness = .5f;
    const float LetterHeight = 2.55f;
    const float Width = 6.4f;
    const float Lean = 53;
    const float SecondsToGrow = .35f;
    const float SecondsToCount = .6f;

    /// <summary>A place on top of the wall, seen from the gun.</summary>
    static readonly Vector3 place = new(0, 2.3f, 3.2f);

    public BestDistanceText? Sign;

    readonly BusListener bus = new();
    readonly List<WorldText> letters = [];

    protected override void OnCreated() =>
        bus.Hear<OnShooterBonusStartedREvent>(_ =>
        {
            foreach (var wall in Entity.AllBelow<LevelEndWallBase>())
                wall.onPlayerHit.Add(Show);
        });

    void Show(LevelEndWallBase wall, bool isThrough)
    {
        if (isThrough || letters.Count > 0 || PlayerManager.Instance is not { } player)
            return;
        Sign?.ShowEnd();
        var root = Entity.New("Distance", Entity);
        root.Position = place with { Z = player.CurrentDistance + place.Z };
        root.LocalAngles = new Vector3(Lean, 0, 0);
        for (int i = 0; i < Layers; i++)
            letters.Add(Layer(root, i / (Layers - 1f)));
        root.LocalScale = new Vector3(.01f);
        Tween.Scale(root, 1, SecondsToGrow).With(Ease.OutBack);
        Tween.Value(0, player.CurrentDistance - Entity.Position.Z, SecondsToCount, Count);
    }

    internal static WorldText Layer(Entity root, float share)
    {
        var text = root.Write(
            "",
            new Vector3(0, 0, -Thickness * share),
            LetterHeight,
            new Vector2(Width, LetterHeight),
            0xFFFFFF
        );
        if (share == 1)
        {
            text.Colour = Colour.Of(0xFFF6B8);
            text.LowerColour = Colour.Of(0xFFB81F);
        }
        else
        {
            text.Colour = text.Edge = Mix.Of(Colour.Of(0x7A1F08), Colour.Of(0xE8600F), share);
        }
        return text;
    }

    void Count(float metres)
    {
        foreach (var layer in letters)
            layer.Text = $"{Numbers.Text(metres, "0")}m";
    }
}

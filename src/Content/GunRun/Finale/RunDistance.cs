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
    const float WallHeight = 4;
    const float SecondsToGrow = .35f;
    const float SecondsToCount = .6f;

    /// <summary>A place on top of the wall, seen from the gun.</summary>
    static readonly Vector3 place = new(0, 2.3f, 3.2f);

    public BestDistanceText? Sign;

    readonly BusListener bus = new();
    bool isShown;

    protected override void OnCreated() =>
        bus.Hear<OnShooterBonusStartedREvent>(_ =>
        {
            foreach (var wall in Entity.AllBelow<LevelEndWallBase>())
                wall.onPlayerHit.Add(Show);
        });

    void Show(LevelEndWallBase wall, bool isThrough)
    {
        if (isThrough || isShown || PlayerManager.Instance is not { } player)
            return;
        isShown = true;
        float metres = player.CurrentDistance - Entity.Position.Z;
        Sign?.ShowEnd(metres);
        var root = Entity.New("Distance", Entity);
        // The view comes to rest between the gun and the middle of the road.
        float x = Engine.World.Camera!.Entity.Position.X / 2;
        root.Position = new Vector3(x, place.Y, player.CurrentDistance + place.Z);
        SinkWallsBehind(wall);
        root.LocalAngles = new Vector3(Lean, 0, 0);
        Count(root, metres);
    }

    /// <summary>Their numbers would stand behind the letters.</summary>
    void SinkWallsBehind(LevelEndWallBase last)
    {
        foreach (var wall in Entity.AllBelow<LevelEndWallBase>())
            if (wall.Entity.Position.Z > last.Entity.Position.Z)
                Tween.MoveLocalY(wall.Entity, -WallHeight, SecondsToGrow).With(Ease.InQuad);
    }

    /// <summary>Below a place of its own, which sets how large it gets.</summary>
    internal static void Count(Entity root, float metres, float size = 1, bool onTop = false)
    {
        var letters = new List<WorldText>();
        for (int i = 0; i < Layers; i++)
        {
            letters.Add(Layer(root, i / (Layers - 1f)));
            letters[i].OnTop = onTop;
        }
        root.LocalScale = new Vector3(.01f);
        Tween.Scale(root, size, SecondsToGrow).With(Ease.OutBack);
        Tween.Value(
            0,
            metres,
            SecondsToCount,
            counted =>
            {
                foreach (var layer in letters)
                    layer.Text = $"{Numbers.Text(counted, "#,0")} m";
            }
        );
    }

    static WorldText Layer(Entity root, float share)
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
}

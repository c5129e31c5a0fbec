using Ashbrand.Content.Gates;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.GunRun;

/// <summary>A road full of things to shoot at. It stands still: no touch begins a run here yet.</summary>
public sealed class GunLevel : LevelRoot
{
    const string Path = "Levels/Shooter_First";

    /// <summary>Metres ahead.</summary>
    const float NearRow = 13;
    const float FarRow = 25;
    const float Aside = 1.45f;

    const int Coins = 6;

    /// <summary>
    /// Until it is, no button and no offer leads to the gun; old saves still come here and find home.
    /// </summary>
    public static bool IsPlayable => false;

    public static LevelRoot First => Catalog.Load<Entity>(Path)!.Get<LevelRoot>()!;

    internal static void Register() => Catalog.Template(Path, Build);

    static Entity Build()
    {
        var level = Entity.New("Shooter_First");
        level.Add<Level>();
        GunPlayer.Build(level);
        GunGate.Build(level, "RATE", 14, new Vector3(-Aside, 0, NearRow), isLocked: false);
        var power = new Vector3(Aside, 0, NearRow);
        GunGate.Chain(GunGate.Build(level, "POWER", 8, power, isLocked: true));
        var range = new Vector3(-Aside, 0, FarRow);
        GunGate.Overgrow(GunGate.Build(level, "RANGE", 25, range, isLocked: false), fallen: 3);
        GunGate.Build(level, "WIDTH", -6, new Vector3(Aside, 0, FarRow), isLocked: false);
        AddTarget(level, "crate", 18, new Vector3(-1.1f, 0, 7.2f), 1.15f);
        AddTarget(level, "barrel", 24, new Vector3(2, 0, 3.4f), 1.1f);
        AddTarget(level, "pumpkin", 32, new Vector3(1, 0, 8), 1.1f);
        for (int i = 0; i < Coins; i++)
            AddCoin(level, new Vector3(.75f, .6f, 1.25f * i - 2.4f), i * 24);
        return level;
    }

    /// <summary>The number is what it can still take.</summary>
    static void AddTarget(Entity level, string prop, int health, Vector3 place, float size)
    {
        var mesh = Catalog.Load<Mesh>($"Models/Props/{prop}")!;
        var target = level.Show(prop, mesh, place);
        target.GroundShade = size * .95f;
        target.Entity.LocalScale = new Vector3(size);
        target.Entity.LocalAngles = new Vector3(0, -12, 0);
        var number = level.Write(
            $"{health}",
            place + new Vector3(0, size * 1.2f + .42f, -.35f),
            .58f,
            new Vector2(2, .6f),
            0x3A2180
        );
        number.Tilt = 26;
    }

    static void AddCoin(Entity level, Vector3 place, float turned)
    {
        var coin = level.Show("Coin", Catalog.Load<Mesh>("Models/Coin")!, place);
        coin.GroundShade = .34f;
        coin.Entity.LocalAngles = new Vector3(0, turned, 0);
        coin.Entity.Add<Rotator>();
    }
}

using Ashbrand.Content.Gates;
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Battle;

/// <summary>
/// A round floor between two fires, with stands full of cheering toys. Each league has other colours.
/// </summary>
public sealed class Arena : Component
{
    const string Folder = "Models/Arena/";
    const int Tongues = 4;

    public Renderer? Ground;

    internal static void Register()
    {
        for (int i = 0; i < ArenaTheme.InTurn.Length; i++)
        {
            var theme = ArenaTheme.InTurn[i];
            Add($"{i}", () => ArenaModel.Build(theme));
        }
        Add("Brazier", ArenaModel.Brazier);
        Add("Flame", ArenaModel.Flame);
    }

    static void Add(string name, Func<MeshBuilder> build) =>
        MadeOnce.Add(Folder + name, () => build().ToMesh(name));

    static Mesh Load(string name) => Catalog.Load<Mesh>(Folder + name)!;

    internal static Entity Build()
    {
        var root = Entity.New("Arena");
        root.Add<Arena>(arena => arena.Ground = root.Show("Ground", Load("0")));
        Crowd.Build(root);
        foreach (var place in ArenaModel.Fires)
            AddFire(root, place.InGame());
        return root;
    }

    static void AddFire(Entity root, Vector3 place)
    {
        var fire = root.Show("Fire", Load("Brazier"), place).Entity;
        for (int i = 0; i < Tongues; i++)
        {
            var aside = ArmourShapes.Around(i * 90, .13f, 1.42f).InGame();
            var tongue = fire.Show("Flame", Load("Flame"), aside);
            tongue.CastsShadow = false;
            tongue.Entity.Add<Flickers>(it => it.Phase = i * 2.1f);
        }
        var halo = fire.Shine(
            LightKind.Halo,
            Vector3.UnitY * 1.8f,
            new Vector2(1.3f, .1f),
            0xFFC24A,
            0xFF7A1F,
            .45f
        );
        halo.Light = 1;
    }

    protected override void OnCreated()
    {
        int league = Singleton.Get<GameManager>()?.BattleSaveData.LeagueLevel ?? 0;
        Ground?.Mesh = Load($"{Math.Max(league, 0) % ArenaTheme.InTurn.Length}");
    }
}

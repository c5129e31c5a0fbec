/*
 * Registers the battle arenas and builds one when its template is made. Register stores functions
 * under paths: for each theme a ground mesh and an entity template, then the shared brazier and
 * flame meshes, and last the list of arenas, which loads those templates by number. Build puts an
 * arena together from the loaded meshes and adds the collider, the crowd, the paper and the fires.
 * Paths link the steps, so the number in a mesh path, a template path and the list must stay the
 * same.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Battle;

namespace Ashbrand.Content.Battle;

/// <summary>
/// A round floor between two fires, with stands full of cheering toys. Each league has other colours.
/// </summary>
static class Arena
{
    const string AllPath = "Battle/Arenas";
    const float Thickness = 1;
    const string Folder = "Models/Arena/";
    const int Tongues = 4;

    /// <summary>Most of it lies behind the fight.</summary>
    const float Detail = .55f;
    const float ShadowDetail = .35f;

    /// <summary>
    /// Works only after Register, which puts the list under this path.
    /// </summary>
    internal static BattleArenaCatalog All => Catalog.Load<BattleArenaCatalog>(AllPath)!;

    internal static void Register()
    {
        for (int i = 0; i < ArenaTheme.InTurn.Length; i++)
        {
            // The functions below keep this text and the theme, both declared inside the loop, so
            // each arena holds its own pair. The counter itself is one variable for the whole loop
            // and must not be used in them.
            string number = $"{i}";
            var theme = ArenaTheme.InTurn[i];
            // The second shape, at lower detail, is built from what stands above the floor only.
            MadeOnce.Add(
                Folder + number,
                () =>
                    Meshes.Near(
                        number,
                        Meshes.AtDetail(Detail, () => ArenaModel.Build(theme)),
                        Meshes.AtDetail(ShadowDetail, () => ArenaModel.AboveFloor(theme))
                    )
            );
            Catalog.Template($"Arenas/{number}", () => Build(number));
        }
        Add("Brazier", ArenaModel.Brazier);
        Add("Flame", ArenaModel.Flame);
        Catalog.Add(
            AllPath,
            () =>
                new BattleArenaCatalog
                {
                    arenas =
                    [
                        .. ArenaTheme.InTurn.Select(
                            (_, number) => Catalog.Load<Entity>($"Arenas/{number}")!
                        ),
                    ],
                }
        );
    }

    static void Add(string name, Func<MeshBuilder> build) =>
        MadeOnce.Add(Folder + name, () => Meshes.Near(name, build, Detail));

    static Mesh Load(string name) => Catalog.Load<Mesh>(Folder + name)!;

    static Entity Build(string number)
    {
        var root = Entity.New($"Arena {number}");
        root.Show("Ground", Load(number));
        root.Add<Collider>(floor =>
        {
            // A slab 12 by 12 and 1 thick, with its centre at -0.5, so its top lies at height 0,
            // where the fighters stand.
            floor.Shape = new Box { Size = new Vector3(12, Thickness, 12) };
            floor.Centre = new Vector3(0, -Thickness / 2, 0);
        });
        Crowd.Build(root);
        ThrowPaper(root);
        foreach (var place in ArenaModel.Fires)
            AddFire(root, place.InGame());
        return root;
    }

    /// <summary>From the crowd, behind the fighters: a fight without any element is a feast too.</summary>
    static void ThrowPaper(Entity root)
    {
        var paper = Entity.New("Paper", root);
        paper.LocalPosition = new Vector3(0, 5.2f, 4.6f);
        paper.Add<Particles>(it =>
        {
            // The confetti description comes first and the lines after it replace parts of it;
            // called later, it could overwrite them.
            Targets.Cuts.Sprays.Describe(Targets.Cuts.Spray.Confetti, it);
            it.PlaysAtStart = it.Loops = true;
            // Without bursts the paper comes only from the steady rate below.
            it.Bursts = [];
            it.Rate = 16;
            it.Shape = BirthShape.Box;
            it.Extent = new Vector3(5, .6f, 1.2f);
            it.Speed = .2f;
            it.Life = new(2.6f, 3.6f);
            it.Size = new(.09f, .16f);
            it.Light = .35f;
            it.Palette =
            [
                Colour.Of(0xFF5F8A),
                Colour.Of(0xFFC233),
                Colour.Of(0x3FC8FF),
                Colour.Of(0x4FD98A),
                Colour.Of(0xA35CFF),
            ];
        });
    }

    static void AddFire(Entity root, Vector3 place)
    {
        var fire = root.Show("Fire", Load("Brazier"), place).Entity;
        for (int i = 0; i < Tongues; i++)
        {
            // Four tongues at 0, 90, 180 and 270 close the circle; another count of tongues needs
            // another step.
            var aside = ArmourShapes.Around(i * 90, .13f, 1.42f).InGame();
            var tongue = fire.Show("Flame", Load("Flame"), aside);
            tongue.CastsShadow = false;
            // Phases 0, 2.1, 4.2 and 6.3 keep neighbouring tongues from flickering in step.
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
}

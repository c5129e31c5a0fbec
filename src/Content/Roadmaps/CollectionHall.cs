/*
 * Builds two halls, one of swords and one of axes, each with a pedestal for every milestone level,
 * and runs them while they are shown. Register adds the meshes and both templates; Build puts a
 * RoadmapItem3D and a TrophyOf on each pedestal. TrophyOf then copies in a real weapon of its
 * level and shows the open or the closed stand as its item reports. HallGuide reads these stands
 * to place the camera's lead, count what is open and colour the two buttons.
 */
using Ashbrand.Content.Interface;
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Content.Sword;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Roadmaps;

/// <summary>A hall of ten pedestals, for levels of the sword or the axe that the player can still reach.</summary>
static class CollectionHall
{
    const string Folder = "Models/Collection/";
    const float RowsApart = 5.15f;
    const float ColumnX = 1.56f;
    const float WeaponLean = 31.5f;

    /// <summary>Several stands are seen at once, each as wide as a thumb.</summary>
    const float Detail = .5f;
    const float HallDetail = .7f;

    /// <summary>
    /// Levels in rising order, two to a row. Each one is part of a mesh's path, so none may come
    /// twice. HallGuide takes the last open entry as the furthest one reached, which relies on the
    /// order.
    /// </summary>
    static readonly int[] milestones = [1, 3, 5, 8, 11, 14, 18, 22, 26, 30];

    public static readonly Sky Light = new()
    {
        Horizon = Colour.Of(0x4D38AD),
        Top = Colour.Of(0x38268F),
        Below = Colour.Of(0x331F7A),
        SunDirection = new Vector3(-.4f, 1, -.55f),
        Sunlight = new Vector3(.80f, .72f, .64f),
        Shade = new Vector3(.42f, .37f, .66f),
        MirrorHorizon = new Vector3(1.05f, .92f, .92f),
        MirrorTop = new Vector3(.60f, .50f, .85f),
        Fog = new Vector4(48, 68, -9, -20),
    };

    /// <summary>In the middle of the picture; the first row then stands above the buttons.</summary>
    public static Vector2 Ends => new(RowsApart * .6f, ZOf(row: 3));

    /// <summary>
    /// There this row is seen and the next one behind it, and no number lies below the buttons.
    /// </summary>
    static float ZOf(int row) => RowsApart * (row + .05f);

    /// <summary>
    /// Two pedestals share a row, and the ends keep the camera inside the hall. Index 0 gives .26
    /// and is raised to 3.09, index 3 gives 5.41, and index 9 gives 20.86 and is held at 15.71.
    /// </summary>
    public static float ZOfPedestal(int index) => Math.Clamp(ZOf(index / 2), Ends.X, Ends.Y);

    public static RoadMapItemController Swords => Load("Swords");
    public static RoadMapItemController Axes => Load("Axes");

    static RoadMapItemController Load(string name) =>
        Catalog.Load<Entity>($"Roadmaps/{name}")!.Get<RoadMapItemController>()!;

    public static void Register()
    {
        MadeOnce.Add(Folder + "Hall", () => Meshes.Near("hall", Hall, HallDetail));
        MadeOnce.Add(Folder + "Lock", () => Meshes.Near("lock", SignModels.Lock, Detail));
        MadeOnce.Add(
            Folder + "Closed",
            () => Meshes.Near("closed stand", () => TrophyStand.Make(false, 0), Detail)
        );
        // The path carries the level because the accent differs with its metal. Item asks for
        // "Stand 5" and so on by the same text.
        foreach (int level in milestones)
            MadeOnce.Add(
                $"{Folder}Stand {level}",
                () =>
                    Meshes.Near(
                        "stand",
                        () => TrophyStand.Make(true, MetalAge.Of(level).Accent),
                        Detail
                    )
            );
        Catalog.Add(Folder + "Silhouette", () => new Material { Bleach = 1, Colour = dark });
        Catalog.Template("Roadmaps/Swords", () => Build(isAxe: false));
        Catalog.Template("Roadmaps/Axes", () => Build(isAxe: true));
    }

    static readonly Colour dark = Colour.Of(0x3A2C96);

    static Mesh Model(string name) => Catalog.Load<Mesh>(Folder + name)!;

    public static void AddHall(Entity room) => room.Show("Hall", Model("Hall"));

    static Entity Build(bool isAxe)
    {
        var root = Entity.New(isAxe ? "Axes" : "Swords");
        // The items become children of root while the list is filled, in the order of the
        // milestones.
        root.Add<RoadMapItemController>(track =>
            track.roadmapItemList = [
                .. milestones.Select((level, i) => Item(root, level, i, isAxe)),
            ]
        );
        return root;
    }

    static RoadmapItem3D Item(Entity root, int level, int index, bool isAxe)
    {
        var place = Entity.New($"{level}", root);
        // Even places stand left at -1.56, odd ones right at 1.56, and the whole division moves on
        // a row after two. Index 5 stands at 1.56 and 10.3.
        place.LocalPosition = new Vector3(
            (index % 2 * 2 - 1) * ColumnX,
            0,
            RowsApart * (index / 2)
        );
        var open = place.Show("Open", Model($"Stand {level}")).Entity;
        var closed = place.Show("Closed", Model("Closed")).Entity;
        var padlock = closed.Show("Padlock", Model("Lock")).Entity;
        padlock.LocalPosition = new Vector3(0, 1.12f, -.6f);
        padlock.LocalAngles = new Vector3(WeaponLean, 0, 0);
        padlock.LocalScale = new Vector3(.52f);
        var number = place.Write(
            "",
            (TrophyStand.Plaque + new Vector3(0, .06f, .1f)).InGame(),
            .36f,
            new Vector2(.8f, .45f),
            0x1E1460
        );
        // PlaqueLean is in radians, angles here are in degrees.
        number.Entity.LocalAngles = new Vector3(TrophyStand.PlaqueLean * 180 / MathF.PI, 0, 0);
        var weapon = Entity.New("Weapon", place);
        weapon.LocalPosition = new Vector3(0, TrophyStand.Top + .5f, -.42f);
        weapon.LocalAngles = new Vector3(WeaponLean, 0, 0);
        // Shrinks with the level: .68 at level 1 and .435 at level 30. Far beyond that it would
        // reach zero, near level 81.
        weapon.LocalScale = new Vector3(.69f - .0085f * level);
        var item = place.Add<RoadmapItem3D>(it =>
        {
            it.id = $"{(isAxe ? "Axe" : "Sword")} {level}";
            it.milestoneLevel = level;
            it.itemRoot = weapon;
            it.milestoneText = number;
            it.lockMaterial = Catalog.Load<Material>(Folder + "Silhouette");
        });
        // Comes after the item, which it needs: OnCreated already adds listeners to Item's events.
        place.Add<TrophyOf>(trophy =>
        {
            trophy.Item = item;
            trophy.Level = level;
            trophy.Place = index;
            trophy.IsAxe = isAxe;
            trophy.Open = open;
            trophy.Closed = closed;
        });
        return item;
    }

    /// <summary>A floor of large tiles, a carpet with golden edges, lamps on both sides.</summary>
    static MeshBuilder Hall()
    {
        const int Rows = 20;
        var hall = new MeshBuilder();
        // Begins at -3 so that the floor reaches in front of the first pedestals. Here z falls
        // from 7.2 to -28 as rows go on, while Item places its pedestals at rising z.
        for (int row = -3; row < Rows; row++)
        {
            float z = 2.4f - row * 1.6f;
            for (int column = -3; column <= 3; column++)
            {
                // Comparing with 0 also works for negative sums, where the remainder is -1 rather
                // than 1.
                bool isOdd = (row + column) % 2 != 0;
                hall.Paint(isOdd ? 0x5B49C8 : 0x6653D6, .55f);
                hall.At(column * 1.6f, -.1f, z).Box(1.58f, .2f, 1.58f, .03f);
            }
        }
        // The middle of the floor, halfway between 7.2 and -28: 2.4 - 16 * .8 = -10.4. The carpet
        // and its edges are 38 long around it, a little more than the tiles cover.
        float middle = 2.4f - (Rows - 4) * .8f;
        hall.Paint(0xA63BE0, .2f).At(0, .01f, middle).Box(.72f, .05f, Rows * 1.9f, .02f);
        hall.Gold();
        foreach (int side in new[] { -1, 1 })
        {
            hall.At(side * .4f, .015f, middle).Box(.09f, .07f, Rows * 1.9f, .025f);
            // The half puts the lamps midway between rows of pedestals, at 2.575 from the nearest
            // ones.
            for (int lamp = -1; lamp < 9; lamp++)
                AddLamp(hall, side * 3.12f, -RowsApart * (lamp - .5f));
        }
        return hall.At();
    }

    static void AddLamp(MeshBuilder hall, float x, float z)
    {
        hall.Gold().At(x, 0, z).Cylinder(.2f, .12f, 0, .16f, .03f, 20);
        // Has no At of its own: the post stands where the foot above was placed.
        hall.Cylinder(.05f, .05f, .1f, .8f, .01f, 12);
        hall.Paint(0xFFF0B0, .4f, glow: .9f).At(x, .92f, z).Sphere(.17f, 18, 12);
        // Back to gold, since the second edge of the carpet is drawn after the first row of lamps
        // and sets no paint itself.
        hall.Gold();
    }
}

/// <summary>
/// Puts the real weapon of a level on its pedestal, so that the player knows it again when he forges it.
/// </summary>
public sealed class TrophyOf : Component
{
    const float SwaySeconds = 3.9f;
    const float SecondsApart = .07f;
    const float PopSeconds = .3f;

    public RoadmapItem3D Item = null!;
    public int Level;

    /// <summary>In the row of pedestals.</summary>
    public int Place;
    public bool IsAxe;
    public Entity Open = null!;
    public Entity Closed = null!;

    /// <summary>
    /// The stands follow the item's events, so Open.Shown also serves as the memory of whether this
    /// weapon is open.
    /// </summary>
    protected override void OnCreated()
    {
        Item.onLockedEvent.Add(() => Show(isOpen: false));
        Item.onUnlockedEvent.Add(() => Show(isOpen: true));
    }

    /// <summary>One after the other: all at once would stop the game.</summary>
    protected override void OnFirstFrame() => Later(Place * SecondsApart, PutWeapon);

    void PutWeapon()
    {
        // Parts look like those of the weapon that is being played.
        var played = SwordModeHelper.CurrentSwordMode;
        // The mode is shared by the whole game. It is switched only while the copy is made and
        // built, and put back before anything else can run; a return in between would leave the
        // player with the wrong weapon.
        SwordModeHelper.ChangeSwordModeForEditor(IsAxe ? SwordModeTypes.Axe : SwordModeTypes.Sword);
        var weapon = SwordCatalogs.Templates.GetSwordModeTemplate!.Copy(Item.itemRoot);
        weapon.IsDisplaySword = true;
        weapon.DisposeREvents();
        weapon.BuildSword(Level);
        SwordModeHelper.ChangeSwordModeForEditor(played);
        weapon.Entity.LocalPosition = Vector3.Zero;
        weapon.Entity.LocalAngles = new Vector3(-90, 0, 0);
        // Each in its own metal, whatever the player's sword wears.
        foreach (var part in weapon.Parts)
        {
            part.ChangeElementalMaterials(SwordLooks.Metal);
            part.HideCompany();
        }
        weapon.HideImplants();
        // The item may have been locked or unlocked before there was a weapon under it. Repeating
        // the last state applies it to the new one as well.
        if (Open.Shown)
            Item.Unlock();
        else
            Item.Lock();
        // Pops up from a tenth to full size. This scale is the weapon's own and multiplies with
        // that of itemRoot, so level 1 ends at .68.
        weapon.Entity.LocalScale = new Vector3(.1f);
        Tween.Scale(weapon.Entity, 1, PopSeconds).With(Ease.OutBack);
    }

    void Show(bool isOpen)
    {
        Open.Shown = isOpen;
        Closed.Shown = !isOpen;
    }

    protected override void OnFrame()
    {
        // The level shifts the phase, so neighbours don't swing in step. An open weapon turns up
        // to 17 degrees to each side, a closed one faces straight ahead; the lean in X is kept.
        float turn = MathF.Sin(Clock.RealNow * MathF.Tau / SwaySeconds + Level);
        Item.itemRoot!.LocalAngles = Item.itemRoot.LocalAngles with
        {
            Y = Open.Shown ? 17 * turn : 0,
        };
    }
}

/// <summary>
/// Leads through the hall: begins at the last weapon that is open, so that the player sees it and the next
/// one, and says which weapons are shown and how many of them are open.
/// </summary>
public sealed class HallGuide : Component
{
    public Entity Collection = null!;

    /// <summary>Leads the camera along the hall.</summary>
    public Entity Lead = null!;
    public Label Count = null!;
    public Button Swords = null!;
    public Button Axes = null!;

    readonly BusListener bus = new();

    protected override void OnCreated()
    {
        bus.Hear<RoadmapOpenedREvent>(_ => Begin());
        // A click only refreshes the count and colours here. The lead stays where it is, for just
        // Begin moves it.
        Swords.Clicked.Add(Tell);
        Axes.Clicked.Add(Tell);
    }

    /// <summary>
    /// Gathered anew at each read from the hall that is below Collection at that moment, so Tell
    /// keeps it in a variable. Throws if there is no hall.
    /// </summary>
    List<TrophyOf> Shown =>
        [
            .. Collection
                .Below<RoadMapItemController>()!
                .roadmapItemList.Select(item => item.Get<TrophyOf>()!),
        ];

    void Begin()
    {
        // Gives -1 when nothing is open, which then becomes pedestal 0. With levels 1 to 8 open it
        // is 3, so the lead goes to 5.41.
        int reached = Shown.FindLastIndex(trophy => trophy.Open.Shown);
        Lead.LocalPosition = Lead.LocalPosition with
        {
            Z = CollectionHall.ZOfPedestal(Math.Max(reached, 0)),
        };
        Tell();
    }

    void Tell()
    {
        var trophies = Shown;
        Count.Text = $"{trophies.Count(trophy => trophy.Open.Shown)} of {trophies.Count}";
        // The first trophy speaks for all, since Build gives a whole hall the same IsAxe. An empty
        // hall would throw.
        Mark(Swords, !trophies[0].IsAxe);
        Mark(Axes, trophies[0].IsAxe);
    }

    static void Mark(Button track, bool isShown) =>
        track.Get<ButtonLook>()!.Colour = isShown ? ButtonColour.Orange : ButtonColour.White;
}

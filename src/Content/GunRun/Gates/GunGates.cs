/*
 * Offers rows of two upgrade gates as templates in the Catalog. Register adds the names of the
 * tracks, which each gate loads while it is built. Row turns two descriptions into a path and
 * registers BuildRow under it if it is new; BuildRow then builds both sides and links them. Build
 * puts together the sensor, the models, the texts and the door logic, and hands the visible parts
 * to GunGateShow. A lock adds an obstacle, and a negative number adds a GateTurn.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Targets;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

enum GateLock
{
    None,
    Chains,
    Ivy,
}

/// <summary>What a gate gives at first, how far bullets raise that, and what keeps it shut.</summary>
readonly record struct GunGate(
    UpgradeType Track,
    int Number,
    int Room = GunGate.UsualRoom,
    GateLock Lock = GateLock.None
)
{
    public const int UsualRoom = 12;

    /// <summary>
    /// This text is part of the template's path, so it has to hold each value that changes the
    /// gate; otherwise two different gates would share one template. Ammo at -3 with the usual room
    /// gives "Ammo -3 to 9 None".
    /// </summary>
    public override string ToString() => $"{Track} {Number} to {Number + Room} {Lock}";
}

/// <summary>Builds rows of two gates of which one can be passed.</summary>
static class GunGates
{
    /// <summary>
    /// Metres from the middle of the row to each gate. With sensors 2.36 wide, .54 stays free
    /// between the two.
    /// </summary>
    public const float Aside = 1.45f;

    const float Depth = .5f;
    const float Height = 3;
    const float TouchedWidth = 2.36f;
    const float PaneWidth = UpgradeGate.Width - .26f;
    const float PaneHeight = 2.3f;
    const string NamesPath = "GunRun/Gate names";

    public static void Register() =>
        Catalog.Add(
            NamesPath,
            () =>
                new UpgradeDoorDescriptions
                {
                    descriptionDict = new()
                    {
                        [UpgradeType.Ammo] = "AMMO",
                        [UpgradeType.Range] = "RANGE",
                        [UpgradeType.Rate] = "RATE",
                        [UpgradeType.Power] = "POWER",
                        [UpgradeType.Width] = "WIDTH",
                    },
                }
        );

    /// <summary>The template of a row; it is offered from the first time on that somebody asks.</summary>
    public static string Row(GunGate left, GunGate right)
    {
        // The order counts: the same two gates with their sides swapped make a template of their
        // own.
        string path = $"GunRun/Gates/{left}, {right}";
        if (!Catalog.Has(path))
            Catalog.Template(path, () => BuildRow(left, right));
        return path;
    }

    static Entity BuildRow(GunGate left, GunGate right)
    {
        var row = Entity.New("Gates");
        var first = Build(row, left, -Aside);
        var second = Build(row, right, Aside);
        // Linked only now, as both doors have to exist. Each side needs the other, since
        // GunGateShow fades a gate when its connected door is entered.
        first.connectedDoor = second;
        second.connectedDoor = first;
        return row;
    }

    static UpgradeDoorNew Build(Entity row, GunGate gate, float x)
    {
        var root = Entity.New($"{gate}", row);
        root.LocalPosition = new Vector3(x, 0, 0);
        // A boss's bullets fly through.
        root.Layer = TargetLayers.Targets;
        root.AddSensor(new Vector3(TouchedWidth, Height, Depth));
        var door = Entity.New("Door", root);
        var posts = door.Show("Posts", GunRunModels.Of("Raising posts"));
        var pane = door.Shine(
            LightKind.Field,
            UpgradeGate.PaneMiddle,
            new Vector2(PaneWidth, PaneHeight),
            0,
            0
        );
        // The padlock hangs over the lower third.
        bool isChained = gate.Lock == GateLock.Chains;
        // Chains move the name up from .66 to .8 and the number from -.26 to .1, and shrink the
        // number to .78. Ivy keeps the usual places.
        var name = Write(door, isChained ? .8f : .66f, .4f);
        var number = Write(door, isChained ? .1f : -.26f, isChained ? .78f : 1);
        var upgrade = root.Add<UpgradeDoorNew>(it =>
        {
            it.playerDetector = root.Add<PlayerDetector>();
            it.bulletDetector = root.Add<BulletDetector>();
            it.upgradeType = gate.Track;
            it.startLevel = gate.Number;
            // The room counts from the first number, not from zero: -3 with a room of 12 ends at
            // 9, while -12 would end at 0.
            it.maxLevel = gate.Number + gate.Room;
            it.doorRoot = door;
            it.upgradeDoorDescription = Catalog.Load<UpgradeDoorDescriptions>(NamesPath);
            it.upgradeNameText = name;
            it.upgradeLevelText = number;
            it.bulletHitSfx = SfxData.Of("Sounds/SFX_GateHit", changePitch: true);
            if (gate.Lock != GateLock.None)
            {
                it.haveObstacle = true;
                // The obstacle hangs below the door entity and not the root, so it is squeezed and
                // hidden together with the door.
                it.obstacleList = [GateObstacles.Build(door, gate.Lock)];
            }
        });
        root.Add<GunGateShow>(show =>
        {
            show.Door = upgrade;
            show.Posts = posts;
            show.Pane = pane;
            show.Name = name;
            show.Number = number;
        });
        // Only a gate that starts below zero can turn from red to blue. Zero is dressed as raising
        // from the start.
        if (gate.Number < 0)
            root.Add<GateTurn>(turn =>
            {
                turn.Door = upgrade;
                turn.Sound = SfxData.Of("Sounds/SFX_GateTurned");
            });
        return upgrade;
    }

    /// <summary>
    /// `up` counts from the middle of the pane, and the text stands .05 before it. It begins empty
    /// and without an edge colour of its own; the upgrade door is given it as a field, GunGateShow
    /// sets the edge, and PowerGates fills it in through With.
    /// </summary>
    public static WorldText Write(Entity door, float up, float height) =>
        door.Write(
            "",
            UpgradeGate.PaneMiddle + new Vector3(0, up, -.05f),
            height,
            new Vector2(PaneWidth - .2f, height),
            0
        );
}

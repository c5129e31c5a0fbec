/*
 * Builds the set in which the store shows a look, and turns what is on show. `Register` files the
 * two meshes under the paths that `Build` loads. `Build` then puts together the room, the stand,
 * the camera's eye, two glows and an empty podium entity, which it hands both to
 * `StoreCosmeticController` as parent for the goods and to this component, whose `OnFrame` turns
 * it.
 */
using Ashbrand.Content.Scenes;
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Looks;

/// <summary>
/// The podium on which looks are tried. It stands far beside the road and in its own light, which is
/// there only while the store is open.
/// </summary>
public sealed class StoreRoom : Component
{
    const int Gold = 0xFFC233;
    const float SecondsAround = 14;

    /// <summary>
    /// `place` is in the world, `eye` and `aim` are measured from it. The room is never turned
    /// here, so adding them is enough.
    /// </summary>
    static readonly Vector3 place = new(400, 0, 0);
    static readonly Vector3 eye = new(0, 2.6f, -13);
    static readonly Vector3 aim = new(0, -.42f, 0);

    /// <summary>Degrees that the camera of the room sees.</summary>
    public const float Field = 40;

    static readonly Sky light = new()
    {
        Top = Colour.Of(0x402B99),
        Horizon = Colour.Of(0x5740B8),
        Below = Colour.Of(0x331F7A),
        SunDirection = new Vector3(-.35f, 1, -.8f),
        Sunlight = new Vector3(.78f, .70f, .64f),
        Shade = new Vector3(.40f, .36f, .62f),
        MirrorHorizon = new Vector3(1.05f, .92f, .92f),
        MirrorTop = new Vector3(.60f, .50f, .85f),
        Fog = new Vector4(60, 90, -9, -20),
    };

    /// <summary>The podium turns, and what is on it.</summary>
    public Entity Podium = null!;

    public static void Register()
    {
        MadeOnce.Add("Models/Store/Room", () => Meshes.Near("store room", Room));
        MadeOnce.Add("Models/Store/Podium", () => Meshes.Near("podium", Stand));
    }

    /// <summary>`eye` is where the camera stands.</summary>
    public static Entity Build(out Entity eye)
    {
        var room = Entity.New("Store room");
        room.Position = place;
        Show(room, "Models/Store/Room");
        // The stand hangs from the room and not from `podium`, so the discs keep still while the
        // goods turn.
        Show(Entity.New("Stand", room), "Models/Store/Podium");
        eye = Entity.New("Eye", room);
        eye.LocalPosition = StoreRoom.eye;
        // `LookAt` gets a world point, hence `place + aim`. The eye looks down 3.02 over a
        // distance of 13, about 13 degrees.
        eye.LookAt(place + aim);
        AddGlow(room);
        var podium = Entity.New("Podium", room);
        room.Add<StoreCosmeticController>(shown => shown.targetParent = podium);
        room.Add<StoreRoom>(it => it.Podium = podium);
        room.Add<OwnLight>(it => it.Light = light);
        return room;
    }

    /// <summary>The light behind what is tried on, and on the podium around it.</summary>
    static void AddGlow(Entity room)
    {
        var back = Entity.New("Glow", room);
        back.LocalPosition = new Vector3(0, 2.2f, 3.6f);
        back.Add<LightPanel>(light =>
        {
            light.Kind = LightKind.Halo;
            light.Size = new Vector2(3.6f, .1f);
            light.First = light.Second = light.Rim = Colour.Of(0x8FB8FF, .5f);
        });
        // It lies at .06, just over the top disc, which ends at .04. Lower down it would sink into
        // the stand.
        var pool = Entity.New("Pool", room);
        pool.LocalPosition = new Vector3(0, .06f, 0);
        pool.Add<LightPanel>(light =>
        {
            light.Kind = LightKind.Pool;
            light.Size = new Vector2(3, 3);
            light.First = light.Second = light.Rim = Colour.Of(0x7FD8FF, .35f);
        });
    }

    static void Show(Entity entity, string mesh) =>
        entity.Add<Renderer>(renderer => renderer.Mesh = Catalog.Load<Mesh>(mesh));

    /// <summary>
    /// 360 / 14 is about 25.7 degrees a second, or .43 degrees in a frame of 1/60 s. It counts
    /// `RealDelta`, not `Delta`.
    /// </summary>
    protected override void OnFrame() =>
        Podium.Turn(Vector3.UnitY, 360 / SecondsAround * Clock.RealDelta);

    /// <summary>
    /// Four discs, each narrower than the one below and starting under its top, so no gap shows.
    /// The second starts at -.34, for example, while the first ends at -.28.
    /// </summary>
    static MeshBuilder Stand()
    {
        var shape = new MeshBuilder();
        shape.Paint(0x4A37B4, .6f).Cylinder(2.5f, 2.4f, -.62f, -.28f, .09f, 64);
        shape.Paint(Gold, .8f, .6f).Cylinder(2.12f, 2.12f, -.34f, -.18f, .05f, 64);
        shape.Paint(0x8F74FF, .6f).Cylinder(2, 1.9f, -.28f, 0, .08f, 64);
        shape.Paint(0xC9BCFF, .5f).Cylinder(1.5f, 1.5f, -.05f, .04f, sides: 64);
        return shape;
    }

    /// <summary>A curtain, and a golden ring around what stands on the podium.</summary>
    static MeshBuilder Room()
    {
        var shape = new MeshBuilder();
        shape.Paint(0x3C2B9C).At(0, -.85f, -2).Box(30, .5f, 16);
        // 17 folds stand .86 apart but are 1.12 wide, so they overlap and close the curtain. For
        // odd negative folds `%` gives -1, which still picks the second colour.
        for (int fold = -8; fold <= 8; fold++)
            shape
                .Paint(fold % 2 == 0 ? 0x4F3CC0 : 0x6249DC, .25f)
                .At(fold * .86f, 0, -5.2f)
                .Cylinder(.56f, .56f, -1, 9, .02f);
        shape
            .Paint(Gold, .8f, .6f)
            .At(
                Matrix4x4.CreateRotationX(MathF.PI / 2)
                    * Matrix4x4.CreateTranslation(0, 2.1f, -4.2f)
            );
        // The quarter turn set above stands the ring upright and holds for the disc after it too.
        // The disc's radius of 2.7 ends inside the tube, which runs from 2.62 to 2.88.
        shape.Torus(2.75f, .13f, 64);
        shape.Paint(0x6D55EE, .3f).Cylinder(2.7f, 2.7f, -.2f, 0, .05f, 64);
        return shape.At();
    }
}

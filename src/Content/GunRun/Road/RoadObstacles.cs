/*
 * Registers the fixed obstacles of the gun's road and builds its breakable walls. Post, block,
 * second gun gate and helper pickup become Catalog templates in Register, which also has
 * SpeedSurfaces and GunBoss enter theirs; it must run before their paths are used. Walls have no
 * template: AddWall builds one straight under a given entity and returns its WallObstacle.
 * WallShow, added to the same root, answers each bullet with a shake.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Targets;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>What bullets can't move, and what they must break.</summary>
static class RoadObstacles
{
    public const string Post = "GunRun/Post";
    public const string Block = "GunRun/Block";

    // Bricks of the wall: rows and columns, metres.
    const int Rows = 4;
    /// <summary>
    /// Also divides WallWidth: with 4 columns a brick has .625 metres of room, and more columns
    /// make narrower bricks, not a wider wall.
    /// </summary>
    const int Columns = 4;
    const float WallWidth = 2.5f;
    const float BrickHeight = .42f;
    const int WallHealth = 40;

    public static void Register()
    {
        Catalog.Template(Post, BuildPost);
        Catalog.Template(Block, BuildBlock);
        Catalog.Template(SecondGunGate.Path, SecondGunGate.Build);
        Catalog.Template(HelperPickup.Path, HelperPickup.Build);
        SpeedSurfaces.Register();
        GunBoss.Register();
    }

    /// <summary>Bullets break it; who drives into it is thrown back.</summary>
    public static WallObstacle AddWall(Entity under)
    {
        var root = Entity.New("Wall", under);
        root.Layer = TargetLayers.Targets;
        // This sensor is for bullets, as the BulletDetector sits on root. The player is noticed by
        // Front, whose sensor is .6 metres narrower, so that grazing the side of the wall is no
        // crash.
        var hit = root.AddSensor(new Vector3(WallWidth, 2.4f, .6f));
        var whole = Entity.New("Whole", root);
        var front = Entity.New("Front", root);
        var touched = front.AddSensor(new Vector3(WallWidth - .6f, 2, .6f));
        front.Add<DefaultObstacle>(it => it.playerDetector = front.Add<PlayerDetector>());
        var pieces = new List<Body>();
        for (int i = 0; i < Rows * Columns; i++)
        {
            // Counts row by row from the bottom: brick 5 is row 1, column 1.
            var place = PlaceOfBrick(i / Columns, i % Columns);
            whole.Show("Brick", GunRunModels.Of("Brick"), place);
            // Each place holds two bricks, one in Whole and a hidden, held one for the collapse.
            // The loose one hangs under root, so that shaking Whole doesn't move it.
            var loose = root.Show("Loose brick", GunRunModels.Of("Brick"), place).Entity;
            loose.Layer = TargetLayers.Parts;
            loose.Shown = false;
            pieces.Add(loose.Add<Body>(body => body.Held = true));
        }
        // Only the first brick gets this shade. The loop must have run before, with at least one
        // brick, or there is no child to take.
        whole.Children[0].Get<Renderer>()!.GroundShade = 1.3f;
        var number = GunTargets.AddNumber(root, Rows * BrickHeight);
        // Written here so that the full health can be read before any bullet hits.
        number.Text = $"{WallHealth}";
        var wall = root.Add<WallObstacle>(it =>
        {
            it.bulletDetector = root.Add<BulletDetector>();
            it.health = WallHealth;
            it.countText = number;
            it.onePiece = whole;
            it.pieceList = pieces;
            it.colliderList = [hit, touched];
            it.explosionForce = 9;
            it.explosionRadius = 5;
        });
        // Comes after the WallObstacle, whose set-up adds the BulletDetector that WallShow looks
        // for when it is created.
        root.Add<WallShow>(show =>
        {
            show.Whole = whole;
            show.Number = number;
        });
        return wall;
    }

    /// <summary>Every other row is shifted by a quarter of a brick.</summary>
    static Vector3 PlaceOfBrick(int row, int column)
    {
        const float Width = WallWidth / Columns;
        // Even rows go .078 metres left and odd rows as far right, .156 between them. The first
        // brick thus lies at x = -1.016, y = .21.
        float shift = (row % 2 - .5f) * Width / 4;
        return new((column - (Columns - 1) / 2f) * Width + shift, (row + .5f) * BrickHeight, 0);
    }

    /// <summary>
    /// Three centimetres less than its room in PlaceOfBrick, in width and height, which leaves the
    /// joints open.
    /// </summary>
    public static Shaping.MeshBuilder Brick() =>
        RoadThings.Brick(new(WallWidth / Columns - .03f, BrickHeight - .03f, .46f));

    /// <summary>It stands for good: steer around it.</summary>
    static Entity BuildPost()
    {
        var root = Entity.New("Post");
        root.Layer = TargetLayers.Targets;
        var mesh = PropWorkshop.Whole("post");
        root.Show("Model", mesh).GroundShade = .6f;
        root.AddSensor(new Vector3(.9f, 2.4f, .7f));
        var front = Entity.New("Front", root);
        // Hit particles start here, just before the sensor, whose front face lies at -.35, on the
        // side the player comes from.
        front.LocalPosition = new Vector3(0, 1, -.4f);
        root.Add<DefaultObstacle>(it =>
        {
            it.playerDetector = root.Add<PlayerDetector>();
            it.bulletDetector = root.Add<BulletDetector>();
            it.haveHitParticle = true;
            it.hitParticleList = [Pickups.Glitter(0x8CFFF2)];
            it.particlePoint = front;
        });
        return root;
    }

    /// <summary>Iron that only rings under bullets: what stands behind it has to be shot from the side.</summary>
    static Entity BuildBlock()
    {
        var root = Entity.New("Block");
        root.Layer = TargetLayers.Targets;
        var mesh = PropWorkshop.Whole("block");
        var model = root.Show("Model", mesh);
        model.GroundShade = 1;
        // On the model's entity, not on the root, which holds the sensor.
        model.Entity.Add<SliceTargetShaker>();
        // Width and depth of the sensor follow the mesh, so a new model needs no new numbers here;
        // the height is fixed.
        var size = mesh.Max - mesh.Min;
        root.AddSensor(new Vector3(size.X, 2.4f, size.Z));
        root.Add<SliceTargetBase>(it =>
        {
            it.playerDetector = root.Add<PlayerDetector>();
            it.bulletDetector = root.Add<BulletDetector>();
            it.haveObstacle = it.haveHitShake = true;
            it.myData = new SliceTargetData
            {
                haveStun = true,
                stunPower = -10,
                bulletHitSfxData = SfxData.Of("Sounds/SFX_BulletMetal"),
                playerHitSfxData = SfxData.Of("Sounds/SFX_KnockBack"),
            };
        });
        return root;
    }
}

/// <summary>The wall shakes under bullets, and its number goes with it.</summary>
public sealed class WallShow : Component
{
    public Entity? Whole;
    public WorldText? Number;

    Tween? shaking;

    protected override void OnCreated() => Get<BulletDetector>()?.TriggerEnter.Add(Shake);

    void Shake(float damage)
    {
        // A bullet that comes when the wall is gone, or was never set, only hides the number.
        if (Whole is not { Shown: true })
        {
            Number?.Entity.Shown = false;
            return;
        }
        // Ends the shake before, so that quick hits don't run two at once on the same wall.
        shaking.Finish();
        shaking = Tween.ShakePosition(Whole, .15f, new Vector3(.05f), 4);
    }
}

using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Battle;

namespace Ashbrand.Content.Battle;

/// <summary>Shows something for as long as a cloud beside it is fed.</summary>
public sealed class ShowsWithCloud : Component
{
    public Particles? Cloud;
    public Entity? Look;

    protected override void OnLateFrame()
    {
        if (Cloud != null && Look != null)
            Look.Shown = Cloud.IsPlaying;
    }
}

/// <summary>
/// Flames or shards of ice along a blade. Flames always burn upwards, however the sword is held; ice grows
/// out of its edges.
/// </summary>
public sealed class ElementOnBlade : Component
{
    public BattleSword? Sword;
    public bool IsFire;

    /// <summary>The pieces from the guard to the tip.</summary>
    public List<Entity> Pieces = [];

    protected override void OnLateFrame()
    {
        if (Sword?.powerPartBase is not { colList: [{ Shape: Box edge } blade, ..] } part)
            return;
        // Stretched parts are as large as they are thick.
        float size = part.Entity.Size.Y;
        for (int i = 0; i < Pieces.Count; i++)
        {
            float along = (i + .7f) / (Pieces.Count + .7f);
            int side = i % 2 == 0 ? 1 : -1;
            var point = new Vector3(
                side * edge.Size.X * .42f * (1 - .5f * along),
                0,
                blade.Centre.Z + edge.Size.Z * (along - .5f)
            );
            Pieces[i].Position = part.Entity.PointOutside(point);
            if (IsFire)
                Burn(Pieces[i], i, size);
            else
                Grow(Pieces[i], i, size, part.Entity, side);
        }
    }

    static void Burn(Entity flame, int index, float size)
    {
        float time = Clock.Now;
        float flicker = .86f + .3f * MathF.Sin(time * 11 + index * 2.4f);
        flame.LocalScale = new Vector3(.52f * size * flicker * (1.15f - .03f * index));
        flame.Rotation = Entity.RotationOf(0, index * 60, 12 * MathF.Sin(time * 7 + index));
    }

    static void Grow(Entity shard, int index, float size, Entity blade, int side)
    {
        shard.LocalScale = new Vector3(size * (.75f + .4f * MathF.Abs(MathF.Sin(index * 1.9f))));
        var outwards = blade.Right * side + blade.Forward * .55f;
        shard.Rotation = Entity.RotationTowards(
            Vector3.Cross(outwards, Vector3.UnitZ),
            Vector3.Normalize(outwards)
        );
    }
}

/// <summary>The models of the elements.</summary>
static class ElementLooks
{
    const string FlamePath = "Models/Battle/Flame";
    const string ShardPath = "Models/Battle/Ice shard";
    const int Flames = 14;
    const int Shards = 10;

    public static void Register()
    {
        MadeOnce.Add(FlamePath, () => Flame().ToMesh("flame"));
        MadeOnce.Add(ShardPath, () => Shard().ToMesh("ice shard"));
    }

    static MeshBuilder Flame()
    {
        var flame = new Sculptor();
        FlameShape.Add(flame, new(0, -.2f, 0), 1, 0xFF5414, 0xFFC62E);
        return flame.Cast();
    }

    static MeshBuilder Shard()
    {
        var shard = new Sculptor().Use(new Paint(0x9CF0FF, .9f, .1f, .45f));
        shard.Turned(default, [(0, -.1f), (.1f, -.1f), (.13f, .25f), (0, .6f)], .001f, 6);
        return shard.Cast(20);
    }

    static Entity Piece(Entity under, bool isFire)
    {
        var piece = under.Show("Piece", Catalog.Load<Mesh>(isFire ? FlamePath : ShardPath)!);
        piece.CastsShadow = false;
        return piece.Entity;
    }

    public static void OnBlade(BattleSword sword, Particles cloud, bool isFire)
    {
        var look = Entity.New(isFire ? "Flames" : "Shards", sword.Entity);
        look.Shown = false;
        var pieces = new List<Entity>();
        for (int i = 0; i < (isFire ? Flames : Shards); i++)
            pieces.Add(Piece(look, isFire));
        look.Add<ElementOnBlade>(it => (it.Sword, it.IsFire, it.Pieces) = (sword, isFire, pieces));
        sword.Entity.Add<ShowsWithCloud>(it => (it.Cloud, it.Look) = (cloud, look));
    }

    /// <summary>The element around a fighter's shoulders, or around his feet.</summary>
    public static void OnBody(Entity body, Particles cloud, bool isFire)
    {
        var look = Entity.New(isFire ? "Flames" : "Shards", body);
        look.Shown = false;
        const int Pieces = 6;
        for (int i = 0; i < Pieces; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / Pieces + .4f);
            var piece = Piece(look, isFire);
            float height = isFire ? .75f + .3f * (i % 3) : 0;
            piece.LocalPosition = new Vector3(sine * .42f, height, cosine * .36f);
            piece.LocalScale = new Vector3(isFire ? .5f : .9f);
            if (isFire)
                piece.Add<Flickers>(it =>
                {
                    it.Phase = i * 1.3f;
                    it.Size = .5f;
                });
            else
                piece.LocalAngles = new Vector3(cosine * 24, 0, -sine * 24);
        }
        body.Add<ShowsWithCloud>(it => (it.Cloud, it.Look) = (cloud, look));
    }
}

/*
 * Gives fire and ice their solid pieces and shows them only while the matching particle cloud
 * plays. Register stores the two meshes, Piece makes an entity from one of them, and OnBody sets
 * six in a ring around a fighter. OnBody then adds a ShowsWithCloud to the body, which copies the
 * cloud's state to the ring in each frame.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Battle;

/// <summary>Shows something for as long as a cloud beside it is fed.</summary>
public sealed class ShowsWithCloud : Component
{
    public Particles? Cloud;
    public Entity? Look;

    protected override void OnLateFrame()
    {
        // Until both are set nothing is touched, and the look keeps the state it had.
        if (Cloud != null && Look != null)
            Look.Shown = Cloud.IsPlaying;
    }
}

/// <summary>The models of the elements.</summary>
static class ElementLooks
{
    const string FlamePath = "Models/Battle/Flame";
    const string ShardPath = "Models/Battle/Ice shard";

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
        // The outline starts and ends at 0 across, so the shard is closed at the bottom and at the
        // tip.
        shard.Turned(default, [(0, -.1f), (.1f, -.1f), (.13f, .25f), (0, .6f)], .001f, 6);
        return shard.Cast(20);
    }

    /// <summary>
    /// Comes back unplaced and without a shadow; the caller sets its position, scale and angles.
    /// </summary>
    public static Entity Piece(Entity under, bool isFire)
    {
        var piece = under.Show("Piece", Catalog.Load<Mesh>(isFire ? FlamePath : ShardPath)!);
        piece.CastsShadow = false;
        return piece.Entity;
    }

    /// <summary>The element around a fighter's shoulders, or around his feet.</summary>
    public static void OnBody(Entity body, Particles cloud, bool isFire)
    {
        var look = Entity.New(isFire ? "Flames" : "Shards", body);
        // Hidden until the component below first sees the cloud play.
        look.Shown = false;
        const int Pieces = 6;
        for (int i = 0; i < Pieces; i++)
        {
            // Steps of 60 degrees, the whole ring turned by .4 radians.
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / Pieces + .4f);
            var piece = Piece(look, isFire);
            // Flames stand at .75, 1.05 and 1.35 in turn, shards at the feet.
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
        // A body with both fire and ice carries two of these, each with its own cloud and look.
        body.Add<ShowsWithCloud>(it => (it.Cloud, it.Look) = (cloud, look));
    }
}

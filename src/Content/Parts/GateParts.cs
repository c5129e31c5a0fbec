using Ashbrand.Content.Models;

namespace Ashbrand.Content;

/// <summary>What gates, finales, sectors and other scenes are put together from.</summary>
static class GateParts
{
    public static Renderer Show(this Entity under, string name, Mesh mesh, Vector3 place = default)
    {
        var entity = Entity.New(name, under);
        entity.LocalPosition = place;
        return entity.Add<Renderer>(it => it.Mesh = mesh);
    }

    /// <summary>Whoever comes by touches it over its whole width.</summary>
    public static Collider AddSensor(this Entity entity, Vector3 size, float x = 0) =>
        entity.Add<Collider>(it =>
        {
            it.Shape = new Box { Size = size };
            it.Centre = new Vector3(x, size.Y / 2, 0);
            it.IsSensor = true;
        });

    /// <summary>The blade has to be steered here, however long it is.</summary>
    public static Collider AddStruckSide(
        this Entity entity,
        Vector3 size,
        float x,
        float reach = StruckFromNear.UsualReach
    )
    {
        var struck = entity.AddSensor(size, x);
        entity.Add<StruckFromNear>(it => (it.Struck, it.Reach) = (struck, reach));
        return struck;
    }

    public static WorldText Write(
        this Entity under,
        string text,
        Vector3 place,
        float height,
        Vector2 box,
        int edge
    )
    {
        var entity = Entity.New("Text", under);
        entity.LocalPosition = place;
        return entity.Add<WorldText>(it =>
        {
            it.Text = text;
            it.Height = height;
            it.Box = box;
            it.Edge = Colour.Of(edge);
            it.EdgeWidth = .08f;
        });
    }

    public static LightPanel Shine(
        this Entity under,
        LightKind kind,
        Vector3 place,
        Vector2 size,
        int first,
        int second,
        float opacity = 1
    )
    {
        var entity = Entity.New($"{kind}", under);
        entity.LocalPosition = place;
        return entity.Add<LightPanel>(it =>
        {
            it.Kind = kind;
            it.Size = size;
            it.First = Colour.Of(first).Fade(opacity);
            it.Second = Colour.Of(second).Fade(opacity);
        });
    }

    /// <summary>Found by its far end once the player has passed.</summary>
    public static void AddEnd(this Game.Runner.ChunkGroupBase group) =>
        group.boxCollider = group.Entity.Add<Collider>(end =>
        {
            end.IsSensor = true;
            end.Shape = new Box { Size = new Vector3(RoadModel.HalfWidth * 2, 1, .1f) };
            end.Centre = Vector3.UnitZ * group.chunkZSize;
        });
}

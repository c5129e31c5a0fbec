using Ashbrand.Content.Battle;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Sword;

/// <summary>
/// Flames or shards of ice along both edges of a blade, which takes their colour. Flames also reach up, however
/// the sword is held.
/// </summary>
public sealed class ElementOnBlade : Component
{
    const int Flames = 14;
    const int Shards = 10;

    public SwordPartBase? Part;
    public bool IsFire;

    /// <summary>A blade can burn and freeze at once.</summary>
    public ElementOnBlade? Other;

    /// <summary>From the guard to the tip.</summary>
    readonly List<Entity> pieces = [];

    /// <summary>The metal without any element; none while this one is out of sight.</summary>
    List<Material>? plain;

    /// <summary>Both stay out of sight until the blade burns or freezes.</summary>
    public static void AddBoth(SwordPartBase part)
    {
        var fire = New(part, isFire: true);
        var ice = New(part, isFire: false);
        (fire.Other, ice.Other) = (ice, fire);
        part.onFireObjectList = [fire.Entity];
        part.onIceObjectList = [ice.Entity];
    }

    static ElementOnBlade New(SwordPartBase part, bool isFire)
    {
        var look = Entity.New(isFire ? "Fire" : "Ice", part.Entity);
        look.Shown = false;
        return look.Add<ElementOnBlade>(it => (it.Part, it.IsFire) = (part, isFire));
    }

    /// <summary>Most blades never burn, so their flames are made when they do.</summary>
    protected override void OnCreated()
    {
        for (int i = 0; i < (IsFire ? Flames : Shards); i++)
            pieces.Add(ElementLooks.Piece(Entity, IsFire));
    }

    protected override void OnSwitchedOn()
    {
        plain = Other?.plain ?? Metal?.Shared;
        Colour();
    }

    protected override void OnSwitchedOff()
    {
        if (Other is { plain: not null } other)
            other.Colour();
        else if (plain != null)
            Metal?.Shared = plain;
        plain = null;
    }

    Renderer? Metal => Part?.skinnedRendererList.FirstOrDefault();

    void Colour() => Metal?.Wear(IsFire ? SwordLooks.Burning : SwordLooks.Frozen);

    protected override void OnLateFrame()
    {
        if (Part is not { colList: [{ Shape: Box edge } blade, ..] } part)
            return;
        // Stretched parts are as large as they are thick.
        float size = part.Entity.Size.Y;
        for (int i = 0; i < pieces.Count; i++)
        {
            float along = (i + .7f) / (pieces.Count + .7f);
            int side = i % 2 == 0 ? 1 : -1;
            var root = new Vector3(
                side * edge.Size.X * .42f * (1 - .5f * along),
                0,
                blade.Centre.Z + edge.Size.Z * (along - .5f)
            );
            var outwards = part.Entity.Right * side;
            var tipwards = part.Entity.Forward * .55f;
            pieces[i].Position = part.Entity.PointOutside(root);
            if (IsFire)
                Grow(pieces[i], size * Flame(i), outwards * .5f + tipwards + Vector3.UnitY * .45f);
            else
                Grow(pieces[i], size * Shard(i), outwards + tipwards);
        }
    }

    static float Flame(int index) =>
        (.69f - .02f * index) * (.86f + .3f * MathF.Sin(Clock.Now * 11 + index * 2.4f));

    static float Shard(int index) => .75f + .4f * MathF.Abs(MathF.Sin(index * 1.9f));

    static void Grow(Entity piece, float size, Vector3 towards)
    {
        piece.LocalScale = new Vector3(size);
        piece.Rotation = Entity.RotationTowards(
            Vector3.Cross(towards, Vector3.UnitZ),
            Vector3.Normalize(towards)
        );
    }
}

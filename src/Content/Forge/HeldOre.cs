using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Forge;

/// <summary>
/// Looks after the ores together: while one is carried, those that it would merge with shine, and when
/// there are many, all get smaller.
/// </summary>
public sealed class HeldOre : Component
{
    /// <summary>So many have all the room they need.</summary>
    const float Roomy = 16;

    /// <summary>As many as the board can hold lie beside one another then, in one layer.</summary>
    const float Smallest = .6f;

    /// <summary>Higher by this, an ore lies on another one instead of beside it.</summary>
    const float Layer = .22f;
    const float NearShare = 1.7f;

    /// <summary>Metres a second, gained in each step.</summary>
    const float PushSpeed = .12f;

    OreBase? shown;

    // New ores come last, also those that replace others.
    int count;
    OreBase? newest;

    /// <summary>The ore that the finger holds.</summary>
    public static OreBase? Current =>
        Singleton
            .Get<DragAndDropManager>()
            ?.DragCaster?.CurrentDraggable?.GetTransform()
            .Get<OreBase>();

    protected override void OnFrame()
    {
        if (Singleton.Get<OreController>()?.SpawnedOreList is not { } ores)
            return;
        if (ores.Count != count || ores.LastOrDefault() != newest)
            ShareRoom(ores);
        var held = Current;
        if (held == shown)
            return;
        shown = held;
        foreach (var ore in ores)
            ore.Get<OreLife>()
                ?.ShowWanted(
                    held != null
                        && ore != held
                        && !ore.IgnoreMerge
                        && !ore.isSuperOre
                        && ore.oreLevel == held.oreLevel
                );
    }

    protected override void OnStep()
    {
        if (Singleton.Get<OreController>()?.SpawnedOreList is not { } ores)
            return;
        for (int i = 0; i < ores.Count; i++)
        for (int j = i + 1; j < ores.Count; j++)
            PushApart(ores[i], ores[j]);
    }

    /// <summary>An ore that lies on another hides its number: both make way.</summary>
    static void PushApart(OreBase one, OreBase other)
    {
        var way = other.Entity.Position - one.Entity.Position;
        float near = OreTemplates.Radius * NearShare;
        if (MathF.Abs(way.Y) < Layer || MathF.Abs(way.X) > near || MathF.Abs(way.Z) > near)
            return;
        if (one.Rb is not { Held: false } body || other.Rb is not { Held: false } otherBody)
            return;
        // Two that lie exactly above each other part to the sides.
        var aside = new Vector3(way.X == 0 ? .01f : way.X, 0, way.Z);
        var push = Vector3.Normalize(aside) * PushSpeed;
        body.Add(-push, Push.Speed);
        otherBody.Add(push, Push.Speed);
    }

    void ShareRoom(List<OreBase> ores)
    {
        (count, newest) = (ores.Count, ores.LastOrDefault());
        float size = Math.Clamp(MathF.Sqrt(Roomy / Math.Max(count, 1)), Smallest, 1);
        var shape = new Ball { Radius = OreTemplates.Radius * size };
        foreach (var ore in ores)
            ore.Get<OreLife>()?.MakeRoom(size, shape);
    }
}

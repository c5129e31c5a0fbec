namespace Ashbrand.Engine;

/// <summary>
/// How a surface is coloured, lit and filled. Values also have names, for those who only know these;
/// unknown names are kept and change nothing.
/// </summary>
public sealed class Material : DataAsset
{
    public static readonly int BaseColourId = Id("_BaseColor");
    public static readonly int FillerId = Id("_Filler");
    public static readonly int FillerReverseId = Id("_FillerReverse");
    public static readonly int HueId = Id("_Hue");
    public static readonly int GlowId = Id("_Glow");

    /// <summary>"_BaseColor": the colours of the mesh are multiplied by it.</summary>
    public Colour Colour = Colour.White;

    /// <summary>"_Hue": turns all colours of the mesh; 1 is once around.</summary>
    public float Hue;

    /// <summary>"_Glow": shines by itself, 0 to 1.</summary>
    public float Glow;

    /// <summary>
    /// Takes the colours of the mesh away, 0 to 1: only light and dark are left for `Colour`.
    /// </summary>
    public float Bleach;

    /// <summary>
    /// "_Filler" and "_FillerReverse": how far the filling has come from either end; it says itself
    /// what the numbers mean.
    /// </summary>
    public float Filler;
    public float FillerReverse;
    public Filling? Filling;

    Dictionary<int, Colour>? others;

    /// <summary>The renderer whose own copy this is; null for what many may share.</summary>
    internal Renderer? Owner { get; private set; }

    /// <summary>The same in every process, so it may be kept for ever.</summary>
    public static int Id(string name) => NameId.Of(name);

    public void Set(string name, Colour value) => Set(Id(name), value);

    public void Set(string name, float value) => Set(Id(name), value);

    public void Set(int id, float value)
    {
        if (id == FillerId)
            Filler = value;
        else if (id == FillerReverseId)
            FillerReverse = value;
        else if (id == HueId)
            Hue = value;
        else if (id == GlowId)
            Glow = value;
        else
            Keep(id, new Colour(value, 0, 0));
    }

    public void Set(int id, Colour value)
    {
        if (id == BaseColourId)
            Colour = value;
        else
            Keep(id, value);
    }

    public Colour GetColour(string name) => GetColour(Id(name));

    public Colour GetColour(int id) => id == BaseColourId ? Colour : Kept(id, Colour.White);

    public float GetNumber(string name) => GetNumber(Id(name));

    public float GetNumber(int id)
    {
        if (id == FillerId)
            return Filler;
        if (id == FillerReverseId)
            return FillerReverse;
        if (id == HueId)
            return Hue;
        return id == GlowId ? Glow : Kept(id, Colour.Clear).R;
    }

    void Keep(int id, Colour value) => (others ??= [])[id] = value;

    Colour Kept(int id, Colour otherwise) =>
        others != null && others.TryGetValue(id, out var value) ? value : otherwise;

    /// <summary>A thin copy: the filling stays shared.</summary>
    internal Material CopyFor(Renderer owner)
    {
        var copy = (Material)MemberwiseClone();
        copy.Owner = owner;
        copy.others = others == null ? null : new(others);
        return copy;
    }
}

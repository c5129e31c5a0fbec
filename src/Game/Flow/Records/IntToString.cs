namespace Ashbrand.Game.Flow;

/// <summary>One entry of a map in a save file.</summary>
public sealed class IntToString
{
    public int Key;
    public string Value = "";
}

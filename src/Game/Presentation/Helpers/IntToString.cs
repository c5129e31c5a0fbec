namespace Ashbrand.Game.Presentation;

/// One entry of a map in a save file.
public sealed class IntToString
{
    public int Key;
    public string Value = "";
}

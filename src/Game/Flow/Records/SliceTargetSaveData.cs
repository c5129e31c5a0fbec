namespace Ashbrand.Game.Flow;

/// <summary>The stars of one kind of target.</summary>
public sealed class SliceTargetSaveData
{
    public string ID = "";
    public int StarLevel;
}

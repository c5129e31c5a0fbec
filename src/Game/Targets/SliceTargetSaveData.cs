namespace Ashbrand.Game.Targets;

/// The stars of one kind of target.
public sealed class SliceTargetSaveData
{
    public string ID = "";
    public int StarLevel;
}

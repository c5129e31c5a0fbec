namespace Ashbrand.Game.Runner;

/// How the offer at a level's start shows one level of the cannon or of its bullets.
public abstract class SwordHelperShowroomData
{
    public string name = "";
    public Entity? showRoomTemplate;
    public List<SwordHelperPanelData> panelDataList = [];

    /// The stand of the offer that the model goes onto.
    public abstract int ShowroomIndex { get; set; }
}

public sealed class SwordHelperData : SwordHelperShowroomData
{
    /// The cannon itself.
    public SwordHelperController? bp;

    public override int ShowroomIndex
    {
        get => 1;
        set { }
    }
}

public sealed class SwordHelperBulletData : SwordHelperShowroomData
{
    public SwordBullet? bp;

    public override int ShowroomIndex
    {
        get => 2;
        set { }
    }
}

/// A row of the offer: what it is now and what it will be.
public sealed class SwordHelperPanelData
{
    public string label = "";
    public Vector2 value;
}

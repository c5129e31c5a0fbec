namespace Ashbrand.Game.Runner;

/// <summary>How the offer at a level's start shows one level of the cannon or of its bullets.</summary>
public abstract class SwordHelperShowroomData
{
    public string name = "";
    public Entity? showRoomTemplate;
    public List<SwordHelperPanelData> panelDataList = [];

    /// <summary>The stand of the offer that the model goes onto.</summary>
    public abstract int ShowroomIndex { get; set; }
}

public sealed class SwordHelperData : SwordHelperShowroomData
{
    /// <summary>The cannon itself.</summary>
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

/// <summary>A row of the offer: what it is now and what it will be.</summary>
public sealed class SwordHelperPanelData
{
    public string label = "";
    public Vector2 value;
}

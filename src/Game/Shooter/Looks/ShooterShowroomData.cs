namespace Ashbrand.Game.Shooter;

/// <summary>The looks of guns that can be shown and unlocked.</summary>
public abstract class ShooterShowroomData : DataAsset
{
    /// <summary>That belongs to a costume.</summary>
    public abstract ShowRoomData? GetGunSkin(string cosmeticId);

    /// <summary>The one before it.</summary>
    public abstract ShowRoomData? GetOldGunSkin(string currentCosmeticId);

    public abstract void UnlockGunSkin(string cosmeticID);
}

/// <summary>One thing to show.</summary>
public sealed class ShowRoomData
{
    public string name = "";
    public Entity? showroomObjBlueprint;

    /// <summary>Power, health and speed, in this order.</summary>
    public List<InfoCard> infoCardList = [];
}

public sealed class InfoCard
{
    public string labelName = "";

    /// <summary>Now and after it.</summary>
    public Vector2 infoValues;
}

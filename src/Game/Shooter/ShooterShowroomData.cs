namespace Ashbrand.Game.Shooter;

/// The looks of guns that can be shown and unlocked.
public abstract class ShooterShowroomData : DataAsset
{
    /// That belongs to a costume.
    public abstract ShowRoomData? GetGunSkin(string cosmeticId);

    /// The one before it.
    public abstract ShowRoomData? GetOldGunSkin(string currentCosmeticId);

    public abstract void UnlockGunSkin(string cosmeticID);
}

/// One thing to show.
public sealed class ShowRoomData
{
    public string name = "";
    public Entity? showroomObjBlueprint;

    /// Power, health and speed, in this order.
    public List<InfoCard> infoCardList = [];
}

public sealed class InfoCard
{
    public string labelName = "";

    /// Now and after it.
    public Vector2 infoValues;
}

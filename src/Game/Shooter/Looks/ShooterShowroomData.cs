using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Shooter;

/// <summary>
/// What the gun run can show and unlock: skins and bullets of the gun, helper guns and their bullets. Each
/// of the four is an upgrade, and its level says how far the player is.
/// </summary>
public sealed class ShooterShowroomData : DataAsset
{
    const int OwnLevel = -1;

    /// <summary>The old helper stops at once and goes a little later.</summary>
    const float HelperLeaving = .1f;

    /// <summary>By cosmetic.</summary>
    public SerializedDictionary<string, ShowRoomData> gunSkinList = [];

    // The look that everybody begins with comes first.
    public List<ShowRoomData> gunBulletList = [];

    /// <summary>Without a first look, but with one more at the end that is never offered.</summary>
    public List<ShowRoomData> helperList = [];
    public List<ShowRoomData> helperBulletList = [];

    // Shipped assets; their names find the upgrades.
    public UpgradeData? gunSkinUpgradeData;
    public UpgradeData? gunBulletUpgradeData;
    public UpgradeData? helperUpgradeData;
    public UpgradeData? helperBulletUpgradeData;

    static UpgradeData? Live(UpgradeData? shipped) =>
        Singleton.Get<UpgradeManager>()?.GetUpgradeData(shipped?.upgradeName ?? "");

    static int LevelOf(UpgradeData? shipped) => Live(shipped)?.level ?? 0;

    // ---- gun skins, in the order in which they are unlocked ----

    List<ShowRoomData> SkinsInOrder => [.. gunSkinList.Values.OrderBy(skin => skin.orderIndex)];

    int PlaceOf(string cosmeticId) =>
        GetGunSkin(cosmeticId) is { } skin ? SkinsInOrder.IndexOf(skin) : -1;

    /// <summary>That belongs to a cosmetic.</summary>
    public ShowRoomData? GetGunSkin(string cosmeticId) => gunSkinList.GetValueOrDefault(cosmeticId);

    /// <summary>The one before it; the first one is its own.</summary>
    public ShowRoomData? GetOldGunSkin(string currentCosmeticId)
    {
        int index = GetOldGunSkinIndex(currentCosmeticId);
        return index < 0 ? gunSkinList.Values.FirstOrDefault() : SkinsInOrder[index];
    }

    /// <summary>-1 for an unknown cosmetic.</summary>
    public int GetOldGunSkinIndex(string currentCosmeticId)
    {
        int place = PlaceOf(currentCosmeticId);
        return place < 0 ? -1 : Math.Max(place - 1, 0);
    }

    public void UnlockGunSkin(string cosmeticID)
    {
        int place = PlaceOf(cosmeticID);
        if (place >= 0)
            UnlockGunSkinWithIndex(place);
    }

    public void UnlockGunSkinWithIndex(int index) =>
        Live(gunSkinUpgradeData)?.SetUpgradeLevel(index);

    public void UnlockLastGunSkin() => UnlockGunSkinWithIndex(gunSkinList.Count - 1);

    // ---- the others: what comes next, and taking it ----

    /// <summary>None after the last one.</summary>
    public ShowRoomData? GetGunBullet() => After(gunBulletList, LevelOf(gunBulletUpgradeData));

    public void UnlockGunBullet() => Live(gunBulletUpgradeData)?.Upgrade();

    /// <summary>None after the last one.</summary>
    public ShowRoomData? GetHelperBullet() =>
        After(helperBulletList, LevelOf(helperBulletUpgradeData));

    public void UnlockGunHelperBullet() => Live(helperBulletUpgradeData)?.Upgrade();

    static ShowRoomData? After(List<ShowRoomData> list, int level) =>
        level + 1 < list.Count ? list[level + 1] : null;

    /// <summary>None after the last one.</summary>
    public ShowRoomData? GetHelper()
    {
        int level = LevelOf(helperUpgradeData);
        return level + 1 < helperList.Count ? helperList[level] : null;
    }

    /// <summary>It takes the place of the old one at once.</summary>
    public void UnlockGunHelper()
    {
        Live(helperUpgradeData)?.Upgrade();
        if (PlayerManager.Instance is not { } player)
            return;
        HelperGunController? helper = null;
        player.HelperGunBuilder?.CollectableCreate(out helper, OwnLevel);
        if (player.HelperGunController is { } old && old.IsAlive())
        {
            old.weaponHolder?.DisableFireBullet();
            Tween.Delay(HelperLeaving, old.Entity.Remove);
        }
        player.HelperGunController = helper;
    }
}

/// <summary>One thing to show.</summary>
public sealed class ShowRoomData
{
    public Entity? showroomObjBlueprint;
    public string name = "";

    /// <summary>Which extra place of the offer's panel it stands in.</summary>
    public int showroomIndex;

    /// <summary>Place of a gun skin in the order of unlocking.</summary>
    public int orderIndex;

    /// <summary>The offer has cards that tell more.</summary>
    public bool haveInfo;

    /// <summary>Power, health and speed, in this order.</summary>
    public List<InfoCard> infoCardList = [];
}

public sealed class InfoCard
{
    public string labelName = "";

    /// <summary>Now and after it.</summary>
    public Vector2 infoValues;
}

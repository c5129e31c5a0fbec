namespace Ashbrand.Game.Shooter;

/// <summary>The muzzle of a gun; power carries it ahead.</summary>
public sealed class MuzzleOffsetPoint(Entity target)
{
    const float WayOfALevel = -.1875f;

    public void SetPosWhenChangeLevel(int newLevel) => target.SetLocalX(newLevel * WayOfALevel);
}

/// <summary>
/// One hand of the player: two arms, and guns in pairs from the middle to the sides. He may have two.
/// </summary>
sealed partial class GunHand(Entity? gyro, Entity? leftArmParent, Entity? rightArmParent)
{
    const float FirstOffset = .1f;
    const float OffsetOfAPair = .15f;

    readonly List<WeaponHolder> holders = [];
    readonly List<MuzzleOffsetPoint> muzzles = [];
    Tween? leftMove;
    Tween? rightMove;
    bool hasArms;
    bool hasGuns;

    public IReadOnlyList<WeaponHolder> Holders => holders;
    public bool IsReady => hasArms && hasGuns;

    public void TakeArms(Entity? leftArm, Entity? rightArm)
    {
        leftArm?.SetParent(leftArmParent);
        rightArm?.SetParent(rightArmParent);
        hasArms = true;
    }

    /// <summary>In the place of those that it had. Every second gun stands further out.</summary>
    public void TakeGuns(
        List<WeaponController> guns,
        GunSettings settings,
        WeaponHolder template,
        float offset,
        float offsetOfAPair
    )
    {
        foreach (var old in holders)
            if (old.IsAlive())
                old.Entity.Remove();
        holders.Clear();
        muzzles.Clear();
        for (int i = 0; i < guns.Count; i++)
        {
            if (i > 0 && i % 2 == 0)
                offset += offsetOfAPair;
            var holder = template.Copy(guns[i].IsLeft ? leftArmParent : rightArmParent);
            holder.PlayerInitialize(guns[i], settings, offset, gyro);
            holders.Add(holder);
        }
        hasGuns = true;
    }

    public void AddMuzzle(Entity muzzle, int powerLevel)
    {
        var point = new MuzzleOffsetPoint(muzzle);
        muzzles.Add(point);
        foreach (var holder in holders)
            holder.SetMuzzle(muzzle);
        point.SetPosWhenChangeLevel(powerLevel);
    }

    public void MoveMuzzles(int powerLevel)
    {
        foreach (var muzzle in muzzles)
            muzzle.SetPosWhenChangeLevel(powerLevel);
    }

    // ---- showing and hiding ----

    public void Show(float armDistance, float seconds)
    {
        foreach (var holder in holders)
            holder.ShowWeapon();
        MoveArms(-armDistance, armDistance, seconds);
    }

    public void Hide(float leftX, float rightX, float seconds)
    {
        foreach (var holder in holders)
            holder.HideWeapon();
        MoveArms(leftX, rightX, seconds);
    }

    void MoveArms(float leftX, float rightX, float seconds)
    {
        Rest();
        leftMove = leftArmParent is { } left ? Tween.MoveLocalX(left, leftX, seconds) : null;
        rightMove = rightArmParent is { } right ? Tween.MoveLocalX(right, rightX, seconds) : null;
    }

    public void Rest()
    {
        leftMove.Stop();
        rightMove.Stop();
    }

    // ---- pairs; the first one is open from the start ----

    /// <summary>True when there is such a pair.</summary>
    public bool OpenPair(int pair)
    {
        int first = 2 * pair;
        if (holders.Count < first + 2)
            return false;
        holders[first].EnableWeapon();
        holders[first + 1].EnableWeapon();
        SpreadLanes(first + 1);
        return true;
    }

    /// <summary>The newest guns shoot nearest to the middle.</summary>
    void SpreadLanes(int last)
    {
        float offset = FirstOffset;
        for (int i = last; i >= 0; i--)
        {
            if (i != last && i % 2 == 0)
                offset += OffsetOfAPair;
            holders[i].SetBulletXOffset(offset);
        }
    }
}

/*
 * Three components that make the gun answer to its upgrades. GunFeel listens to shots, to the
 * upgrade tracks and to the crash at the end column: an upgrade swells the held gun and sets a
 * flash that OnFrame lets fade, and the crash throws the parts apart. HoldsTogether copies the
 * shape of the barrel to rings and muzzle late in each frame. PowerDial compares the level of the
 * power with the one it shows.
 */
using Ashbrand.Content.Models;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Shooter;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.GunRun;

/// <summary>
/// What the gun lets the player hear and see: every shot in its own frame, and every gate, which makes the
/// whole gun swell and light up before its parts have grown. In a crash it falls apart.
/// </summary>
public sealed class GunFeel : Component
{
    const float FlashHalfLife = .06f;
    const float Swelling = .2f;
    const float Shrinking = -.14f;
    const float SwellingSeconds = .32f;

    // Of the pieces, metres in a second.
    const float Upwards = 4.5f;
    const float Apart = 2.6f;

    public ThrowerWeaponBuilder? Gun;
    public WeaponController? Controller;
    public Entity? Held;

    /// <summary>
    /// The last known state of each track, level and percent in one number: level 3 with .25 is
    /// 3.25. Changed compares with it to tell growing from shrinking.
    /// </summary>
    readonly Dictionary<ThrowerWeaponPartType, float> levels = [];
    Tween? swelling;
    float flash;

    static ThrowerWeaponUpgrade[] Tracks
    {
        get
        {
            var all = GunValues.Tracks;
            return
            [
                all.ammoUpgrade,
                all.rangeUpgrade,
                all.rateUpgrade,
                all.powerUpgrade,
                all.widthUpgrade,
            ];
        }
    }

    protected override void OnCreated()
    {
        Controller?.OnShoot += Hear;
        foreach (var track in Tracks)
        {
            // Filled before listening, so that the first change is not measured against zero.
            levels[track.type] = track.GetLevel() + track.GetPercent();
            track.OnUpgrade += Changed;
        }
    }

    protected override void OnFirstFrame() =>
        PlayerManager.Instance?.OnPlayerHitLevelEndColumn += Burst;

    protected override void OnRemoved()
    {
        // The tracks and the player manager are not part of this entity; left hooked, they would
        // go on calling a removed component.
        foreach (var track in Tracks)
            track.OnUpgrade -= Changed;
        PlayerManager.Instance?.OnPlayerHitLevelEndColumn -= Burst;
    }

    static void Hear(float pause) => PlayFx.PlaySfx("SFX_GunShot", changePitch: false);

    void Changed(int level, float percent, bool isPermanent, ThrowerWeaponPartType type)
    {
        float before = levels.GetValueOrDefault(type);
        // Stored before the state of the game is checked, so that a change outside of play passes
        // silently but still counts for the next comparison.
        float now = levels[type] = level + percent;
        if (GameStateHandler.Instance?.CurrentState is not (GameState.InGame or GameState.Bonus))
            return;
        // The range has no part of its own, so its blend is asked for here, with the ignored
        // levels taken off and never below zero.
        if (type == ThrowerWeaponPartType.Range)
            Gun?.Blend(Math.Max(level - SwordRemote.OreIgnoreLevel, 0), type);
        if (now != before)
            Swell(now > before);
    }

    void Swell(bool grows)
    {
        if (Held == null)
            return;
        // The last punch has to end first. Otherwise a second gate soon after would take the
        // swollen size for the normal one.
        swelling.Finish();
        swelling = Tween.PunchScale(
            Held,
            new Vector3(grows ? Swelling : Shrinking),
            SwellingSeconds,
            swings: 4,
            elasticity: .4f
        );
        flash = grows ? 1 : .4f;
    }

    protected override void OnFrame()
    {
        if (flash == 0 || Gun == null)
            return;
        // Halves every .06 seconds at any frame rate: from 1 it drops below .02 after about a
        // third of a second. It then becomes exactly 0, which is still written to the parts below
        // before the next frame returns early.
        flash = flash < .02f ? 0 : flash * MathF.Pow(.5f, Clock.Delta / FlashHalfLife);
        foreach (var type in GunParts.Types)
            if (Gun.GetPart(type) is { } part)
                part.targetRendererList[0].Flash = flash;
    }

    void Burst()
    {
        if (Gun == null)
            return;
        var level = Singleton.Get<Level>()?.Entity;
        // The floor comes first, so that the pieces have something to land on.
        AddFloor(level, Entity.Position);
        foreach (var type in GunParts.Types)
            if (Gun.GetPart(type)?.rb is { } piece)
            {
                // Under the level, the pieces no longer move with the gun.
                piece.Entity.SetParent(level);
                piece.Add(
                    new Vector3(Dice.Float(-Apart, Apart), Upwards, Dice.Float(-Apart, Apart)),
                    Push.Speed
                );
                piece.AddTurn(new Vector3(Dice.Float(-6, 6), 3, Dice.Float(-6, 6)), Push.Speed);
            }
    }

    /// <summary>Only now does anything lie on the road.</summary>
    static void AddFloor(Entity? level, Vector3 place)
    {
        var floor = Entity.New("Floor", level);
        // In the middle of the road, whatever lane the player is in. The box is 1 high and its
        // centre half of that down, so its top lies at the height of this place.
        floor.Position = place with { X = 0 };
        floor.Add<Collider>(it =>
        {
            it.Shape = new Box { Size = new Vector3(RoadModel.HalfWidth * 2, 1, 60) };
            it.Centre = -Vector3.UnitY / 2;
        });
    }
}

/// <summary>Rings and muzzle follow the barrel, however long and wide it has become.</summary>
public sealed class HoldsTogether : Component
{
    const float Full = 100;

    public ThrowerWeaponBuilder? Gun;
    public Entity? Muzzle;

    protected override void OnLateFrame()
    {
        // Runs late, so that it reads the barrel after the changes of this frame. Without a barrel
        // there is nothing to follow.
        if (Gun?.GetPart(ThrowerWeaponPartType.Power) is not { } body)
            return;
        float longer = body.GetBlendValue(BlasterMeshes.Longer);
        float wider = body.GetBlendValue(BlasterMeshes.Wider);
        var rings = Gun.GetPart(ThrowerWeaponPartType.Rate);
        rings?.ChangeBlend(BlasterMeshes.Longer, longer);
        rings?.ChangeBlend(BlasterMeshes.Wider, wider);
        var foot = BlasterModel.MuzzleFoot;
        // Blend values run to 100, so at 50 the muzzle moves ahead by half of LongerBarrel.
        float ahead = -foot.Z + BlasterModel.LongerBarrel * longer / Full;
        Muzzle?.LocalPosition = new Vector3(foot.X, foot.Y, ahead);
    }
}

/// <summary>Shows the level of the power, and jumps when it changes.</summary>
public sealed class PowerDial : Component
{
    Tween? jump;
    /// <summary>
    /// Below zero means that nothing is shown yet: the first level is written without a jump.
    /// </summary>
    int shown = -1;

    protected override void OnFrame()
    {
        int level = GunValues.Tracks.powerUpgrade.GetLevel();
        if (level == shown)
            return;
        bool isFirst = shown < 0;
        shown = level;
        Get<WorldText>()!.Text = $"{level}";
        if (isFirst)
            return;
        jump.Finish();
        jump = Tween.PunchScale(Entity, new Vector3(.5f), .3f, swings: 3, elasticity: .3f);
    }
}

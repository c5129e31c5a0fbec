using Ashbrand.Content.Forge;
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Content.Sword;
using Ashbrand.Game.Flow;

namespace Ashbrand.Content.Roadmaps;

/// <summary>
/// The player's weapon floats over the way where he stands, whole however long it is, and comes there from
/// the level before.
/// </summary>
public sealed class StandsOnWay : Component
{
    const float Height = 1.35f;
    const float Length = 2.1f;

    /// <summary>Of the word above the weapon.</summary>
    const float WordHeight = 1.45f;
    const float Seconds = 1;
    const float Floating = .07f;
    const float Turn = 60;

    /// <summary>Level numbers count from 0, so this many are won.</summary>
    readonly int won = Records.Core.LevelNumber;

    /// <summary>Where the template's own points begin.</summary>
    public int FirstPoint;

    float place;

    protected override void OnCreated()
    {
        var weapon = Entity.New("Weapon", Entity);
        // A sword points down at the way, an axe has its head above.
        var tip = SwordModeHelper.IsCurrentSwordMode(SwordModeTypes.Axe)
            ? Vector3.UnitY
            : -Vector3.UnitY;
        weapon.LocalRotation = Entity.RotationTowards(tip, -Vector3.UnitZ);
        weapon.Add<Centred>(it => (it.Along, it.Room) = (tip, Length));
        OwnSword.Show(weapon);
        var word = Entity.Write(
            "YOU",
            Vector3.UnitY * WordHeight,
            .4f,
            new Vector2(1.6f, .6f),
            0x2E1A9A
        );
        word.FacesCamera = true;
        Tween.Value(won - 1, won, Seconds, level => place = level).With(Ease.InOutQuad);
    }

    protected override void OnFrame()
    {
        float point = place / RoadmapTrack.LevelsApart - 1 - FirstPoint;
        float rise = Height + Floating * MathF.Sin(Clock.RealNow * 3);
        Entity.LocalPosition = RoadmapTrack.At(point).InGame() + Vector3.UnitY * rise;
        Entity.LocalAngles = new Vector3(0, Clock.RealNow * Turn % 360, 0);
    }
}

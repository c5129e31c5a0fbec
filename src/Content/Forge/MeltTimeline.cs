/*
 * Builds the keyframed motion that plays while a weapon is cast, from the pour to the finished
 * piece on show. Make starts one Engine.Motion of fixed length and passes it to AddCast,
 * AddWeapon, AddCamera and AddEffects, which add their tracks and calls to that same object. They
 * share the times Cools, Joins and Shows, at which the picture cuts, so a change to one of these
 * moves the bowl, the weapon, the camera and the effects together. The last call, at the very end,
 * lets the melting area finish its sequence.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Sword;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Forge;

/// <summary>
/// The seven seconds of a cast, as one motion of the melting area: the bowl fills the mould, the new blade
/// cools, the parts join, and the weapon is shown while its boxes fill.
/// </summary>
static class MeltTimeline
{
    /// <summary>
    /// The tracks find what they move by name, so an entity that is renamed needs the same change
    /// here. "Lava", "Steam", "Joint", "Rays", "Paper" and "Twinkles" are written out in the tracks
    /// themselves.
    /// </summary>
    public const string Weapon = "New weapon";
    public const string Mould = "Mould";
    public const string Stream = "Stream";
    public const string Camera = "Director";
    public const string Glow = "Glow";
    public const string FirstFlash = "First flash";
    public const string LastFlash = "Last flash";

    /// <summary>The button past all this.</summary>
    public const string Skip = "Skip melt";

    /// <summary>
    /// The times must rise from Cools over Joins and Shows to Ends, and the offsets between them
    /// must fit: Joins + .35 is 2.8, still before Shows at 3.1. The lava's keys and the weapon's
    /// keys at 4.5, 4.9 and 5.3 are plain seconds and don't move along when one of these changes.
    /// </summary>
    const float Cools = 1.45f;
    const float Joins = 2.45f;

    /// <summary>The second at which the boxes begin to fill.</summary>
    const float Shows = 3.1f;

    /// <summary>The finished boxes can be read for more than a second.</summary>
    const float Ends = 7.3f;

    /// <summary>Seconds between two pictures that don't belong together.</summary>
    const float Cut = .001f;

    /// <summary>Size of the blade when it is cast, of the whole weapon later.</summary>
    const float BladeSize = 1.35f;
    const float WeaponSize = 1.02f;

    /// <summary>The shapes in which a model of lava is soft and a puddle.</summary>
    public readonly record struct LavaPart(string Name, int Soft, int Puddle);

    public static Engine.Motion Make(
        string bowl,
        string hearth,
        params ReadOnlySpan<LavaPart> lavaParts
    )
    {
        var motion = new Engine.Motion { Length = Ends };
        AddCast(motion, bowl, lavaParts);
        // They are in the way of a single blade.
        motion
            .Show(bowl, (0, true), (Cools, false), (Shows, true))
            .Show(hearth, (0, true), (Cools, false), (Shows, true))
            .Show(Skip, (0, false), (.3f, true));
        AddWeapon(motion);
        AddCamera(motion);
        AddEffects(motion);
        // The call sits at the full length of the motion, together with the last keys of the
        // weapon and the camera.
        return motion.Call<MeltingAreaBase>(Ends, area => area.FinishSequence());
    }

    static void AddCast(Engine.Motion motion, string bowl, ReadOnlySpan<LavaPart> lavaParts)
    {
        // Radians become degrees with the sign reversed: a lean of .5 would give about -28.6.
        const float Lean = -CastModels.Lean * 180 / MathF.PI;
        var rest = ForgeHall.BowlPlace;
        var high = CastModels.BowlAt with { Z = -CastModels.BowlAt.Z };
        // The bowl starts to tip at .25, still on its way up, and is fully tipped at .5, when the
        // stream appears. It jumps back to rest at Cools, the moment Make hides it, so the jump
        // isn't seen and the bowl is in place when it is shown again.
        motion
            .Move(
                bowl,
                (0, rest.X, rest.Y, rest.Z),
                (.4f, high.X, high.Y, high.Z),
                (Cools - Cut, high.X, high.Y, high.Z),
                (Cools, rest.X, rest.Y, rest.Z)
            )
            .Turn(
                bowl,
                (0, 0, 0, 0),
                (.25f, 0, 0, 0),
                (.5f, Lean, 0, 0),
                (Cools - Cut, Lean, 0, 0),
                (Cools, 0, 0, 0)
            )
            .Move(Mould, (0, 0, -6, -1.3f), (.4f, 0, 2.35f, -1.3f))
            .Show(Mould, (0, true), (Cools, false))
            .Show(Stream, (0, false), (.5f, true), (Cools - .15f, false));
        // The lava of each part spreads from a puddle.
        foreach (var part in lavaParts)
            motion
                .Weight(part.Name, part.Puddle, (0, 100), (.55f, 100), (1.2f, 0))
                .Weight(part.Name, part.Soft, (0, 0), (.7f, 0), (1, 45), (1.3f, 0));
        // Nothing is seen of the lava until the stream starts at .5. The parts hold their puddle
        // shape until .55, so it appears as a puddle and only then spreads.
        motion.Scale("Lava", (0, 0, 0, 0), (.5f, 0, 0, 0), (.62f, 1, 1, 1));
    }

    static void AddWeapon(Engine.Motion motion)
    {
        // Keys one Cut apart make size, place and turn jump between pictures instead of gliding.
        // Before Cools the scale of 0 hides the weapon, though its guard and handle are switched
        // on; from Cools to Joins those two are off. At Joins the blade stands at .9 and the
        // handle at -1.1, 2 apart; that shrinks to 1.8 at 2.8 seconds and closes by Shows. The
        // turn to 377 is 17 plus one full round, in .7 seconds.
        motion
            .Scale(
                Weapon,
                (0, 0, 0, 0),
                (Cools - Cut, 0, 0, 0),
                (Cools, BladeSize, BladeSize, BladeSize),
                (Joins - Cut, BladeSize, BladeSize, BladeSize),
                (Joins, WeaponSize, WeaponSize, WeaponSize),
                (Shows, WeaponSize, WeaponSize, WeaponSize),
                (Shows + .12f, 1.22f, 1.22f, 1.22f),
                (Shows + .4f, WeaponSize, WeaponSize, WeaponSize)
            )
            .Move(
                Weapon,
                (Cools, 0, 3.1f, 0),
                (Joins - Cut, 0, 3.4f, 0),
                (Joins, 0, 3.6f, -.3f),
                (Shows, 0, 4.9f, -.3f),
                (4.5f, 0, 5.02f, -.3f),
                (5.3f, 0, 4.9f, -.3f),
                (Ends, 0, 5.02f, -.3f)
            )
            .Turn(
                Weapon,
                (Cools, 0, 24, -19),
                (Joins - Cut, 0, 10, -13),
                (Joins, 0, 17, 0),
                (Shows, 0, 17, 0),
                (Shows + .7f, 0, 377, 0),
                (4.9f, 0, 395, 0),
                (Ends, 0, 370, 0)
            )
            .Show(SwordMounts.GuardPlace, (0, true), (Cools, false), (Joins, true))
            .Show(SwordMounts.HandlePlace, (0, true), (Cools, false), (Joins, true))
            .Move(
                SwordMounts.BladePlace,
                (Joins - Cut, 0, 0, 0),
                (Joins, 0, 0, .9f),
                (Joins + .35f, 0, 0, .8f),
                (Shows, 0, 0, 0)
            )
            .Move(
                SwordMounts.HandlePlace,
                (Joins - Cut, 0, 0, 0),
                (Joins, 0, 0, -1.1f),
                (Joins + .35f, 0, 0, -1),
                (Shows, 0, 0, 0)
            )
            .Field(
                Glow,
                static (DirectorMaterialController it) => ref it.blend,
                (0, 1),
                (Cools + .2f, 1),
                (Joins - .1f, 0)
            );
    }

    // ---- the camera ----

    readonly record struct View(float At, Vector3 From, float Height);

    /// <summary>
    /// Places in the measure of the hall, and the height in its middle that they look at. Two views at
    /// the ends of each picture let the camera drift.
    /// </summary>
    static readonly View[] views =
    [
        new(0, new(0, 8.6f, -17.6f), 4.2f),
        new(Cools - Cut, new(0, 7.6f, -16.2f), 4),
        new(Cools, new(0, 4, -14.6f), 3.2f),
        new(Joins - Cut, new(0, 4.8f, -13), 3.4f),
        new(Joins, new(0, 4.6f, -15.2f), 3.6f),
        new(Shows - Cut, new(0, 4.8f, -14), 3.7f),
        new(Shows, new(0, 7.4f, -12.8f), 4.3f),
        new(Ends, new(0, 8.6f, -14), 4.1f),
    ];

    /// <summary>
    /// Turns each view into a key for the place and one for the angle, both at the view's time. The
    /// other two angles stay 0, which fits because From.X is 0 in each view; a camera set to the
    /// side would look past the middle.
    /// </summary>
    static void AddCamera(Engine.Motion motion)
    {
        var places = new (float, float, float, float)[views.Length];
        var angles = new (float, float, float, float)[views.Length];
        for (int i = 0; i < views.Length; i++)
        {
            var (at, from, height) = views[i];
            var place = BoardPlan.InHall(from.X, from.Y, from.Z);
            places[i] = (at, place.X, place.Y, place.Z);
            // The height above the point looked at, against the distance to the middle, which is
            // -From.Z because the views stand at negative Z. For the first view, 8.6 - 4.2 = 4.4
            // over 17.6 gives about 14 degrees downwards.
            float down = MathF.Atan2(from.Y - height, -from.Z) * 180 / MathF.PI;
            angles[i] = (at, down, 0, 0);
        }
        // Both blend values stay 0 through the pour and go to 1 within one Cut, just as the camera
        // jumps to its third view.
        motion
            .Move(Camera, places)
            .Turn(Camera, angles)
            .Field(
                Camera,
                static (DirectorCameraController it) => ref it.blendValue,
                (0, 0),
                (Cools - Cut, 0),
                (Cools, 1)
            )
            .Field(
                Camera,
                static (DirectorCameraController it) => ref it.blendZValue,
                (0, 0),
                (Cools - Cut, 0),
                (Cools, 1)
            );
    }

    /// <summary>
    /// Each flash comes on a little before its cut, .05 seconds ahead of Cools and .03 ahead of
    /// Shows, so it is already up when the picture changes.
    /// </summary>
    static void AddEffects(Engine.Motion motion) =>
        motion
            .Show(FirstFlash, (0, false), (Cools - .05f, true))
            .Show("Steam", (0, false), (Cools + .25f, true), (Joins, false))
            .Show("Joint", (0, false), (Joins, true), (Shows, false))
            .Show(LastFlash, (0, false), (Shows - .03f, true))
            .Show("Rays", (0, false), (Shows, true))
            .Show("Paper", (0, false), (Shows, true))
            .Show("Twinkles", (0, false), (Shows + .3f, true))
            .Scale("Rays", (Shows, .1f, .1f, .1f), (Shows + .5f, 1, 1, 1))
            .Call<MeltingAreaBase>(Cools, _ => PlayFx.Ice1(false))
            .Call<MeltingAreaBase>(Joins, _ => PlayFx.OreSnap(false))
            .Call<MeltingAreaBase>(Shows + .05f, Celebrate);

    /// <summary>
    /// Asks the area at 3.15 seconds, while the motion plays, so IsBetter must be settled by then
    /// and not when the motion is made.
    /// </summary>
    static void Celebrate(MeltingAreaBase area)
    {
        if (area.IsBetter)
            PlayFx.Confetti(false);
    }
}

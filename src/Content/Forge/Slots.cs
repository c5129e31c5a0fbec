/*
 * Builds the slots that take the ores. Of makes one for a part of the weapon and Super the one for
 * a super ore; both get the common body from New: touch sensor, snap point, ring with its
 * animation, lights and the drop point over the bowl. They then hang their signs and names under
 * the look that New hands back, and Of adds a lock and an advice text. SwordPartOreSlot and
 * SlotLife are given these entities by reference, and TwoLines breaks the lock's text.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Scenes;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Forge;

/// <summary>The five places for the parts of the weapon, and the one for a super ore.</summary>
static class Slots
{
    const float AboveBowl = 4.4f;

    /// <summary>Where each ore drops, left and right in turn, so that none hides another.</summary>
    static readonly float[] across = [-.45f, .6f, -.75f, .5f, -.2f];

    /// <summary>
    /// Size of the sensor box. With its centre at .3 it reaches from .1 below the slot's origin to
    /// .7 above it.
    /// </summary>
    static readonly Vector3 touched = new(1, .8f, 1);

    /// <summary>
    /// Shared by the animators of the slots. The ring is pressed to half its height at .08 seconds,
    /// stretches to 1.4 at .2 and is back at 1 by .4; it starts and ends at its normal size, so
    /// nothing jumps.
    /// </summary>
    static readonly AnimatorPlan release = new()
    {
        Layers =
        [
            new("Base")
            {
                States =
                [
                    new("Still"),
                    new(
                        "Release",
                        new Motion { Length = .4f }.Scale(
                            "Ring",
                            (0, 1, 1, 1),
                            (.08f, 1.12f, .5f, 1.12f),
                            (.2f, .94f, 1.4f, .94f),
                            (.4f, 1, 1, 1)
                        )
                    ),
                ],
                Changes = [new("", "Release", If.Is("Trigger"))],
            },
        ],
    };

    /// <summary>
    /// The number behind the type picks the stat, the place, the ring's mesh and the sign, so the
    /// order of SwordPartsType has to match SwordStat.All and the numbered models. A type of value
    /// 2 gets SwordStat.All[2], "Slot2" and "Sign2".
    /// </summary>
    public static SwordPartOreSlot Of(SwordPartsType type)
    {
        int index = (int)type;
        var stat = SwordStat.All[index];
        var slot = New(
            type,
            $"Slot {stat.Name}",
            BoardPlan.SlotPlace(index),
            $"Slot{index}",
            stat.Colour,
            out var look
        );
        ForgeModels.Place(
            look,
            $"Sign{index}",
            new Vector3(0, .06f, -.66f),
            BoardPlan.FacingEye,
            .2f
        );
        slot.swordModeName = stat.Name;
        slot.gunModeName = stat.GunName;
        slot.slotTextField = Name(look, stat.Name, new Vector3(0, .06f, -.9f), .14f);
        slot.lockRoot = AddLock(look, out var words);
        slot.lockTextField = words;
        // Hung on the slot and not on the look, so the bounce that SlotLife gives the look doesn't
        // squash the words.
        slot.Get<SlotLife>()!.Advice = AddAdvice(slot.Entity);
        return slot;
    }

    /// <summary>
    /// The type passed here is stored as the slot's part and also picks the drop point over the
    /// bowl. What sets the slot apart is isSuper, which SlotLife compares with the held ore.
    /// Without an Advice entity, SlotLife.Advise returns at once.
    /// </summary>
    public static SwordPartOreSlot Super()
    {
        var slot = New(
            SwordPartsType.Durability,
            "Super slot",
            BoardPlan.SuperSlot,
            "SuperSlot",
            0xFFD24A,
            out var look
        );
        slot.isSuper = true;
        ForgeModels.Place(look, "SuperSign", new Vector3(0, .2f, 0), BoardPlan.FacingEye, .25f);
        slot.slotTextField = Name(look, "SUPER", new Vector3(0, .06f, .74f), .2f);
        return slot;
    }

    static SwordPartOreSlot New(
        SwordPartsType type,
        string name,
        Vector3 place,
        string mesh,
        int colour,
        out Entity look
    )
    {
        var entity = Entity.New(name);
        entity.Layer = Layers.Of(GameLayers.Slot);
        entity.LocalPosition = place;
        entity.Add<Collider>(it =>
        {
            it.Shape = new Box { Size = touched };
            it.Centre = new Vector3(0, .3f, 0);
            it.IsSensor = true;
        });
        var snap = Entity.New("Ore", entity);
        // A lambda can't capture an out parameter, so the second name holds the same entity for
        // SlotLife below.
        snap.LocalPosition = new Vector3(0, .07f, 0);
        // An ore in it is no part of its look, so the two are apart.
        var shown = look = Entity.New("Look", entity);
        var animator = look.Add<Animator>(it => it.Plan = release);
        var ring = ForgeModels.Place(look, mesh);
        // The scale track of the release animation looks for this name; under another one the ring
        // would stay still.
        ring.Entity.Name = "Ring";
        var light = Entity.New("Light", look);
        light.LocalPosition = new Vector3(0, .1f, 0);
        light.Add<LightPanel>(it =>
        {
            it.Kind = LightKind.Pool;
            it.Size = new Vector2(1.15f);
            it.First = Colour.Of(colour).Fade(.75f);
            it.Second = it.Rim = Colour.Of(colour).Fade(0);
        });
        var done = Entity.New("Done", look);
        done.LocalPosition = new Vector3(0, .12f, 0);
        done.Shown = false;
        done.Add<LightPanel>(it =>
        {
            it.Kind = LightKind.Pool;
            it.Size = new Vector2(1.7f);
            it.First = it.Rim = Colour.Of(0x8CFF6A);
            it.Second = Colour.Of(0x2FDC7A).Fade(0);
            it.Detail = .6f;
        });
        var bowl = Entity.New("Above the bowl", entity);
        // Position is set, not LocalPosition, so the point is given in the world although it hangs
        // on the slot. The slot must already stand at its place, since moving it later would take
        // the point along. The type's number must be within the five entries of across.
        bowl.Position = BoardPlan.InHall(across[(int)type], AboveBowl, 0);
        var slot = entity.Add<SwordPartOreSlot>(it =>
        {
            it.swordPartType = type;
            it.oreSnapRoot = snap;
            it.finishedRoot = done;
            it.fallSpawnRoot = bowl;
            // Loads from the catalogue, so OreTemplates.Register has to run before a slot is made.
            it.defaultOreTemplate = OreTemplates.Slag;
            it.animator = animator;
        });
        entity.Add<SlotLife>(it =>
        {
            it.Look = shown;
            it.Light = light;
        });
        return slot;
    }

    static WorldText Name(Entity under, string text, Vector3 place, float height)
    {
        var name = Text(under, "Name", text, place, height);
        // StaysInSight sets the position anew from its own Place, so it needs the place too; the
        // one given to Text would be lost.
        name.Entity.Add<StaysInSight>(it => it.Place = place);
        return name;
    }

    static WorldText Text(Entity under, string name, string text, Vector3 place, float height)
    {
        var entity = Entity.New(name, under);
        entity.LocalPosition = place;
        entity.LocalAngles = BoardPlan.FacingEye;
        return entity.Add<WorldText>(it =>
        {
            it.Text = text;
            it.Height = height;
            it.Box = new Vector2(1.08f, .3f);
        });
    }

    /// <summary>Above the ore that is meant.</summary>
    static Entity AddAdvice(Entity slot)
    {
        var words = Text(slot, "Advice", "TAKE THIS\nOUT FIRST", new Vector3(0, .9f, .5f), .2f);
        words.OnTop = true;
        (words.Box, words.EdgeWidth) = (new Vector2(1.4f, .6f), .15f);
        // Stays hidden until SlotLife.Advise shows it, for the .35 seconds of its bounce and 2
        // more.
        words.Entity.Shown = false;
        return words.Entity;
    }

    static Entity AddLock(Entity look, out WorldText words)
    {
        var root = Entity.New("Lock", look);
        root.Shown = false;
        ForgeModels.Place(root, "Lock", new Vector3(0, .34f, .3f), BoardPlan.FacingEye, .36f);
        words = Text(root, "Opens at", "", new Vector3(0, .3f, -.3f), .13f);
        // Another copy for a lambda, as words is an out parameter.
        var text = words;
        root.Add<TwoLines>(it => it.Text = text);
        return root;
    }
}

/// <summary>Breaks a text in the middle, where it would be too wide for its place.</summary>
public sealed class TwoLines : Component
{
    public WorldText? Text;

    string? broken;

    protected override void OnFrame()
    {
        // Compares references, so an unchanged text costs next to nothing per frame, while a newly
        // set string is handled once.
        if (Text is not { } text || ReferenceEquals(text.Text, broken))
            return;
        // "OPENS AT LEVEL 5" becomes "OPENS AT" above "LEVEL 5". Only capitals after a space
        // match, so a text that is already broken passes through unchanged.
        text.Text = text.Text.Replace(" LEVEL", "\nLEVEL");
        // Read back after the write, so that it is the very string the text now holds.
        broken = text.Text;
    }
}

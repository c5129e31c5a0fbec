/*
 * Builds two stretches of road that each offer a gift on a plinth: a helper cannon or a second
 * hand with a sword. Both come from Build, where isHelper decides the place, the height of the
 * label and which fields of the DisplayPoint are filled. The meshes and the burst are loaded by
 * path, so Register has to run before either stretch is built. The point carries the sensor and
 * the DisplayPoint, while all that is seen hangs below it in "Look".
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;

namespace Ashbrand.Content.Gates;

/// <summary>
/// The first helper cannon stands on the road as a gift, and some levels later a second hand. Who has had
/// it already finds an empty road.
/// </summary>
static class RoadGifts
{
    public const string HelperPath = "Gates/Helper gift";
    public const string HandPath = "Gates/Hand gift";
    const float Length = 3;
    /// <summary>
    /// Both the top of the plinth and the height at which the gift is placed, so the gift stays on
    /// it when this changes.
    /// </summary>
    const float PlinthHeight = .34f;

    /// <summary>A gift also mends the sword; the second one wants to be fetched.</summary>
    const float HandX = 1.6f;

    public static void Register()
    {
        MadeOnce.Add("Models/Gift plinth", () => Plinth().ToMesh("plinth"));
        MadeOnce.Add("Models/Gift cannon", () => Cannon().ToMesh("gift cannon"));
        Catalog.Template("Effects/Gift", BuildBurst);
        MadeOnce.Add("Models/Gift hand", () => Hand().ToMesh("gift hand"));
        // The model and the flag belong together: the flag decides what is given, the model only
        // what is seen.
        Catalog.Template(HelperPath, () => Build("Models/Gift cannon", isHelper: true));
        Catalog.Template(HandPath, () => Build("Models/Gift hand", isHelper: false));
    }

    static Entity Build(string model, bool isHelper)
    {
        var root = Entity.New("Gift");
        var point = Entity.New("Point", root);
        // The sensor is 2.2 wide. The cannon's reaches from -1.1 to 1.1, across the middle of the
        // road; the hand's from .5 to 2.7, so whoever stays in the middle passes it by.
        point.LocalPosition = new Vector3(isHelper ? 0 : HandX, 0, 1);
        point.AddSensor(new Vector3(2.2f, 2, 1.2f));
        var look = Entity.New("Look", point);
        look.Show("Plinth", Catalog.Load<Mesh>("Models/Gift plinth")!);
        var gift = look.Show("Gift", Catalog.Load<Mesh>(model)!, Vector3.UnitY * PlinthHeight);
        // Turns the gift alone. On the look it would also swing the curtain and the label round.
        gift.Entity.Add<RotateLooper>(it => it.rotateAngle = 50);
        var curtain = look.Shine(
            LightKind.Curtain,
            new Vector3(0, 1.9f, .8f),
            new Vector2(2.6f, 3.6f),
            0x8CF0FF,
            0xFFFFFF,
            .5f
        );
        curtain.Detail = 6;
        look.Write(
            "GIFT!",
            new Vector3(0, isHelper ? 3 : 4.6f, 0),
            .7f,
            new Vector2(3, 1),
            0x123C9E
        ).FacesCamera = true;
        look.Add<FadesNearEye>(it =>
        {
            it.Whole = 7.6f;
            it.Gone = 5.4f;
        });
        point.Add<DisplayPoint>(it =>
        {
            (it.isHelperHand, it.isDualHand) = (isHelper, !isHelper);
            // The look is handed over, not the point, so the object that the DisplayPoint gets
            // holds the plinth, gift, curtain and label but neither the sensor nor the component
            // itself.
            if (isHelper)
                it.helperObject = look;
            else
                it.dualHandObject = look;
            it.collectParticle = Catalog.Load<Entity>("Effects/Gift")!.Get<Particles>();
            it.playerEnterSfx = SfxData.Of("Sounds/SFX_Collect2", HapticPreset.Success);
        });
        var group = root.Add<ChunkCollectable>(it =>
        {
            it.chunkZSize = Length;
            // The point is the group's one target, and it is the same entity that has the sensor.
            it.chunkTargetList = [point.Add<ChunkTarget>()];
        });
        group.AddEnd();
        return root;
    }

    static MeshBuilder Plinth()
    {
        var plinth = new MeshBuilder().Paint(0xFFFFFF, gloss: .5f);
        plinth.Cylinder(1.15f, 1.1f, 0, .2f, .07f, 40);
        // Begins at .18, a little below the top of the lower disc at .2, so that no gap shows
        // between them.
        plinth.Paint(0x2E8BFF, gloss: .6f).Cylinder(.95f, .9f, .18f, PlinthHeight, .05f, 40);
        return plinth.At();
    }

    static MeshBuilder Cannon()
    {
        var cannon = CannonModel.Body();
        // The parts are modelled around their own origins and moved to their places here; one
        // wheel is appended for each entry of WheelPlaces.
        cannon.Append(CannonModel.Turret(), Matrix4x4.CreateTranslation(CannonModel.TurretPlace));
        foreach (var place in CannonModel.WheelPlaces)
            cannon.Append(CannonModel.Wheel(), Matrix4x4.CreateTranslation(place));
        return cannon;
    }

    /// <summary>With a sword of its own.</summary>
    static MeshBuilder Hand()
    {
        var hand = new MeshBuilder();
        // Scales first and moves second, so the .8 isn't enlarged: a point at height .4 ends at .4
        // * 1.25 + .8 = 1.3. Hand and sword share the matrix, which keeps the sword in the grip.
        var place = Matrix4x4.CreateScale(1.25f) * Matrix4x4.CreateTranslation(0, .8f, 0);
        hand.Append(HandModel.Build(), place);
        hand.Append(SwordModel.Make(new SwordLevels(6, 6, 6, 6, 0)), place);
        return hand;
    }

    /// <summary>
    /// Add returns the component, hence the step back to its entity, which is what a template has
    /// to be. The burst removes itself when its stars are gone.
    /// </summary>
    static Entity BuildBurst() =>
        Entity
            .New("Gift")
            .Add<Particles>(it =>
            {
                it.Bursts = [new(0, 46)];
                it.Seconds = 0;
                it.RemoveWhenDone = true;
                it.Speed = new(3, 8);
                it.Life = new(.4f, .9f);
                it.Size = new(.12f, .36f);
                it.Sprite = Sprite.Star;
                it.Light = .5f;
                it.Drag = 2.5f;
                it.Gravity = 3;
                it.Palette = [Colour.Of(0x8CF0FF), Colour.White, Colour.Of(0xFFE27A)];
            })
            .Entity;
}

/*
 * Builds a nine-metre stretch of road with one grindstone on each side, and registers it with its
 * meshes and its floating number. Build places the wheels through BuildWheel, wires their events
 * to one another and gives the root the group that the road is made of. The wheels begin alike,
 * each with healing and a number; the first one to report a touch strips both from the others
 * through LeaveOnlySparks. Register has to run before the template is built, since the meshes and
 * the number are loaded by path.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;

namespace Ashbrand.Content.Gates;

/// <summary>
/// A narrow lane between grindstones. The first one that the blade touches mends the sword; the others
/// only throw sparks.
/// </summary>
static class GrindingLane
{
    public const string Path = "Gates/Grindstones";
    public const float Length = 9;

    /// <summary>
    /// The same three names are spelled out in Register and, without their folder, in the calls of
    /// Load; change them together.
    /// </summary>
    public static string[] Models => ["Models/Wheel", "Models/Wheel stand", "Models/Wheel lane"];

    const string NumberPath = "Effects/Health";
    const float LaneHalfWidth = 1.4f;
    const float WheelX = 2.15f;
    const float AxleHeight = 1.35f;
    const float NumberX = .8f;

    /// <summary>Where the hand is led, and stays if nobody steers.</summary>
    const float MiddleHalfWidth = .12f;

    /// <summary>Speed of the blade's circle on the wheel, in degrees a second.</summary>
    const float Pace = 420;

    /// <summary>Share of the sword that the wheel mends.</summary>
    const float Mended = .4f;

    /// <summary>
    /// The right wheel comes first, at 3.2 metres, and the left one at 6.2, both within Length. The
    /// sign of X mirrors everything in BuildWheel, so X must not be 0.
    /// </summary>
    static readonly (float X, float Z)[] places = [(WheelX, 3.2f), (-WheelX, 6.2f)];

    public static void Register()
    {
        MadeOnce.Add("Models/Wheel", () => SharpenerModel.Wheel().ToMesh("grindstone"));
        MadeOnce.Add("Models/Wheel stand", () => SharpenerModel.Stand(AxleHeight).ToMesh("stand"));
        MadeOnce.Add("Models/Wheel lane", () => SharpenerModel.Lane(LaneHalfWidth).ToMesh("lane"));
        // Build reads the number by this path, so it is registered ahead of the lane.
        Catalog.Template(NumberPath, BuildNumber);
        Catalog.Template(Path, Build);
    }

    static Entity Build()
    {
        var root = Entity.New("Grindstones");
        var look = Entity.New("Look", root);
        var lane = look.Show("Lane", Load("Wheel lane"));
        lane.CastsShadow = false;
        // The lane mesh is as long as a piece of road; scaling Z alone brings it to 9 metres and
        // leaves its width as it is.
        lane.Entity.LocalScale = new Vector3(1, 1, Length / RoadModel.Length);
        // The list fixes the set of wheels. A bare Select would build new ones at each pass, and
        // the handlers would then change wheels that nobody touches.
        var wheels = places.Select(place => BuildWheel(look, place.X, place.Z)).ToList();
        // Each pass has its own wheel variable, so every handler knows which wheel was used and
        // spares that one.
        foreach (var wheel in wheels)
            wheel.onSharpedEvent.Wire(() => LeaveOnlySparks(wheels, wheel));
        root.Add<ChunkGroupSharpener>(it =>
        {
            it.chunkZSize = Length;
            it.chunkTargetList = [look.Add<ChunkTarget>()];
            it.boxCollider = root.Add<Collider>(box => box.IsSensor = true);
        });
        return root;
    }

    static void LeaveOnlySparks(List<SharpenerObject> wheels, SharpenerObject used)
    {
        foreach (var wheel in wheels)
            if (wheel != used)
            {
                // The used wheel keeps its values. The others lose the healing and also the
                // number, which would otherwise promise health that isn't given.
                wheel.healPercent = 0;
                wheel.sharpenerNumber = null;
            }
    }

    static SharpenerObject BuildWheel(Entity look, float x, float z)
    {
        var place = Entity.New("Grindstone", look);
        // What it tells rises over the lane.
        float aside = x - MathF.Sign(x) * NumberX;
        // The place stands .8 from the middle and its parts are pushed outwards by aside. For x =
        // 2.15, aside is 1.35, so the place is at .8 and the wheel at .8 + 1.35 = 2.15; on the
        // left all signs turn.
        place.LocalPosition = new Vector3(x - aside, 0, z);
        place.Show("Stand", Load("Wheel stand"), Vector3.UnitX * aside);
        var wheel = place.Show("Wheel", Load("Wheel"), new Vector3(aside, AxleHeight, 0));
        wheel.Entity.Add<RotateLooper>(it =>
        {
            it.axis = Vector3.UnitZ;
            // The two sides spin in opposite directions, so that they mirror each other.
            it.rotateAngle = x > 0 ? Pace : -Pace;
        });
        // Whoever leans to this side at all is helped, and nobody else.
        place.AddStruckSide(new Vector3(3.8f, 2.6f, 1.6f), aside, NumberX - MiddleHalfWidth);
        var sparks = BuildSparks(place, x, aside);
        return place.Add<SharpenerObject>(it =>
        {
            it.sfxData = SfxData.Of("Sounds/SFX_Grindstone", HapticPreset.MediumImpact);
            it.sparkleParticle = sparks;
            it.healPercent = Mended;
            it.sharpenerNumber = Catalog.Load<Entity>(NumberPath)!.Get<FloatingNumber>();
            it.sharpenerNumberText = "+HEALTH";
        });
    }

    /// <summary>
    /// Takes the name without its folder. The result is taken as present, so a name that Register
    /// doesn't add fails where the mesh is used.
    /// </summary>
    static Mesh Load(string name) => Catalog.Load<Mesh>($"Models/{name}")!;

    /// <summary>Needles that the stone tears off, from where the blade lies on it.</summary>
    static Particles BuildSparks(Entity place, float x, float aside)
    {
        var entity = Entity.New("Sparks", place);
        // Lies .95 from the wheel's centre towards the middle of the road: 1.35 - .95 = .4 within
        // the place, which is 1.2 on the road.
        entity.LocalPosition = new Vector3(aside - MathF.Sign(x) * .95f, AxleHeight + .35f, -.2f);
        entity.LocalAngles = new Vector3(-25, 0, -MathF.Sign(x) * 20);
        return entity.Add<Particles>(it =>
        {
            it.PlaysAtStart = false;
            it.Loops = true;
            it.Rate = 170;
            // At 170 a second and at most .75 seconds of life, about 128 sparks are alive at once,
            // so this limit doesn't cut the stream. Raise it along with Rate or Life.
            it.Most = 200;
            it.Speed = new(5, 9.5f);
            it.Life = new(.35f, .75f);
            it.Size = new(.05f, .12f);
            it.Spread = 38;
            it.Gravity = 11;
            it.Stretch = .05f;
            it.Floor = .04f;
            it.Light = .6f;
            it.Colours = Gradient.Of(
                (0, Colour.White),
                (.25f, Colour.Of(0xFFE27A)),
                (.7f, Colour.Of(0xFF8A1E)),
                (1, Colour.Of(0xFF5A1E).Fade(0))
            );
        });
    }

    static Entity BuildNumber()
    {
        var number = Entity.New("Health");
        number.Add<WorldText>(it =>
        {
            it.Height = .42f;
            it.Box = new Vector2(4, 1);
            it.FacesCamera = true;
            it.OnTop = true;
            it.Colour = Colour.Of(0xE4FFD8);
            it.LowerColour = Colour.Of(0x7BE87A);
            it.Edge = Colour.Of(0x0F6B3A);
        });
        number.Add<FloatingNumber>(it =>
        {
            it.Seconds = 1.2f;
            it.Rise = 1.5f;
        });
        return number;
    }
}

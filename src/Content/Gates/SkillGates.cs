using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;

namespace Ashbrand.Content.Gates;

/// <summary>Two gates side by side: the better one gives so many percent of the part.</summary>
public readonly record struct GatePair(SwordPartsType Part, int Gain);

/// <summary>
/// Two gates side by side: one raises a part of the sword, the other lowers it. "Gates/Power 25 left" has
/// the better one on the left.
/// </summary>
static class SkillGates
{
    /// <summary>The worse gate takes this share of what the better one gives, in whole fives.</summary>
    const float LossShare = .3f;

    const float Aside = 1.52f;
    const float Length = Depth + 2;

    /// <summary>
    /// From the near end of the stretch: they are too large to appear any nearer to the player.
    /// </summary>
    public const float Depth = 18;

    public static string[] Models =>
        [
            .. new[] { "Raise", "Lower", "Power", "Durability" }.Select(name =>
                $"Models/Gates/{name}"
            ),
        ];

    public static string PathOf(GatePair gates, bool isBetterLeft) =>
        $"Gates/{gates.Part} {gates.Gain} {(isBetterLeft ? "left" : "right")}";

    /// <summary>
    /// A gate is narrower to the touch than to the eye: who passes between two of them gets neither.
    /// </summary>
    const float ChoiceWidth = 2.1f;

    /// <summary>Metres that the touched part lies farther out than the gate's middle.</summary>
    const float ChoiceAside = .2f;

    public static void Register(IEnumerable<GatePair> pairs)
    {
        MadeOnce.Add(
            "Models/Gates/Raise",
            () => Meshes.SlotLevels("gate", () => GateModel.Frame(GateColours.Raise))
        );
        MadeOnce.Add(
            "Models/Gates/Lower",
            () => Meshes.SlotLevels("gate", () => GateModel.Frame(GateColours.Lower))
        );
        foreach (var part in Enum.GetValues<SwordPartsType>())
            MadeOnce.Add($"Models/Gates/{part}", () => StatOf(part).Emblem().ToMesh($"{part}"));
        foreach (var pair in pairs)
        {
            Catalog.Template(PathOf(pair, true), () => BuildPair(pair, true));
            Catalog.Template(PathOf(pair, false), () => BuildPair(pair, false));
        }
    }

    static SwordStat StatOf(SwordPartsType part) => SwordStat.All[(int)part];

    static int LossFor(int gain) => -5 * (int)MathF.Round(gain * LossShare / 5);

    static Entity BuildPair(GatePair gates, bool isBetterLeft)
    {
        var (part, gain) = gates;
        var root = Entity.New($"{part} gates");
        var pair = Entity.New("Pair", root);
        pair.LocalPosition = Vector3.UnitZ * Depth;
        float side = isBetterLeft ? -Aside : Aside;
        var better = BuildGate(pair, part, side, gain);
        var worse = BuildGate(pair, part, -side, LossFor(gain));
        better.connectedDoor = worse;
        worse.connectedDoor = better;
        // Who passes wants to see what it brought.
        pair.Add<FadesNearEye>(it =>
        {
            it.Whole = 7.8f;
            it.Gone = 5.4f;
        });
        var group = root.Add<SkillChunkGroup>(it =>
        {
            it.chunkZSize = Length;
            it.skillDoorsList = [better, worse];
            it.chunkTargetList = [pair.Add<ChunkTarget>()];
        });
        group.AddEnd();
        return root;
    }

    static SkillDoor BuildGate(Entity pair, SwordPartsType part, float x, int percent)
    {
        bool raises = percent > 0;
        var colours = raises ? GateColours.Raise : GateColours.Lower;
        var gate = Entity.New($"{percent}", pair);
        gate.LocalPosition = new Vector3(x, 0, 0);
        var look = Entity.New("Look", gate);
        look.Show("Frame", Load(raises ? "Raise" : "Lower"));
        look.Show("Sign", Load($"{part}"), Vector3.UnitY * GateModel.SignHeight);
        AddLight(look, colours, raises);
        var value = gate.Write(
            "",
            new Vector3(0, GateModel.FieldMiddle, -.14f),
            1.25f,
            new Vector2(GateModel.FieldWidth - .1f, 1.6f),
            colours.Outline
        );
        var title = gate.Write(
            "",
            new Vector3(0, GateModel.TitleHeight, -.34f),
            .5f,
            new Vector2(GateModel.Width - .5f, .6f),
            colours.Outline
        );
        title.EdgeWidth = .05f;
        return gate.Add<SkillDoor>(it =>
        {
            it.targetSwordType = part;
            it.displayValue = percent;
            it.realValuePercent = Math.Abs(percent) / 100f;
            it.valueTextField = value;
            it.nameTextField = title;
            it.positiveRoot = raises ? look : null;
            it.negativeRoot = raises ? null : look;
            it.doorTitleDict[part] = StatOf(part).Name;
            it.smoothDestroy = true;
            it.triggerCollider = gate.AddSensor(
                new Vector3(ChoiceWidth, 3, .4f),
                MathF.Sign(x) * ChoiceAside
            );
        });
    }

    static Mesh Load(string name) => Catalog.Load<Mesh>($"Models/Gates/{name}")!;

    /// <summary>Chevrons run up in the better gate, down in the other.</summary>
    static void AddLight(Entity look, GateColours colours, bool raises)
    {
        look.Shine(
            LightKind.Field,
            new Vector3(0, GateModel.FieldMiddle, 0),
            new Vector2(GateModel.FieldWidth, GateModel.FieldHeight),
            colours.FieldTop,
            colours.FieldBottom,
            .8f
        ).Detail = raises ? 1 : -1;
        var pool = look.Shine(
            LightKind.Pool,
            new Vector3(0, .03f, -1),
            new Vector2(3, 2.4f),
            colours.FieldBottom,
            colours.FieldTop,
            .4f
        );
        pool.Detail = 0;
        pool.Light = .2f;
    }
}

using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Battle;

/// <summary>
/// A body with what it wears and holds: one mesh for each joint. They are made when they are seen.
/// `Roll` turns the sword in the fist, so that the viewer sees its flat side.
/// </summary>
sealed record FighterLook(
    string Name,
    BodyPlan Plan,
    Func<FigureBody> Body,
    SwordColours Steel,
    float Roll,
    Func<ArmourPiece[]> Armour,
    params ArmourSlot[] Worn
)
{
    public static readonly FighterLook Hero = new(
        "Hero",
        BodyPlan.Hero,
        HeroBody.Build,
        SwordColours.Blue,
        -58,
        SpartanArmour.Build,
        Enum.GetValues<ArmourSlot>()
    );

    /// <summary>Bosses wear arm pieces only: head and chest are their character.</summary>
    public static readonly FighterLook Frostjaw = new(
        "Frostjaw",
        Models.Frostjaw.Plan,
        () => Models.Frostjaw.Build().Body,
        Models.Frostjaw.Steel,
        0,
        SamuraiArmour.Build,
        ArmourSlot.LeftLowerArm,
        ArmourSlot.RightLowerArm,
        ArmourSlot.RightUpperArm
    );

    /// <summary>From the middle of the whole sword to its grip.</summary>
    static readonly Matrix4x4 fromGrip = Matrix4x4.CreateTranslation(0, 1.35f, 0);

    public Mesh MeshOf(Joint joint) => Catalog.Load<Mesh>(PathOf(joint))!;

    string PathOf(Joint joint) => $"Models/Fighters/{Name}/{joint}";

    public static void Register()
    {
        Hero.AddMeshes();
        Frostjaw.AddMeshes();
    }

    void AddMeshes()
    {
        var body = new Lazy<FigureBody>(Body);
        var armour = new Lazy<ArmourPiece[]>(() =>
            [.. Armour().Where(piece => Worn.Contains(piece.Slot))]
        );
        foreach (var joint in Enum.GetValues<Joint>())
            MadeOnce.Add(
                PathOf(joint),
                () => Make(joint, body.Value, armour.Value).ToMesh($"{Name}'s {joint}")
            );
    }

    MeshBuilder Make(Joint joint, FigureBody body, ArmourPiece[] armour)
    {
        var whole = new MeshBuilder();
        if (body[joint] is { } part)
            whole.Append(part, Matrix4x4.Identity);
        foreach (var piece in armour)
            if (piece.Slot.JointOf() == joint)
                whole.Append(piece.Shape, piece.Slot.PlaceOn(Plan));
        if (joint == Joint.Head && body.HeadTop is { } hair && !Worn.Contains(ArmourSlot.Helmet))
            whole.Append(hair, Matrix4x4.Identity);
        if (joint == Joint.RightHand)
            whole.Append(Swords.Whole(Steel, lean: 0), fromGrip * Skeleton.SwordInHand(Plan, Roll));
        return whole;
    }
}

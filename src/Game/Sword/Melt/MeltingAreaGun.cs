/*
 * Builds three copies of one gun template when the bowl starts to fill, each under its own root.
 * The base class first collects the levels for the info boxes; the guns themselves are built
 * without them. The real gun is heated and its renderers go to the material controller, the fake
 * gets its material and simpler meshes, and the lava gun is renamed and fully melted.
 * `OnTimelineFinished` removes fake and lava, and the real gun stays until the next `SetTimeline`.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Sword;

/// <summary>
/// Casts the gun of the shooter: the real one, a fake that hides it at first, and one of lava.
/// </summary>
public sealed class MeltingAreaGun : MeltingAreaBase
{
    const float Molten = 100;
    /// <summary>
    /// The camera frames the gun alike whatever the ores: level 1 is 1/9 of its depth range.
    /// </summary>
    const int FramedLevel = 1;

    /// <summary>Cutscenes find the gun of lava by that name.</summary>
    const string LavaName = "ThrowerWeaponBase";

    /// <summary>The blend shapes that melt each part.</summary>
    static readonly (ThrowerWeaponPartType Part, int[] Shapes)[] meltShapes =
    [
        (ThrowerWeaponPartType.Ammo, [5, 6, 7]),
        (ThrowerWeaponPartType.Rate, [5, 6]),
        (ThrowerWeaponPartType.Power, [11, 12]),
        (ThrowerWeaponPartType.PowerMuzzle, [12, 13]),
    ];

    public ThrowerWeaponBuilder? weaponBuilderTemplate;
    public Material? lavaMaterial;
    public Material? fakeMaterial;
    public Entity? realRoot;
    public Entity? fakeRoot;
    public Entity? lavaRoot;

    /// <summary>Simpler models for the fake.</summary>
    public SerializedDictionary<ThrowerWeaponPartType, Mesh> fakeMeshDict = [];

    /// <summary>By these the cutscene finds the models of the lava.</summary>
    public SerializedDictionary<ThrowerWeaponPartType, string> lavaPartNames = [];

    public ThrowerWeaponBuilder? OriginalGun { get; private set; }
    public ThrowerWeaponBuilder? FakeGun { get; private set; }
    public ThrowerWeaponBuilder? LavaGun { get; private set; }

    /// <summary>A super ore makes no better gun than the best ores together.</summary>
    protected override int SuperTarget => SessionStatic.MaxSwordPartLevel;

    public override void OnTimelineFinished()
    {
        Discard(LavaGun);
        Discard(FakeGun);
    }

    static void Discard(ThrowerWeaponBuilder? gun)
    {
        if (gun.IsAlive())
            gun.Entity.Remove();
    }

    protected override void SetTimeline()
    {
        base.SetTimeline();
        Discard(OriginalGun);
        // Clears the fake and the lava of an earlier melt before their properties are overwritten.
        OnTimelineFinished();
        OriginalGun = Cast(realRoot, null);
        // Has to follow `Cast`, which turns the heat off for each gun it makes.
        OriginalGun?.EnableHeat();
        FakeGun = Cast(fakeRoot, fakeMaterial);
        foreach (var (type, mesh) in fakeMeshDict)
            FakeGun?.GetPart(type)?.ChangeMeshFilter(mesh);
        LavaGun = Cast(lavaRoot, lavaMaterial);
        if (LavaGun is { } lava)
            Liquefy(lava);
        directorCameraController?.SetTargetFov(FramedLevel);
        directorCameraController?.SetZPos(FramedLevel);
        Heat();
    }

    ThrowerWeaponBuilder? Cast(Entity? root, Material? material)
    {
        if (weaponBuilderTemplate?.Copy(root) is not { } gun)
            return null;
        gun.Build();
        gun.DisableHeat();
        if (material != null)
            gun.ChangeAllPartMaterials(material);
        return gun;
    }

    void Liquefy(ThrowerWeaponBuilder gun)
    {
        gun.Entity.Name = LavaName;
        foreach (var (type, shapes) in meltShapes)
        {
            if (gun.GetPart(type) is not { } part)
                continue;
            part.ChangeMeshName(lavaPartNames.GetValueOrDefault(type, part.Entity.Name));
            // For the ammo this sets the blend shapes 5, 6 and 7 to 100.
            foreach (int shape in shapes)
                part.ChangeBlend(shape, Molten);
        }
    }

    void Heat()
    {
        foreach (var type in Enum.GetValues<SwordPartsType>())
        {
            var part = SwordPartTypeConverter.ConvertThrowerToSwordPartType(type);
            // Width adds no renderer, and neither does a part that the gun lacks or one without a
            // heat renderer.
            if (
                type != SwordPartsType.Width
                && OriginalGun?.GetPart(part)?.heatRenderer is { } renderer
            )
                directorMaterialController?.SetRenderer(renderer);
        }
        // Sets the glow at once if the controller knows of the melt already; otherwise its own
        // frames do so later.
        directorMaterialController?.BlendMaterial();
    }
}

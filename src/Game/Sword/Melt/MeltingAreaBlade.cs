/*
 * Builds three copies of the weapon template for the cutscene once the bowl starts to fill.
 * `SetTimeline` lets the base class collect the part levels, removes the copies of the melt
 * before, and casts the real sword, the fake and the lava one from the same levels. It then sets
 * the camera by the length and hands the hot blade's renderers to the material controller. Fake
 * and lava go with `OnTimelineFinished`, while the real sword stays until the next melt begins.
 * The two sealed classes differ just in the parts whose implants are hidden.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Sword;

/// <summary>
/// Casts a weapon with a blade three times: the real one, a fake that hides it at first, and one of
/// lava that the cutscene lets run into the form.
/// </summary>
public abstract class MeltingAreaBlade : MeltingAreaBase
{
    const float Molten = 100;

    public SwordTemplateCatalog? swordTemplateCatalog;
    public SwordPartsContainerData? defaultSwordPartContainerData;
    public Material? lavaMaterial;
    public Material? fakeMaterial;
    public Material? heatMaterial;
    public Entity? swordSpawnRoot;
    public Entity? swordFakeRoot;
    public Entity? swordLavaRoot;

    /// <summary>
    /// By these the cutscene finds the models of the lava; their meshes are always called
    /// "PowerPart_Example_MDL" and so on.
    /// </summary>
    public SerializedDictionary<SwordPartsType, string> lavaPartNames = [];

    public SwordBase? MeltedSword { get; private set; }
    public SwordBase? FakeSword { get; private set; }
    public SwordBase? LavaSword { get; private set; }

    /// <summary>Parts whose implants would stick out of the melt.</summary>
    protected abstract IReadOnlyList<SwordPartsType> ImplantParts { get; }

    public override void OnMeltButtonClicked() => Discard(MeltedSword);

    public override void OnTimelineFinished()
    {
        Discard(LavaSword);
        Discard(FakeSword);
    }

    /// <summary>
    /// Takes null and swords that are already removed, so it may run twice on the same one.
    /// </summary>
    static void Discard(SwordBase? sword)
    {
        if (sword.IsAlive())
            sword.Entity.Remove();
    }

    protected override void SetTimeline()
    {
        // Comes first, as it fills `TempSwordPartLevelDict`, from which the swords and the camera
        // take their levels.
        base.SetTimeline();
        Discard(MeltedSword);
        Discard(FakeSword);
        Discard(LavaSword);
        MeltedSword = Cast(swordSpawnRoot, isReal: true);
        FakeSword = Cast(swordFakeRoot, isReal: false);
        LavaSword = Cast(swordLavaRoot, isReal: false);
        if (fakeMaterial != null)
            FakeSword?.ChangeAllPartMaterials(fakeMaterial);
        if (LavaSword is { } lava)
            Liquefy(lava);
        // 0 when no length was cast. Length 3 puts the camera's depth at 3/9 of its range; from 9
        // on it stays at the end.
        int length = TempSwordPartLevelDict.GetValueOrDefault(SwordPartsType.Length);
        directorCameraController?.SetTargetFov(length);
        directorCameraController?.SetZPos(length);
        Heat();
    }

    SwordBase? Cast(Entity? root, bool isReal)
    {
        if (swordTemplateCatalog?.GetSwordModeTemplate?.Copy(root) is not { } sword)
            return null;
        sword.IsMeltingSword = true;
        // Empty when neither a super ore nor an ore in an active slot is equipped; the default
        // parts are built then.
        if (TempSwordPartLevelDict.Count > 0)
            sword.BuildSword(
                [.. TempSwordPartLevelDict.Select(part => (part.Key, part.Value))],
                ignoreBuiltEvent: !isReal,
                useDefault: false,
                ignoreSuper: false
            );
        else
            sword.BuildSword(
                defaultSwordPartContainerData?.swordPartDataList ?? [],
                ignoreBuiltEvent: !isReal,
                useDefault: false,
                ignoreSuper: false
            );
        // Done for the fake and the lava too, not just for the real sword.
        foreach (var type in ImplantParts)
        {
            sword.GetSwordPart(type)?.HideImplants();
            sword.GetSwordPart(type)?.HideCompany();
        }
        return sword;
    }

    void Liquefy(SwordBase sword)
    {
        if (lavaMaterial != null)
            sword.ChangeAllPartMaterials(lavaMaterial);
        foreach (var type in Enum.GetValues<SwordPartsType>())
        {
            if (sword.GetSwordPart(type) is not { } part)
                continue;
            // A type without an entry in `lavaPartNames` passes the name of its own entity
            // instead.
            part.ChangeMeshName(
                $"{type}Part_Example_MDL",
                lavaPartNames.GetValueOrDefault(type, part.Entity.Name)
            );
            part.ChangeBlend(part.blendShapeIndexMelt1, Molten);
            part.ChangeBlend(part.blendShapeIndexMelt2, Molten);
        }
    }

    /// <summary>Lets the new blade glow, as it is still hot.</summary>
    void Heat()
    {
        if (MeltedSword?.GetSwordPart(SwordPartsType.Power) is not { } blade)
            return;
        // Put on before `SetRenderer`, which may write the glow at once; while no melt runs,
        // `BlendMaterial` writes nothing.
        if (heatMaterial != null)
            foreach (var renderer in blade.heatRendererList)
                renderer.Wear(heatMaterial);
        SetRenderer();
    }

    public override void SetRenderer()
    {
        if (MeltedSword?.GetSwordPart(SwordPartsType.Power) is not { } blade)
            return;
        directorMaterialController?.SetRenderer(blade.heatRendererList);
        directorMaterialController?.BlendMaterial();
    }
}

public sealed class MeltingAreaSword : MeltingAreaBlade
{
    protected override IReadOnlyList<SwordPartsType> ImplantParts { get; } =
    [SwordPartsType.Power, SwordPartsType.Durability];
}

public sealed class MeltingAreaAxe : MeltingAreaBlade
{
    /// <summary>
    /// The durability part of an axe keeps its implants.
    /// </summary>
    protected override IReadOnlyList<SwordPartsType> ImplantParts { get; } = [SwordPartsType.Power];
}

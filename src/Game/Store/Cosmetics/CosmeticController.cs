using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>
/// Puts the model of the look that is worn on a character, and another one as soon as the player changes.
/// Without a `CosmeticManager` in the scene it dresses nobody.
/// </summary>
public abstract class CosmeticController : Component
{
    /// <summary>What stands under this name below the parent is replaced.</summary>
    public const string ModelName = "Default_Hand_MDL";

    public Entity? targetParent;

    /// <summary>Says where the model stands and how large it is; the mesh is its first child then.</summary>
    public TransformSetter? transformSetter;

    bool isStarted;

    protected CosmeticManager? CosmeticManager { get; private set; }
    public CosmeticObject? CurrentCosmeticObject { get; private set; }

    protected abstract CosmeticKind KindIn(CosmeticManager manager);

    protected virtual CosmeticObject? BlueprintOf(CosmeticData item) => item.cosmeticBlueprint;

    /// <summary>For what else depends on the model.</summary>
    protected virtual void ChangedCostume(CosmeticObject? model) { }

    protected override void OnFirstFrame()
    {
        CosmeticManager = Singleton.Get<CosmeticManager>();
        if (CosmeticManager == null)
            return;
        // Content may have dressed it, and a copied character wears what its original wore.
        targetParent?.BelowNamed(ModelName)?.Remove();
        PutOn();
        isStarted = true;
    }

    protected override void OnSwitchedOn()
    {
        if (isStarted)
            PutOn();
    }

    protected override void OnSwitchedOff()
    {
        if (CosmeticManager == null)
            return;
        KindIn(CosmeticManager).OnChangeCurrent.Remove(Change);
        DestroyCurrentCosmetic();
    }

    void PutOn()
    {
        var kind = KindIn(CosmeticManager!);
        kind.OnChangeCurrent.Add(Change);
        if (kind.Current is { } worn)
            Change(worn);
    }

    /// <summary>Shows a look of its kind without choosing it.</summary>
    public void Change(CosmeticData item)
    {
        DestroyCurrentCosmetic();
        if (BlueprintOf(item) is { } blueprint)
            CreateCurrent(blueprint, targetParent);
        ChangedCostume(CurrentCosmeticObject);
    }

    public virtual CosmeticObject CreateCurrent(CosmeticObject blueprint, Entity? parent)
    {
        DestroyCurrentCosmetic();
        var model = CreateCurrentDual(blueprint, parent);
        CurrentCosmeticObject = model;
        if (transformSetter != null)
        {
            transformSetter.SetTransform(model.Entity);
            model.Entity.Children[0].ResetLocal();
        }
        return model;
    }

    /// <summary>One more, which belongs to the caller.</summary>
    public virtual CosmeticObject CreateCurrentDual(CosmeticObject blueprint, Entity? parent)
    {
        var model = blueprint.Copy(parent);
        model.Entity.Name = ModelName;
        model.Entity.LocalPosition = Vector3.Zero;
        model.Entity.LocalRotation = Quaternion.Identity;
        return model;
    }

    public void DestroyCurrentCosmetic()
    {
        if (CurrentCosmeticObject.IsAlive())
            CurrentCosmeticObject.Entity.Remove();
        CurrentCosmeticObject = null;
    }
}

public class CostumeController : CosmeticController
{
    protected override CosmeticKind KindIn(CosmeticManager manager) => manager.Costumes;
}

/// <summary>Dresses the hand, and gives its trail the colour of the look that is worn at first.</summary>
public class HandCostumeController : CosmeticController
{
    public Trail? trailRenderer;

    Material? dualHandMaterial;

    protected override CosmeticKind KindIn(CosmeticManager manager) => manager.HandCostumes;

    /// <summary>A second hand is of its own material. One that is dressed already stays as it is.</summary>
    public void SetDualHand(Material? material)
    {
        if (CurrentCosmeticObject == null)
            dualHandMaterial = material;
    }

    protected override void ChangedCostume(CosmeticObject? model)
    {
        if (dualHandMaterial == null || model == null)
            return;
        foreach (var renderer in model.Entity.AllBelow<Renderer>())
            renderer.Shared = [dualHandMaterial];
    }

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        if (CurrentCosmeticObject is HandCostumeObject { trailMaterial: { } material })
            trailRenderer?.Material = material;
    }
}

public sealed class AccessoryController : CosmeticController
{
    protected override CosmeticKind KindIn(CosmeticManager manager) => manager.Accessories;
}

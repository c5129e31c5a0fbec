using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Sword;

/// <summary>
/// The model of one part: its meshes, what cuts, what shows only in a run, and how it breaks.
/// </summary>
public sealed partial class SwordPartBase : Component
{
    const string RemainsLayer = "Default";
    const string PiecesLayer = "Slice";
    const float GrowthSeconds = .5f;
    const float SecondsLying = 10;
    const float ShrinkSeconds = .5f;

    /// <summary>
    /// How the pieces fly; the centre lies beside each piece, on the other side of every second one.
    /// </summary>
    readonly record struct Blast(float Force, float Radius, Vector3 Centre);

    static readonly Blast bladeBlast = new(5, 3, new Vector3(-1, -.2f, 1));
    static readonly Blast axeBlast = new(8, 6, new Vector3(1, -.2f, 3));

    public SwordPartsType swordPartType;
    public SwordModeTypes swordMode;

    /// <summary>The first one tells the weights of all.</summary>
    public List<Renderer> skinnedRendererList = [];

    /// <summary>The colliders that cut.</summary>
    public List<Collider> colList = [];

    /// <summary>What flies off when the blade breaks.</summary>
    public List<Body> breakablePartsList = [];

    /// <summary>Blend shapes that grow with the level.</summary>
    public List<int> upgradeableBlendIndexList = [];

    /// <summary>
    /// The weights of these shapes at the level of this model. A sword that grows to it takes them over.
    /// </summary>
    public SerializedDictionary<int, float> CachedBlendsList = [];

    // What glows: from hits, and on either side from the sharpener.
    public List<Renderer> heatRendererList = [];
    public List<Renderer> sharpenerHeatRendererList = [];
    public List<Renderer> sharpener2HeatRendererList = [];

    // Weights of the break shape of a whole and of a spent sword.
    public float minBreakBlendValue;
    public float maxBreakBlendValue = 100;

    /// <summary>Seen only while the sword is in use.</summary>
    public List<Entity> inRunObjectsList = [];

    // The blend shapes that melt it.
    public int blendShapeIndexMelt1 = 3;
    public int blendShapeIndexMelt2 = 4;

    public List<Entity> onFireObjectList = [];
    public List<Entity> onIceObjectList = [];

    Tween? shrinking;
    bool isInUse;

    /// <summary>What it was built from.</summary>
    public SwordPartDataBase? Data { get; set; }
    public bool IsOnFire { get; private set; }
    public bool IsOnIce { get; private set; }

    /// <summary>A sword that was built below a hidden hand comes here late.</summary>
    protected override void OnCreated()
    {
        if (!isInUse)
            DisableInGameFeatures();
        if (!IsOnFire)
            DisableOnFire();
    }

    /// <summary>Nobody sees the end of a broken blade that was left behind.</summary>
    protected override void OnSwitchedOff() => shrinking.Finish();

    public void DisableInGameFeatures()
    {
        isInUse = false;
        Show(inRunObjectsList, false);
    }

    public void EnableInGameFeatures()
    {
        isInUse = true;
        Show(inRunObjectsList, true);
        CheckDiamond();
    }

    /// <summary>The one that the player won in the leagues.</summary>
    public void CheckDiamond()
    {
        if (swordPartType == SwordPartsType.Durability)
            Get<BattleDiamondPlacer>()?.Init();
    }

    public void DisableColliders() => SwitchColliders(false);

    public void EnableColliders() => SwitchColliders(true);

    void SwitchColliders(bool isOn)
    {
        foreach (var collider in colList)
            collider.On = isOn;
    }

    public void EnableOnFire()
    {
        IsOnFire = true;
        Show(onFireObjectList, true);
    }

    public void DisableOnFire()
    {
        IsOnFire = false;
        Show(onFireObjectList, false);
    }

    public void EnableOnIce()
    {
        IsOnIce = true;
        Show(onIceObjectList, true);
    }

    public void DisableOnIce()
    {
        IsOnIce = false;
        Show(onIceObjectList, false);
    }

    static void Show(List<Entity> objects, bool areShown)
    {
        foreach (var entity in objects)
            entity.Shown = areShown;
    }

    // ---- shape and material ----

    /// <summary>Cutscenes find both by their names.</summary>
    public void ChangeMeshName(string mainName, string objectName)
    {
        if (skinnedRendererList.Count > 0)
            skinnedRendererList[0].Entity.Name = mainName;
        Entity.Name = objectName;
    }

    public void ChangeBlend(int index, float value)
    {
        foreach (var renderer in skinnedRendererList)
            renderer.SetWeight(index, value);
    }

    public void SetMaterial(Material mat)
    {
        foreach (var renderer in skinnedRendererList)
            renderer.Wear(mat);
    }

    /// <summary>Grows to a share of the weights of another level.</summary>
    public Tween BlendBlendLevels(float blendPercent, Dictionary<int, float> targetDict)
    {
        var growth = Sequence.New();
        foreach (int index in upgradeableBlendIndexList)
        {
            if (!targetDict.TryGetValue(index, out float goal) || skinnedRendererList.Count == 0)
                continue;
            float from = skinnedRendererList[0].GetWeight(index);
            growth.With(
                Tween
                    .Value(
                        from,
                        goal * blendPercent,
                        GrowthSeconds,
                        weight => ChangeBlend(index, weight)
                    )
                    .With(Ease.InOutBack)
            );
        }
        return growth;
    }

    // ---- the end of a sword ----

    /// <summary>Only a blade with pieces does.</summary>
    public void Break()
    {
        bool canBreak =
            swordPartType == SwordPartsType.Power
            && colList.Count > 0
            && breakablePartsList.Count > 0;
        if (!canBreak)
            return;
        HideCompany();
        Entity.SetParent(null);
        foreach (var collider in colList)
        {
            collider.Entity.Layer = Layers.Of(RemainsLayer);
            collider.IsSensor = false;
        }
        for (int i = 0; i < breakablePartsList.Count; i++)
            BlowOff(breakablePartsList[i], isEven: i % 2 == 0);
        shrinking = Tween.Scale(Entity, 0, ShrinkSeconds).After(SecondsLying);
        shrinking.Done = Entity.Remove;
    }

    static void BlowOff(Body piece, bool isEven)
    {
        piece.Entity.SetLayer(Layers.Of(PiecesLayer));
        piece.Entity.SetParent(null);
        piece.Held = false;
        piece.HasGravity = true;
        var blast = SwordModeHelper.IsCurrentSwordMode(SwordModeTypes.Axe) ? axeBlast : bladeBlast;
        var centre = blast.Centre with { X = isEven ? blast.Centre.X : -blast.Centre.X };
        piece.Explode(
            piece.Entity.Position + centre,
            blast.Force,
            blast.Radius,
            lift: 1,
            Push.Speed
        );
    }
}

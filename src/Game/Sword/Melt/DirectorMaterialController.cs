using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Sword;

/// <summary>
/// Lets the cutscene of the melt animate one value of the new weapon's materials: its glow.
/// </summary>
public sealed class DirectorMaterialController : Component
{
    /// <summary>0 to 1, animated.</summary>
    public float blend;

    // The material's value at both ends.
    public float minValue;
    public float maxValue = 1;
    public string key = "_Filler";

    readonly BusListener bus = new();
    bool isMelting;

    public List<Renderer> RendList { get; } = [];

    protected override void OnCreated()
    {
        bus.Hear<OnMeltButtonClickedREvent>(_ => isMelting = true);
        bus.Hear<MeltSequenceFinishedREvent>(_ => isMelting = false);
    }

    protected override void OnFrame() => BlendMaterial();

    public void SetRenderer(Renderer renderer) => RendList.Add(renderer);

    public void SetRenderer(List<Renderer> renderers) => RendList.AddRange(renderers);

    public void BlendMaterial()
    {
        if (!isMelting)
            return;
        float value = Mix.Of(minValue, maxValue, Math.Clamp(blend, 0, 1));
        foreach (var renderer in RendList)
        foreach (var material in renderer.Own)
            material.Set(key, value);
    }
}

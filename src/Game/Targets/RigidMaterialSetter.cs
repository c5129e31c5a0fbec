namespace Ashbrand.Game.Targets;

/// Gives one material to a slot of its renderers.
public class RigidMaterialSetter : Component
{
    public List<Renderer> rendererList = [];
    public List<Material> targetMaterialList = [];

    public void SetSpecificMaterial(Material? material) { }
}

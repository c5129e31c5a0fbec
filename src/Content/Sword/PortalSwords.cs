/*
 * Builds one hidden set of portal weapons, which SwordTemplates registers as a template and copies
 * under each weapon it assembles. Add makes what they share: a named entity, its model and a
 * cutter tied to its power. The chainsaw and the light blade then get a component of their own.
 * The names tie the set to its users, because Find looks weapons up by them.
 */
using Ashbrand.Content.Models;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Sword;

/// <summary>What the sword turns into behind a portal. All of them hang on every sword, hidden.</summary>
static class PortalSwords
{
    public static Entity Build()
    {
        var root = Entity.New("PortalWeapons");
        Add(root, EpicSlicerType.Axe, "GreatAxe", new Vector3(2.1f, .4f, 2.2f), 2.4f);
        Add(root, EpicSlicerType.Mace, "Mace", new Vector3(1.5f, 1, 1.5f), 2.4f);
        Add(root, EpicSlicerType.Chainsaw, "Chainsaw", new Vector3(.8f, .5f, 2.6f), 2)
            .Add<Chainsaw>(saw => saw.openSfx = SfxData.Of("Sounds/SFX_Chainsaw_CutLong1"));
        AddLightBlade(root);
        return root;
    }

    /// <summary>
    /// Add names a weapon after its type and not its mesh, so the axe is found as "Axe" though its
    /// model is GreatAxe. Gives null if no direct child has the name.
    /// </summary>
    public static Entity? Find(Entity root, EpicSlicerType type) =>
        root.Children.FirstOrDefault(weapon => weapon.Name == $"{type}");

    static Entity Add(Entity root, EpicSlicerType type, string mesh, Vector3 edge, float middle)
    {
        var weapon = Entity.New($"{type}", root);
        weapon.Shown = false;
        PartModels.Model(weapon, "Model", $"Models/PortalWeapons/{mesh}");
        var power = weapon.Add<EpicSlicerBase>();
        var cutter = PartModels.Cutter(weapon, edge, middle).Get<Slicer>()!;
        (cutter.isPlayer, cutter.isEpicSlicer, cutter.epicSlicerBase) = (false, true, power);
        return weapon;
    }

    static void AddLightBlade(Entity root)
    {
        const float Length = PortalWeapons.BeamEnd - PortalWeapons.BeamStart;
        const float Middle = PortalWeapons.BeamStart + Length / 2;
        var weapon = Add(
            root,
            EpicSlicerType.LightSaber,
            "LightHilt",
            new Vector3(.4f, .4f, Length * 1.3f),
            Middle * 1.2f
        );
        var beam = Entity.New("Beam", weapon);
        beam.LocalPosition = new Vector3(0, 0, PortalWeapons.BeamStart);
        PartModels.Model(beam, "Core", "Models/PortalWeapons/LightBeam").CastsShadow = false;
        var halo = Entity.New("Halo", beam);
        // The beam's origin is already at BeamStart, so half the length is enough. For a beam from
        // 1 to 3 the halo sits at 1 inside the beam, which is 2 in the weapon, the same as Middle.
        halo.LocalPosition = new Vector3(0, 0, Length / 2);
        halo.LocalAngles = PartModels.Lying;
        halo.Add<LightPanel>(light =>
        {
            light.Kind = LightKind.Halo;
            light.Size = new Vector2(.42f, Length);
            light.First = Colour.White;
            light.Second = light.Rim = Colour.Of(0x4AD8FF);
        });
        weapon.Add<LazerSword>(sword =>
        {
            sword.lazerRoot = beam;
            sword.openSfx = SfxData.Of("Sounds/SFX_lightSaberSwing");
        });
    }
}

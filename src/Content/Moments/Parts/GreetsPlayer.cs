/*
 * Plays a sound and two sprays 1.6 metres above the entity when the player touches its sensor,
 * then calls Remove, so that a gate greets once; other contacts leave it waiting.
 */
using Ashbrand.Content.Targets.Cuts;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;

namespace Ashbrand.Content.Moments;

/// <summary>A gate that sounds and sparkles when the player comes through.</summary>
public sealed class GreetsPlayer : Component
{
    const float Height = 1.6f;

    protected override void OnSensorBegan(in Contact contact)
    {
        if (!contact.IsPlayer())
            return;
        PlayFx.Play("SFX_GateUp", false);
        var place = Entity.Position + Vector3.UnitY * Height;
        CutStage.Here.Play(Spray.Stars, place, Vector3.UnitY, 1.6f);
        CutStage.Here.Play(Spray.Confetti, place, Vector3.UnitY, 1.4f);
        Remove();
    }
}

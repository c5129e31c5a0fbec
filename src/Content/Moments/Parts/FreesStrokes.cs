using Ashbrand.Game.Runner;

namespace Ashbrand.Content.Moments;

/// <summary>
/// The hand follows the finger and takes no other strokes, but for the way between two of these.
/// </summary>
public sealed class FreesStrokes : Component
{
    public bool Frees;

    protected override void OnSensorBegan(in Contact contact) =>
        contact.Entity.Get<Player>()?.Hand?.useSwerveSlice = !Frees;
}

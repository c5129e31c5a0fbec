using Ashbrand.Game.Runner;

namespace Ashbrand.Game.Targets;

/// <summary>The hand swings in another style once the player has come through here.</summary>
public sealed partial class StanceChanger : Component
{
    /// <summary>For so long no other gate changes it again.</summary>
    const float ProtectedSeconds = 1;

    public SwingTypes targetSwingType;

    protected override void OnSensorBegan(in Contact contact)
    {
        if (contact.Entity.Get<Player>() is not { } player)
            return;
        player.Hand?.ChangeSwingType(targetSwingType, ProtectedSeconds);
        Remove();
    }
}

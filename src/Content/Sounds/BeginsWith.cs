using Ashbrand.Game.Presentation;

namespace Ashbrand.Content.Sounds;

/// <summary>A panel that is heard when it opens.</summary>
public sealed class BeginsWith : Component
{
    public string Sound = "";

    protected override void OnFirstFrame() => PlayFx.Play(Sound, false);
}

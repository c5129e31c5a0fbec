namespace Ashbrand.Game.Presentation;

/// A sound with its haptic.
public class SfxData : DataAsset
{
    public bool changePitch;

    public void PlaySfx() => PlaySfx(changePitch, hapticOnly: false);

    public void PlaySfx(bool pitch, bool hapticOnly) { }
}

/*
 * Offers one method for each named cue; the bodies here are empty, so a call returns at once,
 * without sound or haptic, whatever changePitch says.
 */
namespace Ashbrand.Game.Presentation;

/// Sounds and haptics that rules ask for by name.
public static class PlayFx
{
    public static void SoftHit(bool changePitch) { }

    public static void HardHit(bool changePitch) { }

    public static void KnightHit(bool changePitch) { }

    public static void Confetti(bool changePitch) { }

    public static void SwordDrop(bool changePitch) { }

    public static void LevelUp(bool changePitch) { }

    public static void OreMerge(bool changePitch) { }

    public static void OreThrow(bool changePitch) { }

    public static void Ice1(bool changePitch) { }

    public static void Melt(bool changePitch) { }
}

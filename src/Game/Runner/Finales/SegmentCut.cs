namespace Ashbrand.Game.Runner;

/// <summary>
/// How the two halves of a finale's segment come apart: the gap opens and the colour runs out.
/// </summary>
static class SegmentCut
{
    const float WholeFiller = .2f;
    const float CutFiller = -1;

    public static void ShowGap(Renderer? half, float share) => half?.SetWeight(0, share * 100);

    public static void ShowColour(Renderer? half, float filler)
    {
        if (half == null)
            return;
        foreach (var material in half.Own)
            material.Filler = filler;
    }

    public static float FillerAt(float share) => Mix.Of(WholeFiller, CutFiller, share);

    /// <summary>Throws a half to the left, tumbling.</summary>
    public static void ThrowOff(Body body)
    {
        body.Held = false;
        body.Add(new Vector3(-Dice.Float(1.5f, 3), 1, 0), Push.Impulse);
        body.AddTurn(Vector3.UnitZ * Dice.Float(-30, -10), Push.Impulse);
    }
}

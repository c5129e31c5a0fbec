namespace Ashbrand.Game.Targets;

/// <summary>Lets a blend shape of the renderer beside it swing to and fro.</summary>
public sealed class SkinnedMeshBlender : Component
{
    /// <summary>The blend shape.</summary>
    public int blendKey;

    /// <summary>Ways from one end to the other in a second, drawn anew in each frame.</summary>
    public float minSpeed = 1;
    public float maxSpeed = 1;

    Renderer skinnedMesh = null!;
    float share;
    bool isForward;

    protected override void OnCreated() => skinnedMesh = Get<Renderer>()!;

    protected override void OnFrame()
    {
        float way = Dice.Float(minSpeed, maxSpeed) * Clock.Delta;
        share += isForward ? way : -way;
        if (share is < 0 or > 1)
            isForward = !isForward;
        share = Math.Clamp(share, 0, 1);
        skinnedMesh.SetWeight(blendKey, 100 * share);
    }
}

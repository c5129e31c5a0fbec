using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>The rigid parts of one fighter, each modelled about its own joint.</summary>
public sealed class FigureBody
{
    readonly MeshBuilder?[] parts = new MeshBuilder?[Skeleton.JointCount];

    public required BodyPlan Plan { get; init; }

    /// <summary>Hair and hats: hidden while a helmet is worn.</summary>
    public MeshBuilder? HeadTop { get; init; }

    public MeshBuilder? this[Joint joint]
    {
        get => parts[(int)joint];
        set => parts[(int)joint] = value;
    }
}

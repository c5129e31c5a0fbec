namespace Ashbrand.Engine;

/// <summary>Swings along one vector, less and less. Elasticity is the size of the swings back.</summary>
sealed class Punch(Vector3 vector, int swings, float elasticity) : ISwaying
{
    public Vector3 At(float u, Ease ease)
    {
        float swing = (1 - u) * MathF.Sin(MathF.PI * swings * u);
        return vector * (swing < 0 ? swing * elasticity : swing);
    }
}

namespace Ashbrand.Content.Shaping;

/// <summary>Space split into irregular cells, for cracks in rock and ice.</summary>
public static class Cells
{
    /// <summary>How far a point is from the wall between the two nearest cells.</summary>
    public static float EdgeDistance(Vector3 point)
    {
        var corner = new Vector3(MathF.Floor(point.X), MathF.Floor(point.Y), MathF.Floor(point.Z));
        float nearest = 9;
        float second = 9;
        for (int x = -1; x <= 1; x++)
        for (int y = -1; y <= 1; y++)
        for (int z = -1; z <= 1; z++)
        {
            var cell = corner + new Vector3(x, y, z);
            float distance = Vector3.Distance(point, cell + Jitter(cell));
            if (distance < nearest)
                (nearest, second) = (distance, nearest);
            else if (distance < second)
                second = distance;
        }
        return second - nearest;
    }

    static Vector3 Jitter(Vector3 cell) =>
        new(Noise(cell, 12.99f), Noise(cell, 78.23f), Noise(cell, 37.72f));

    static float Noise(Vector3 cell, float seed)
    {
        float wave = MathF.Sin(Vector3.Dot(cell, new(seed, seed * 1.7f, seed * 2.3f))) * 4375.85f;
        return wave - MathF.Floor(wave);
    }
}

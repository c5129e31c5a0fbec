namespace Ashbrand.Desktop.Drawing;

/// <summary>
/// How far each pixel is from the edge of a drawn shape, in pixels; below 0 inside.
/// Works on squared distances, first along the columns, then along the rows.
/// </summary>
sealed unsafe class DistanceField(int width, int height)
{
    const float Far = 1e9f;

    readonly float[] toShape = new float[width * height];
    readonly float[] toOutside = new float[width * height];

    /// <summary>
    /// `pixels` are grey values; the shape stands `margin` away from the upper left corner.
    /// </summary>
    public void Measure(byte* pixels, int shapeWidth, int shapeHeight, int margin)
    {
        Array.Fill(toShape, Far);
        for (int y = 0; y < shapeHeight; y++)
        for (int x = 0; x < shapeWidth; x++)
            Start((y + margin) * width + x + margin, pixels[y * shapeWidth + x] / 255f);
        Spread(toShape);
        Spread(toOutside);
    }

    /// <summary>A half covered pixel lies on the edge.</summary>
    void Start(int index, float cover)
    {
        if (cover <= 0)
            return;
        float outside = MathF.Max(0, .5f - cover);
        float inside = MathF.Max(0, cover - .5f);
        toShape[index] = cover >= 1 ? 0 : outside * outside;
        toOutside[index] = cover >= 1 ? Far : inside * inside;
    }

    /// <summary>The mean distance in a square of pixels.</summary>
    public float Mean(int left, int top, int size)
    {
        float sum = 0;
        for (int y = top; y < top + size; y++)
        for (int x = left; x < left + size; x++)
            sum += MathF.Sqrt(toShape[y * width + x]) - MathF.Sqrt(toOutside[y * width + x]);
        return sum / (size * size);
    }

    void Spread(float[] field)
    {
        var line = new Line(Math.Max(width, height));
        for (int x = 0; x < width; x++)
            line.Spread(field, x, width, height);
        for (int y = 0; y < height; y++)
            line.Spread(field, y * width, 1, width);
    }

    /// <summary>
    /// Each value grows into a parabola over the line; the lowest parabola wins at each place.
    /// </summary>
    sealed class Line(int longest)
    {
        readonly float[] values = new float[longest];
        readonly int[] bottoms = new int[longest];
        readonly float[] starts = new float[longest + 1];

        public void Spread(float[] field, int first, int step, int count)
        {
            for (int i = 0; i < count; i++)
                values[i] = field[first + i * step];
            FindLowest(count);
            int lowest = 0;
            for (int i = 0; i < count; i++)
            {
                while (starts[lowest + 1] < i)
                    lowest++;
                int bottom = bottoms[lowest];
                field[first + i * step] = values[bottom] + (i - bottom) * (i - bottom);
            }
        }

        void FindLowest(int count)
        {
            bottoms[0] = 0;
            starts[0] = -1e20f;
            starts[1] = 1e20f;
            int last = 0;
            for (int i = 1; i < count; i++)
            {
                float start = Crossing(bottoms[last], i);
                while (start <= starts[last])
                    start = Crossing(bottoms[--last], i);
                last++;
                bottoms[last] = i;
                starts[last] = start;
                starts[last + 1] = 1e20f;
            }
        }

        float Crossing(int one, int other)
        {
            float squares = (float)other * other - (float)one * one;
            return (values[other] - values[one] + squares) / (other - one) / 2;
        }
    }
}

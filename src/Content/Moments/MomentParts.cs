namespace Ashbrand.Content.Moments;

/// <summary>What big moments are put together from.</summary>
static class MomentParts
{
    /// <summary>In one colour, as on a label.</summary>
    public static WorldText Label(
        this Entity under,
        string text,
        Vector3 place,
        float height,
        int colour
    )
    {
        var label = under.Write(
            text,
            place,
            height,
            new Vector2(height * 4, height * 1.4f),
            colour
        );
        label.Colour = Colour.Of(colour);
        label.EdgeWidth = .03f;
        return label;
    }
}

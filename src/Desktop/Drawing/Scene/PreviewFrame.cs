namespace Ashbrand.Desktop.Drawing;

/// <summary>
/// The view of the models in a panel. A long lens: things at its edge look like those in its middle.
/// </summary>
sealed class PreviewFrame(Preview preview)
{
    const float FieldOfView = 12;
    const float Margin = 1.08f;
    const float Smallest = .001f;

    /// <summary>From a little above.</summary>
    const float Pitch = 8;

    /// <summary>Below the ground, as a share of the height: room for a pedestal.</summary>
    const float Foot = .08f;

    readonly Entity entity = preview.Entity;
    int models;
    Vector3 middle;
    float halfWidth;
    float halfHeight;
    (int Width, int Height) asked;

    public SceneTarget Target { get; } = new();

    /// <summary>
    /// While a panel grows, its picture keeps the size it had and is stretched: new targets in every
    /// frame would make the panel stumble.
    /// </summary>
    public void Resize(int width, int height, Quality quality)
    {
        bool isAtRest = asked == (width, height);
        asked = (width, height);
        if (isAtRest || Target.Width == 0)
            Target.Resize(width, height, quality.Samples, smooths: quality.Samples == 1);
    }

    /// <summary>
    /// False while nothing is there. The view stays as it was fitted, so models may jump and turn.
    /// </summary>
    public bool Fit()
    {
        // A panel that is about to grow may still be flat: there is no inside to measure in.
        var size = entity.Size;
        if (MathF.Min(MathF.Min(size.X, size.Y), size.Z) < Smallest)
            return false;
        var low = new Vector3(float.MaxValue);
        var high = new Vector3(float.MinValue);
        int found = Measure(entity, ref low, ref high);
        if (found == models)
            return found > 0;
        models = found;
        if (found == 0)
            return false;
        if (preview.Height > 0)
        {
            halfHeight = preview.Height / 2;
            middle = new Vector3(0, halfHeight - Foot * preview.Height, 0);
            return true;
        }
        middle = (low + high) / 2;
        var half = (high - low) / 2;
        // Wide enough to turn about the upright axis.
        halfWidth = MathF.Max(new Vector2(half.X, half.Z).Length() * .9f, half.X);
        halfHeight = half.Y;
        return true;
    }

    /// <summary>The box around all models in the space of the panel.</summary>
    int Measure(Entity part, ref Vector3 low, ref Vector3 high)
    {
        if (!part.Shown)
            return 0;
        int found = 0;
        if (part.Get<Renderer>() is { IsRunning: true, Mesh: { } mesh })
        {
            found = 1;
            for (int corner = 0; corner < 8; corner++)
            {
                var point = new Vector3(
                    (corner & 1) == 0 ? mesh.Min.X : mesh.Max.X,
                    (corner & 2) == 0 ? mesh.Min.Y : mesh.Max.Y,
                    (corner & 4) == 0 ? mesh.Min.Z : mesh.Max.Z
                );
                var inside = entity.PointInside(part.PointOutside(point));
                low = Vector3.Min(low, inside);
                high = Vector3.Max(high, inside);
            }
        }
        foreach (var child in part.ChildList)
            found += Measure(child, ref low, ref high);
        return found;
    }

    public Viewer Look(float aspect)
    {
        float scale = entity.Size.X;
        float height = MathF.Max(halfHeight, halfWidth / aspect) * Margin * scale;
        const float Angle = FieldOfView * MathF.PI / 180;
        float distance = MathF.Max(height, .001f) / MathF.Tan(Angle / 2);
        var turn = entity.Rotation * Entity.RotationOf(Pitch, 0, 0);
        var forward = Vector3.Transform(Vector3.UnitZ, turn);
        var eye = entity.PointOutside(middle) - forward * distance;
        var view =
            Matrix4x4.CreateTranslation(-eye)
            * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(turn))
            * Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(
                Angle,
                aspect,
                distance * .5f,
                distance * 2
            );
        var right = Vector3.Transform(Vector3.UnitX, turn);
        return new Viewer(eye, right, Vector3.Transform(Vector3.UnitY, turn), forward, view);
    }
}

namespace Ashbrand.Engine;

/// <summary>What a motion does with one value of one entity.</summary>
sealed class Track(string name, Curve[] curves, Func<Entity, Channel?> aim, bool isStepped)
{
    public string Name => name;

    /// <summary>Null when there is no such entity, or not with such a component.</summary>
    public Channel? Find(Entity player) =>
        Channel.Named(player, name) is { } entity ? FindAt(entity) : null;

    public Channel? FindAt(Entity entity) => aim(entity);

    /// <summary>Up to three numbers.</summary>
    public Vector3 At(float time) =>
        isStepped ? new Vector3(Step(curves[0], time), 0, 0)
        : curves.Length == 1 ? new Vector3(curves[0].At(time), 0, 0)
        : new Vector3(curves[0].At(time), curves[1].At(time), curves[2].At(time));

    /// <summary>Holds each value until the next key.</summary>
    static float Step(Curve curve, float time)
    {
        float value = curve.Keys.Count > 0 ? curve.Keys[0].Value : 0;
        foreach (var key in curve.Keys)
            if (key.Time <= time + (float)Clock.Margin)
                value = key.Value;
        return value;
    }
}

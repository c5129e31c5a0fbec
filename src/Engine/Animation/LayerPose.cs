namespace Ashbrand.Engine;

/// <summary>
/// What one layer makes of all values, and how much of it comes from motions: 0 leaves a value to the
/// layers below.
/// </summary>
sealed class LayerPose
{
    Vector4[] values = [];
    float[] shares = [];

    public void Clear(int count)
    {
        if (values.Length < count)
        {
            values = new Vector4[count];
            shares = new float[count];
        }
        Array.Clear(shares);
    }

    public void Add(int index, Channel channel, Vector4 value, float weight)
    {
        if (weight <= 0)
            return;
        float total = shares[index] + weight;
        values[index] =
            shares[index] <= 0 ? value : channel.Mix(values[index], value, weight / total);
        shares[index] = total;
    }

    public void AddTo(LayerPose pose, float weight, ChannelMixer mixer)
    {
        for (int i = 0; i < shares.Length; i++)
            if (shares[i] > 0)
                pose.Add(i, mixer[i], values[i], shares[i] * weight);
    }

    public void LayOn(ChannelMixer mixer, float weight)
    {
        for (int i = 0; i < shares.Length; i++)
            if (shares[i] > 0)
                mixer.Lay(i, values[i], Math.Min(1, shares[i]) * weight);
    }
}

namespace Ashbrand.Engine;

/// <summary>
/// All values that the motions of one animator can write, with what they are at rest. Only what a
/// motion moves at the moment is written, so tweens and code may move everything else.
/// </summary>
sealed class ChannelMixer
{
    struct Entry(Channel channel)
    {
        public readonly Channel Channel = channel;
        public readonly Vector4 Rest = channel.Value;
        public Vector4 Value;
        public bool IsMoved;
        public bool WasMoved;
    }

    Entry[] entries = [];

    public int Count { get; private set; }

    public Channel this[int index] => entries[index].Channel;

    /// <summary>The place of a channel among all; a new one rests as it is now.</summary>
    public int IndexOf(Channel channel)
    {
        for (int i = 0; i < Count; i++)
            if (entries[i].Channel.Equals(channel))
                return i;
        if (Count == entries.Length)
            Array.Resize(ref entries, Math.Max(8, Count * 2));
        entries[Count] = new Entry(channel);
        return Count++;
    }

    public void Begin()
    {
        for (int i = 0; i < Count; i++)
        {
            entries[i].Value = entries[i].Rest;
            entries[i].IsMoved = false;
        }
    }

    /// <summary>Lays a value over what is there.</summary>
    public void Lay(int index, Vector4 value, float weight)
    {
        ref var entry = ref entries[index];
        entry.Value = weight >= 1 ? value : entry.Channel.Mix(entry.Value, value, weight);
        entry.IsMoved = true;
    }

    /// <summary>What is no longer moved goes back to rest once and is free then.</summary>
    public void Write()
    {
        for (int i = 0; i < Count; i++)
        {
            ref var entry = ref entries[i];
            if (entry.IsMoved || entry.WasMoved)
                Write(entry.Channel, entry.Value);
            entry.WasMoved = entry.IsMoved;
        }
    }

    public void WriteRest()
    {
        for (int i = 0; i < Count; i++)
            Write(entries[i].Channel, entries[i].Rest);
    }

    /// <summary>
    /// What stands still must not look moved: contacts are tested again for everything that moves.
    /// </summary>
    static void Write(Channel channel, Vector4 value)
    {
        if (channel.Value != value)
            channel.Value = value;
    }
}

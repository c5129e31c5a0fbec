/*
 * Matches a motion's tracks to one player's channels once, on construction, so that each later
 * call only samples curves and adds them to the pose by index.
 */
namespace Ashbrand.Engine;

/// <summary>A motion together with the values that it moves for one animator.</summary>
sealed class Take
{
    readonly Track[] tracks;
    /// <summary>
    /// Runs parallel to `tracks`: each entry is that track's channel index in the constructor's
    /// mixer, so `AddTo` must be given a mixer with the same numbering.
    /// </summary>
    readonly int[] indices;

    public Take(Motion motion, Entity player, ChannelMixer mixer)
    {
        Motion = motion;
        var found = new List<(Track Track, int Index)>();
        foreach (var track in motion.Tracks)
            if (track.Find(player) is { } channel)
                found.Add((track, mixer.IndexOf(channel)));
            else
                Log.Warning(
                    $"{player.Name} has no \"{track.Name}\" that {motion.Name} could move."
                );
        tracks = [.. found.Select(pair => pair.Track)];
        indices = [.. found.Select(pair => pair.Index)];
    }

    public Motion Motion { get; }

    /// <summary>Adds its share to a pose.</summary>
    public void AddTo(LayerPose pose, float time, float weight, ChannelMixer mixer)
    {
        for (int i = 0; i < tracks.Length; i++)
        {
            var channel = mixer[indices[i]];
            pose.Add(indices[i], channel, channel.Of(tracks[i].At(time)), weight);
        }
    }
}

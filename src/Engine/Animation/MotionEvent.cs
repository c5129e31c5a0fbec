namespace Ashbrand.Engine;

/// <summary>Something that a motion calls at a time.</summary>
sealed record MotionEvent(float Time, Action<Entity> Call)
{
    /// <summary>
    /// Tells all events after one moment up to another, both counted through all loops. Before the very
    /// first moment `from` is below 0.
    /// </summary>
    public static void Tell(Motion motion, Entity player, double from, double to)
    {
        if (motion.Events.Count == 0 || to <= from)
            return;
        if (!motion.Loops)
        {
            Tell(motion, player, from, to, 0);
            return;
        }
        double length = Math.Max(motion.Length, Clock.Margin);
        double start = Math.Floor(Math.Max(0, from - Clock.Margin) / length) * length;
        for (; start <= to + Clock.Margin; start += length)
            Tell(motion, player, from, to, start);
    }

    static void Tell(Motion motion, Entity player, double from, double to, double start)
    {
        for (int i = 0; i < motion.Events.Count; i++)
        {
            var told = motion.Events[i];
            double moment = start + told.Time;
            if (moment <= from + Clock.Margin || moment > to + Clock.Margin)
                continue;
            try
            {
                told.Call(player);
            }
            catch (Exception failure)
            {
                Log.Error(failure, $"{motion.Name} of {player.Name}, at {told.Time} s");
            }
        }
    }
}

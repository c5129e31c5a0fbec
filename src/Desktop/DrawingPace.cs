namespace Ashbrand.Desktop;

/// <summary>
/// Says in which frames a picture is due. A game that only waits is stepped as ever, so that it hears a
/// finger at once, but drawn no more often than a part of one core can do.
/// </summary>
sealed class DrawingPace(Func<double> processorSeconds)
{
    /// <summary>Without a touch: what the last one began has come to its end by then.</summary>
    const double CalmSeconds = 2;
    const double InterfaceSeconds = 1 / 31.0;
    const double LongestWorldSeconds = .5;
    const double BackgroundSeconds = 2;

    /// <summary>Of one core, for the whole process.</summary>
    const double MostWork = .75;

    double calm;
    double sincePicture;
    double sinceWorld;
    double workBefore;

    public DrawingPace()
        : this(static () => Environment.CpuUsage.TotalTime.TotalSeconds) { }

    /// <summary>The game only waits, and has done so for a while.</summary>
    public bool IsResting => calm > CalmSeconds;

    /// <summary>To be told once a frame, before the others are asked.</summary>
    public void Pass(double seconds)
    {
        sincePicture += seconds;
        sinceWorld += seconds;
        calm = Loop.IsWaiting && !Pointer.IsDown ? calm + seconds : 0;
    }

    public bool IsPictureDue(bool isInBackground)
    {
        double pause =
            isInBackground ? BackgroundSeconds
            : IsResting ? InterfaceSeconds
            : 0;
        if (sincePicture < pause)
            return false;
        sincePicture = 0;
        return true;
    }

    /// <summary>Otherwise the world may stay as it was drawn last.</summary>
    public bool IsWorldDue()
    {
        double work = processorSeconds();
        bool isDue =
            !IsResting
            || sinceWorld > LongestWorldSeconds
            || work - workBefore < sinceWorld * MostWork;
        if (isDue)
            (sinceWorld, workBefore) = (0, work);
        return isDue;
    }
}

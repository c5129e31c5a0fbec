namespace Ashbrand.Engine;

/// <summary>
/// A play with fixed times. It finds its actors by name when it starts, because they are often built
/// and renamed only seconds before: below its own entity, else anywhere. The calls of its motion are
/// its signals; jumps in time raise none.
/// </summary>
public sealed class Cutscene : Component
{
    public Motion? Motion;
    public float Speed = 1;
    public Listeners Finished = new();

    Channel?[] actors = [];
    double time;
    double told = -1;
    double since;

    /// <summary>Writing jumps there; `Evaluate` shows it.</summary>
    public float Time
    {
        get => (float)time;
        set
        {
            time = Math.Clamp(value, 0, Length);
            told = time > 0 ? time : -1;
        }
    }

    public float Length => Motion?.Length ?? 0;
    public bool IsPlaying { get; private set; }

    /// <summary>Goes on after a pause, and begins anew after the end.</summary>
    public void Play()
    {
        if (IsPlaying)
            return;
        if (time >= Length)
            Time = 0;
        FindActors(isExpected: true);
        IsPlaying = true;
        since = Clock.ExactNow;
    }

    public void Pause() => IsPlaying = false;

    /// <summary>Back to the beginning; what is seen stays until the next `Evaluate`.</summary>
    public void Stop()
    {
        IsPlaying = false;
        Time = 0;
    }

    /// <summary>Shows the present moment at once, also while hidden.</summary>
    public void Evaluate()
    {
        if (!IsPlaying)
            FindActors(isExpected: false);
        Show();
    }

    protected internal override void OnSwitchedOn() => Motions.Cutscenes.Add(this);

    protected internal override void OnSwitchedOff() => Motions.Cutscenes.Remove(this);

    void FindActors(bool isExpected)
    {
        if (Motion == null)
            return;
        actors = new Channel?[Motion.Tracks.Count];
        for (int i = 0; i < actors.Length; i++)
        {
            var track = Motion.Tracks[i];
            actors[i] =
                track.Find(Entity)
                ?? (Scenes.Named(track.Name) is { } far ? track.FindAt(far) : null);
            if (actors[i] == null && isExpected)
                Log.Warning($"\"{track.Name}\" is missing when {Entity.Name} starts to play.");
        }
    }

    void Show()
    {
        if (Motion == null)
            return;
        for (int i = 0; i < actors.Length; i++)
            if (actors[i] is { } actor)
                actor.Value = actor.Of(Motion.Tracks[i].At((float)time));
    }

    internal void Run()
    {
        if (!IsPlaying || Motion == null)
            return;
        double from = told;
        // The frame in which it starts shows its beginning.
        double passed = since == Clock.ExactNow ? 0 : Clock.Delta * Speed;
        double to = time + Math.Max(0, passed);
        bool isOver = !Motion.Loops && to >= Length - Clock.Margin;
        if (isOver)
            to = Length;
        time = told = to;
        if (Motion.Loops && Length > 0)
            time = told = to % Length;
        Show();
        IsPlaying = !isOver;
        MotionEvent.Tell(Motion, Entity, from, to);
        if (isOver)
            Finished.Raise();
    }
}

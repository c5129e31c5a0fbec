using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

/// <summary>Seconds that run out, as a number and on a dial.</summary>
public sealed class AlarmDial(float seconds, WorldText? text, Picture? dial, Vector2 fill)
{
    int shownSeconds = -1;
    Tween? running;

    /// <summary>Without any seconds it is over at once.</summary>
    public void Start(Action whenOver)
    {
        if (seconds <= 0)
        {
            Show(0);
            whenOver();
            return;
        }
        running = Tween.Value(seconds, 0, seconds, Show).With(Ease.Linear).WhenDone(whenOver);
    }

    /// <summary>It never gets to its end.</summary>
    public void Stop() => running.Stop();

    void Show(float left)
    {
        int whole = (int)MathF.Ceiling(left);
        if (whole != shownSeconds)
            text?.Text = whole.ToString();
        shownSeconds = whole;
        dial?.Fill = seconds <= 0 ? fill.Y : (float)Mathc.Map(left, seconds, 0, fill.X, fill.Y);
    }
}

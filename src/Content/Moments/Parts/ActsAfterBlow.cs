namespace Ashbrand.Content.Moments;

/// <summary>
/// Goes on by itself a moment after the first blow: a player who runs by seldom has time for more.
/// </summary>
public abstract class ActsAfterBlow(float seconds) : Component
{
    bool isStruck;

    public void Strike()
    {
        if (!isStruck)
            Later(seconds, Act);
        isStruck = true;
    }

    protected abstract void Act();

    /// <summary>Once more, after a pause as long as the first one.</summary>
    protected void ActAgain() => Later(seconds, Act);
}

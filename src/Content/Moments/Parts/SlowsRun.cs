using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Moments;

/// <summary>Holds the run back while the blade works on something, so that there is time for many blows.</summary>
public sealed class SlowsRun : Component
{
    const float Share = .65f;

    /// <summary>Longer than from one stroke to the next one on the same side.</summary>
    const float Seconds = .45f;

    float left;
    InfiniteMainTarget? runner;

    public void Strike()
    {
        runner ??= Singleton.Get<InfiniteMainTarget>();
        left = Seconds;
    }

    protected override void OnFrame()
    {
        if (left <= 0 || runner is not { } run)
            return;
        left -= Clock.Delta;
        // Where the road itself is slow, it is slowed from there.
        run.CurrentBonusSpeed = left > 0 ? -Share * run.CurrentSpeed : 0;
    }

    protected override void OnSwitchedOff() => LetGo();

    /// <summary>At once, without the wait for another blow.</summary>
    public void LetGo()
    {
        if (left > 0)
            runner?.CurrentBonusSpeed = 0;
        left = 0;
    }
}

/*
 * Moves one share between 0 and 1 as a boss battle starts and the boss dies, and hands the scaled
 * shifts to the CutFeel beside it, which adds them to the live shot.
 */
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Run;

/// <summary>Steps back from a boss, until he is seen from his feet to his crown.</summary>
public sealed class BossDistance : Component
{
    const float Seconds = .8f;
    static readonly Vector3 eye = new(0, 1.1f, -5.5f);
    static readonly Vector3 look = new(0, 2.53f, -5.3f);

    readonly BusListener bus = new();
    float share;
    Tween? way;

    protected override void OnCreated()
    {
        bus.Hear<OnBossBattleStartedREvent>(_ => Go(1));
        bus.Hear<OnBossDeathREvent>(_ => Go(0));
    }

    protected override void OnSwitchedOff() => bus.Leave();

    void Go(float goal)
    {
        way.Stop();
        // Starts from the present share, so a boss who dies during the step back sends the view
        // home without a jump.
        way = Tween.Value(share, goal, Seconds, Place).With(Ease.InOutCubic);
    }

    void Place(float newShare)
    {
        share = newShare;
        if (Get<CutFeel>() is { } feel)
            (feel.EyeShift, feel.LookShift) = (eye * share, look * share);
    }
}

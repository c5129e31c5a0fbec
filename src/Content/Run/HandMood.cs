using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Run;

/// <summary>
/// Tells the hand when to strike: while the road moves, and while a boss holds it up. Lets it cheer for a
/// finale.
/// </summary>
public sealed class HandMood : Component
{
    /// <summary>Metres a second; slower counts as standing.</summary>
    const float Standing = .4f;
    const float FadeSeconds = .25f;
    static readonly int running = Animator.Id(HandMotions.Running);
    static readonly int fighting = Animator.Id(HandMotions.Fighting);

    public Animator? Hand;

    readonly BusListener bus = new();
    float lastZ;
    bool isFighting;

    protected override void OnCreated()
    {
        lastZ = Entity.Position.Z;
        bus.Hear<OnHighScoreEndedREvent>(_ => Cheer());
        bus.Hear<OnBossBattleStartedREvent>(_ => isFighting = true);
        bus.Hear<OnBossDeathREvent>(_ => isFighting = false);
    }

    protected override void OnSwitchedOff() => bus.Leave();

    protected override void OnLateFrame()
    {
        float z = Entity.Position.Z;
        bool isRunning = z - lastZ > Standing * Clock.Delta;
        lastZ = z;
        if (Clock.Delta > 0)
        {
            Hand?.Set(running, isRunning ? 1 : 0);
            Hand?.Set(fighting, isFighting ? 1 : 0);
        }
    }

    void Cheer()
    {
        if (Hand is not { } hand)
            return;
        int layer = hand.LayerOf(HandMotions.Cheer);
        Tween.Value(0, 1, FadeSeconds, weight => hand.SetWeight(layer, weight));
    }
}

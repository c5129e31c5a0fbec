using R3;

namespace Ashbrand.Game.Shell;

/// <summary>
/// What somebody hears over the bus. In a field of a component it ends with that; only who wants to stop
/// listening sooner has to `Leave`.
/// </summary>
public sealed class BusListener : IBelonging
{
    readonly List<IDisposable> subscriptions = [];

    public void Hear<T>(Action<T> react)
        where T : ReactiveGameEvent =>
        subscriptions.Add(ReactiveMessageHelper.OnEvent<T>().Subscribe(react));

    /// <summary>So many frames after the message.</summary>
    public void HearLate<T>(int frames, Action<T> react)
        where T : ReactiveGameEvent =>
        subscriptions.Add(ReactiveMessageHelper.OnEvent<T>().AfterFrames(frames).Subscribe(react));

    public void End() => Leave();

    public void Leave()
    {
        foreach (var subscription in subscriptions)
            subscription.Dispose();
        subscriptions.Clear();
    }
}

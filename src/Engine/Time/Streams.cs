using R3;

namespace Ashbrand.Engine;

/// <summary>What streams need of the frame.</summary>
public static class Streams
{
    /// <summary>One subscription whose deliveries wait.</summary>
    interface IReceiver
    {
        void DeliverNext();
        void DropWaiting();
    }

    readonly record struct Delivery(long Frame, IReceiver Receiver);

    static readonly List<Delivery> waiting = [];

    /// <summary>
    /// Delivers after the routines of a frame, so many frames after the publish. The end of a
    /// subscription drops what still waits.
    /// </summary>
    public static Observable<T> AfterFrames<T>(this Observable<T> source, int frames) =>
        new Delayed<T>(source, frames);

    /// <summary>Drops every delivery that still waits.</summary>
    public static void DropWaiting()
    {
        for (int i = 0; i < waiting.Count; i++)
            waiting[i].Receiver?.DropWaiting();
        waiting.Clear();
    }

    internal static void Run()
    {
        int count = waiting.Count;
        if (count == 0)
            return;
        // The list may be emptied meanwhile.
        for (int i = 0; i < count && i < waiting.Count; i++)
        {
            var delivery = waiting[i];
            if (delivery.Frame > Loop.FrameCount)
                continue;
            waiting[i] = default;
            delivery.Receiver?.DeliverNext();
        }
        waiting.RemoveAll(delivery => delivery.Receiver == null);
    }

    /// <summary>A handler that fails is logged and stays subscribed.</summary>
    internal static void LogFailures() =>
        ObservableSystem.RegisterUnhandledExceptionHandler(failure =>
            Log.Error(failure, "Handler of a stream")
        );

    sealed class Delayed<T>(Observable<T> source, int frames) : Observable<T>
    {
        protected override IDisposable SubscribeCore(Observer<T> observer) =>
            source.Subscribe(new Receiver<T>(observer, frames));
    }

    sealed class Receiver<T>(Observer<T> observer, int frames) : Observer<T>, IReceiver
    {
        readonly Queue<T> values = new();
        Result? end;

        // The source may end while deliveries still wait.
        protected override bool AutoDisposeOnCompleted => false;

        protected override void OnNextCore(T value)
        {
            values.Enqueue(value);
            waiting.Add(new Delivery(Loop.FrameCount + frames, this));
        }

        public void DeliverNext()
        {
            if (values.TryDequeue(out var value))
                observer.OnNext(value);
            EndWhenEmpty();
        }

        public void DropWaiting()
        {
            values.Clear();
            EndWhenEmpty();
        }

        protected override void OnErrorResumeCore(Exception failure) =>
            observer.OnErrorResume(failure);

        protected override void OnCompletedCore(Result result)
        {
            end = result;
            EndWhenEmpty();
        }

        void EndWhenEmpty()
        {
            if (end is not { } result || values.Count > 0)
                return;
            end = null;
            observer.OnCompleted(result);
            Dispose();
        }

        protected override void DisposeCore() => values.Clear();
    }

    [OnReset]
    static void Clear() => waiting.Clear();
}

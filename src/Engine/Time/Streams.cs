using R3;

namespace Ashbrand.Engine;

/// What streams need of the frame.
public static class Streams
{
    /// Delivers in the frame phase of routines, so many frames after the publish.
    public static Observable<T> AfterFrames<T>(this Observable<T> source, int frames) =>
        throw new NotImplementedException();

    /// Drops every delivery that still waits.
    public static void DropWaiting() { }
}

using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Tests.Presentation;

/// <summary>What the tests of the presentation share.</summary>
static class Stage
{
    public static void Say<T>(T message)
        where T : ReactiveGameEvent => ReactiveMessageHelper.Publish(message);

    /// <summary>Stands for a manager that the scene has built.</summary>
    public static T Manager<T>(Action<T>? set = null)
        where T : ManagerBase, new()
    {
        var manager = Entity.New(typeof(T).Name).Add<T>(set ?? (_ => { }));
        manager.Construct();
        return manager;
    }

    public static void Touch(float x, float y, bool down = true) =>
        Pointer.Feed(0, new Vector2(x, y), down);
}

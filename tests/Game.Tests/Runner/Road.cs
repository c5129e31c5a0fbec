using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Tests.Runner;

/// <summary>What the tests of the run share.</summary>
static class Road
{
    public static void Say<T>(T message)
        where T : ReactiveGameEvent => ReactiveMessageHelper.Publish(message);

    /// <summary>With records in memory only.</summary>
    public static GameManager AddGame()
    {
        var game = Entity.New("game").Add<GameManager>();
        Singleton.AddEngineObject<GameManager>(game);
        return game;
    }
}

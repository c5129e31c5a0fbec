/*
 * Checks that Looper runs its actions in turn at a fixed interval, by letting each action add a
 * letter to a string.
 */
using Ashbrand.Game.Runner;

namespace Ashbrand.Game.Tests.Runner;

public class LooperTests
{
    [Fact]
    public void GoesRoundAndBeginsAnewWhenAsked()
    {
        Loop.Reset();
        string said = "";
        var looper = Entity
            .New("looper")
            .Add<Looper>(it =>
            {
                it.betweenActionTime = 1;
                foreach (string word in (string[])["a", "b", "c"])
                {
                    var action = new Listeners();
                    action.Wire(() => said += word);
                    it.actionsForLoop.Add(action);
                }
                it.endLoopAction.Wire(() => said += "|");
            });
        looper.StartLoop();
        Play(3.5f);
        // StartLoop first runs the end action, then "a" at once; "b", "c" and "a" again follow
        // after 1, 2 and 3 s.
        Assert.Equal("|abca", said);
        looper.StartLoop();
        Assert.Equal("|abca|a", said);
        looper.EndLoop();
        Play(2);
        Assert.Equal("|abca|a|", said);
    }
}

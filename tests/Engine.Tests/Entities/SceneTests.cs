using static Ashbrand.Engine.Tests.Steps;

namespace Ashbrand.Engine.Tests.Entities;

public class SceneTests
{
    [ComesFirst]
    sealed class Manager : Component
    {
        public Action<string>? Tell;

        protected internal override void OnCreated() => Tell?.Invoke("Z created");

        protected internal override void OnSwitchedOff() => Tell?.Invoke("Z off");

        protected internal override void OnRemoved() => Tell?.Invoke("Z removed");
    }

    [Fact]
    public void TheFirstOneIsCreatedFirstAndSwitchedOffLast()
    {
        Loop.Reset();
        var told = new List<string>();
        Scenes.Register(
            "A",
            () =>
            {
                Probe.Tell("X", told);
                Probe.Tell("Y", told);
                Entity.New("Z").Add<Manager>().Tell = told.Add;
            }
        );
        Scenes.Register("Empty", () => { });

        Scenes.Load("A");
        Assert.Equal("Z created,X created,X on,Y created,Y on", string.Join(',', told));
        told.Clear();
        Scenes.Load("Empty");
        Assert.Equal("Y off,X off,Z off", string.Join(',', told.Take(3)));
        Assert.Equal(["X removed", "Y removed", "Z removed"], told.Skip(3).Order());
    }

    [Fact]
    public void ASceneThatAsksForAnotherNeverHasAFirstFrame()
    {
        Loop.Reset();
        var told = new List<string>();
        Scenes.Register(
            "A",
            () =>
            {
                Probe.Tell("A1", told).Created = () => Scenes.Load("B");
                Probe.Tell("A2", told);
            }
        );
        Scenes.Register("B", () => Probe.Tell("B", told));

        Scenes.Load("A");
        Loop.Frame(Usual);

        Assert.Contains("A2 created", told);
        Assert.DoesNotContain(told, text => text is "A1 first" or "A2 first");
        Assert.Equal(["B created", "B on", "B first"], told.TakeLast(3));
        Assert.Equal("B", Scenes.Active);
    }
}

/*
 * Checks who is told when two sensors touch, and when a tracked list takes in changes. The things
 * stand at the origin and overlap from the start, so a few frames are enough for a contact.
 * Callbacks are kept by the type of the other side, and one detector on the obstacle also serves
 * the runner, who has none.
 */
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Tests.Presentation;

public class DetectionTests
{
    class Thing : Component, IVelmorObject
    {
        public int InstanceID { get; set; }

        /// <summary>
        /// The entity's id serves as the instance id, so each thing has its own.
        /// </summary>
        protected override void OnCreated() => InstanceID = Entity.Id;
    }

    sealed class Obstacle : Thing;

    sealed class Runner : Thing;

    sealed class Money : Thing;

    static T Make<T>()
        where T : Thing, new()
    {
        var entity = Entity.New(typeof(T).Name);
        entity.Add<Collider>(collider => collider.IsSensor = true);
        return entity.Add<T>();
    }

    [Fact]
    public void OneDetectorServesBothSides()
    {
        Loop.Reset();
        var told = new List<string>();
        var obstacle = Make<Obstacle>();
        var detector = obstacle.Entity.Add<Detector>();
        detector.Init(obstacle);
        obstacle.AddTriggerEnter<Runner>(() => told.Add("obstacle meets runner"), detector);
        // A second callback for the same type is not taken, so the first one stays in force.
        obstacle.AddTriggerEnter<Runner>(() => told.Add("never"), detector);
        obstacle.AddTriggerEnter<Money>(() => told.Add("obstacle meets money"), detector);
        var runner = Make<Runner>();
        runner.AddTriggerEnter<Obstacle>(() => told.Add("runner meets obstacle"));
        runner.AddTriggerExit<Obstacle>(() => told.Add("nobody looks for the end"));
        // Known to nobody, because it never registered.
        Make<Money>();
        Frames(2);
        Assert.Equal(["runner meets obstacle", "obstacle meets runner"], told);

        runner.Entity.Position = new Vector3(9, 0, 0);
        Frames(2);
        // What was told at the parting is dropped; only the second meeting counts from here.
        told.Clear();
        runner.RemoveTriggerExit<Obstacle>();
        runner.Entity.Position = Vector3.Zero;
        Frames(2);
        // Removing the exit callback left the runner's enter callback alone. The obstacle's own
        // callback is not told a second time.
        Assert.Equal(["runner meets obstacle"], told);
    }

    [Fact]
    public void AListOfObjectsChangesOnlyWhenItIsAskedFor()
    {
        Loop.Reset();
        var first = Make<Money>();
        VelmorObjectHelper.AddObj(first);
        using var list = new VelmorObjectListTracker<Money>();
        var second = Make<Money>();
        VelmorObjectHelper.AddObj(second);
        // The removal happens while the list is being walked. It only waits in line, so the loop
        // is not disturbed and PureCurrentList still shows the first one afterwards. CurrentList
        // is what takes the waiting changes in.
        foreach (var money in list.PureCurrentList)
            VelmorObjectHelper.RemoveObj(money);
        Assert.Equal([first], list.PureCurrentList);
        Assert.Equal([second], list.CurrentList);

        // Gone and back again: once.
        VelmorObjectHelper.RemoveObj(second);
        VelmorObjectHelper.AddObj(second);
        Assert.Equal([second], list.CurrentList);
    }
}

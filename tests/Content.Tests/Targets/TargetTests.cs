/*
 * Takes targets from the catalog through their whole life: standing, hit, cut and cleared away. A
 * second test measures what waiting targets allocate per frame, and a third compares the data
 * written into level text with known numbers. All of them reset the loop and register the content
 * first, so nothing carries over from the test before.
 */
using Ashbrand.Content.Targets;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Tests.Targets;

public class TargetTests
{
    /// <summary>
    /// The boss is added by his path, so he has to fall apart like the listed kinds.
    /// </summary>
    public static TheoryData<string> Paths =>
        [.. TargetKinds.All.Select(kind => kind.Path), "Targets/boss"];

    /// <summary>Hit, cut, lying on the road and gone: every kind gets through all of it.</summary>
    [Theory]
    [MemberData(nameof(Paths))]
    public void FallsApartAndLeavesNothing(string path)
    {
        Loop.Reset();
        GameContent.Register();
        var target = Catalog.Load<Entity>(path)!.Copy().Get<SliceTargetDefault>()!;
        Play(.1f);
        var parts = target.fakeSwingTargetsList;
        Assert.True(parts.Count >= 2);
        // The first part is the upper one, and until the kill no part is drawn.
        Assert.True(parts[0].Entity.Position.Y >= parts[1].Entity.Position.Y);
        Assert.DoesNotContain(parts, part => part.skinnedRenderer!.On);

        // Does by hand what a blow does, so no sword or player is needed.
        target.CurrentHealth /= 2;
        target.onSwordHitEvent.Raise();
        Play(.2f);
        target.Kill();
        Play(.3f);
        Assert.False(target.IsAlive());
        // After the kill the parts are drawn and their bodies let go, so they can fall.
        Assert.All(parts, part => Assert.True(part.skinnedRenderer!.On && !part.rb!.Held));
        // Within .3 seconds no part may be flung 9 or more from the middle of them all.
        var middle =
            parts.Aggregate(Vector3.Zero, (sum, part) => sum + part.Entity.Position) / parts.Count;
        Assert.All(parts, part => Assert.True(Vector3.Distance(part.Entity.Position, middle) < 9));
        Play(6);
        Assert.DoesNotContain(parts, part => part.IsAlive());
        Assert.False(target.meshRoot.IsAlive());
    }

    /// <summary>Lids clap, flames burn, and nothing is left for the collector.</summary>
    [Fact]
    public void WaitingOnTheRoadLeavesNoGarbage()
    {
        Loop.Reset();
        GameContent.Register();
        // Who isn't there is looked for in every frame.
        Entity.New("player").Add<Player>(it => it.On = false);
        foreach (var kind in TargetKinds.All)
            Catalog.Load<Entity>(kind.Path)!.Copy(null, Vector3.UnitZ * 3 * kind.Path.Length);
        // Three seconds to settle, so what is allocated once at the start isn't measured.
        Play(3);
        long garbage = Garbage.Of(() =>
        {
            for (int i = 0; i < 60; i++)
                Loop.Frame(FrameSeconds);
        });
        Assert.Equal(0, garbage);
    }

    /// <summary>What the level text writes down is what the table says.</summary>
    [Fact]
    public void StandsInTheLevelTextAsInTheTable()
    {
        Loop.Reset();
        GameContent.Register();
        Entity Load(string name) => Catalog.Load<Entity>($"Targets/{name}")!;
        var post = SectorObjectData.SpawnDataOf(Load("post"));
        Assert.Equal((240, 41, 5), (post.Health, post.Strength, post.Reward));
        // The upper bounds are 6 times the health and strength, and 111 times the reward of 5.
        Assert.Equal((1440, 246, 555), (post.MaxHealthValue, post.MaxStrValue, post.MaxMoneyValue));
        Assert.True(Load("post").Get<SliceTargetBase>()!.isSolid);
        Assert.True(SectorObjectData.SpawnDataOf(Load("gold jar")).CanAddMoney);
    }
}

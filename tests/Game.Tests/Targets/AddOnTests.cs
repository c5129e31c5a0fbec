/*
 * Checks the parts that hang below a slice target and react to its hits: falling pieces, changing
 * shapes, an alarm, linked material setters and hidden items. Tests with a target start with a new
 * Orchard, grow the target and attach the add-on through Below. HitDownTo then plays the sword's
 * hit, and the test looks at what the add-on did.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;
using static Ashbrand.Game.Tests.Targets.Orchard;

namespace Ashbrand.Game.Tests.Targets;

public class AddOnTests
{
    /// <summary>
    /// The add-on becomes a child of the target, which is how it is placed in a real target and how
    /// it can find it.
    /// </summary>
    static T Below<T>(SliceTargetDefault target, Action<T> set)
        where T : Component, new() => Entity.New("add-on", target.Entity).Add(set);

    /// <summary>
    /// The pieces are held, so they stay in place until the add-on lets them go.
    /// </summary>
    static List<Body> Pieces(int count) =>
        [
            .. Enumerable
                .Range(0, count)
                .Select(_ => Entity.New("piece").Add<Body>(it => it.Held = true)),
        ];

    /// <summary>
    /// Health is set before the event, because the listeners read it to see how far the target has
    /// come down. No damage is worked out here, so the numbers are exactly those of the test.
    /// </summary>
    static void HitDownTo(SliceTargetDefault target, float health)
    {
        target.CurrentHealth = health;
        target.onSwordHitEvent.Raise();
    }

    [Fact]
    public void PiecesComeOffInStepWithTheHealth()
    {
        _ = new Orchard();
        var pains = Hear<BossTakeDamage>();
        DemolishRoot root = null!;
        var target = Grow(it => it.health = 100);
        root = Below<DemolishRoot>(
            target,
            it => (it.demolishParts, it.percentHit, it.manuelHit) = (Pieces(4), true, true)
        );
        // At 85 of 100 one of the four pieces is gone, and at 30 all are. The boss shows pain at
        // the first hit, and the second adds no further message.
        HitDownTo(target, 85);
        Assert.Equal((3, 1), (root.demolishParts.Count, pains.Count));
        HitDownTo(target, 30);
        Assert.Equal((0, 1), (root.demolishParts.Count, pains.Count));
    }

    [Theory]
    [InlineData(1, 0, 2)]
    [InlineData(2, 3, 2)]
    public void PiecesComeOffByCount(int perHit, int spared, int left)
    {
        // In the first row each of the two hits takes one piece, so 4 become 2.
        _ = new Orchard();
        var target = Grow();
        var root = Below<DemolishRoot>(
            target,
            it =>
                (it.demolishParts, it.partCountPerHit, it.ignoreHitCount) = (
                    Pieces(4),
                    perHit,
                    spared
                )
        );
        HitDownTo(target, 15);
        HitDownTo(target, 10);
        Assert.Equal(left, root.demolishParts.Count);
    }

    /// <summary>Three steps: one for each third of the health. Without health all of them are due.</summary>
    [Theory]
    [InlineData(30, 21, 0)]
    [InlineData(30, 20, 1)]
    [InlineData(30, 0, 3)]
    [InlineData(0, 0, 3)]
    public void ShapesChangeStepByStep(float health, float left, int steps)
    {
        _ = new Orchard();
        var target = Grow(it => it.health = health);
        // One object belongs to each step, so the number shown is the number of steps taken. With
        // 30 health a step is due for each 10 lost: 21 left is not enough, 20 is.
        var shown = Enumerable.Range(0, 3).Select(_ => Entity.New("shown")).ToList();
        Below<SliceTargetBlendedSkinnedSetter>(
            target,
            it =>
                it.blendShapeActionList = [
                    .. shown.Select(one => new BlendShapeAction { activateObjectList = [one] }),
                ]
        );
        HitDownTo(target, left);
        Assert.Equal(steps, shown.Count(one => one.Shown));
    }

    [Theory]
    [InlineData(3, 190)]
    [InlineData(0, 1)]
    public void TheAlarmRingsOnce(float seconds, int frames)
    {
        _ = new Orchard();
        int rings = 0;
        var target = Grow();
        var text = Entity.New("seconds").Add<WorldText>();
        Below<SliceTargetAlarm>(
            target,
            it =>
            {
                it.alarmDuration = seconds;
                it.fillText = text;
                it.onTimerFinishedEvent.Add(() => rings++);
            }
        );
        // The second hit comes while the alarm runs and the third after it has rung; neither may
        // start it again. The frames must outlast the duration, and an alarm of 0 seconds has to
        // ring within one frame.
        HitDownTo(target, 10);
        HitDownTo(target, 5);
        Play(frames * FrameSeconds);
        HitDownTo(target, 4);
        Play(frames * FrameSeconds);
        Assert.Equal((1, "0"), (rings, text.Text));
    }

    [Fact]
    public void MaterialsPassFromSetterToSetterEvenInARing()
    {
        Loop.Reset();
        List<Material> colours = [new(), new()];
        List<Material> others = [new(), new()];
        var renderers = Enumerable
            .Range(0, 2)
            .Select(_ => Entity.New("part").Add<Renderer>(it => it.Shared = [new(), new()]))
            .ToList();
        // The setters are all built before they are linked, since each needs the other in its
        // list.
        var setters = renderers
            .Select(renderer =>
                Entity
                    .New("setter")
                    .Add<RigidMaterialSetter>(it =>
                        (
                            it.rendererList,
                            it.targetMaterialList,
                            it.manuelUpdate,
                            it.enableConnectedSetter
                        ) = ([renderer], colours, true, true)
                    )
            )
            .ToList();
        (setters[1].useSwapMaterials, setters[1].swapMaterialList) = (true, others);
        setters[0].connectedMaterialSetterList = [setters[1]];
        setters[1].connectedMaterialSetterList = [setters[0]];
        // The first setter passes the material on, and the second puts the one with the same index
        // from its own list, others[1]. The links form a ring, so passing on must stop at a setter
        // already reached, or the call would not return.
        setters[0].SetSpecificMaterial(colours[1]);
        Assert.Equal([colours[1], others[1]], renderers.Select(it => it.Shared[1]));
    }

    [Fact]
    public void HiddenItemsJumpOutOnce()
    {
        _ = new Orchard();
        Catalog.Template("Item", () => Put("item"));
        // The items are hung below the level and not below the target, so the test looks for them
        // there.
        Entity.New("level").Add<Level>();
        var target = Grow();
        var point = Below<SliceTargetInsideItemPoint>(
            target,
            it =>
            {
                it.duration = .5f;
                it.point = Entity.New("landing", target.Entity);
                it.container = target.Entity.Add<SliceTargetInsideItemPointContainer>(container =>
                {
                    container.shotCount = 3;
                    container.throwOffset = new Vector3(0, 0, 2);
                    container.blueprint = Catalog.Load<Entity>("Item");
                });
            }
        );
        // The second call must not throw another three items.
        point.Play();
        point.Play();
        Play(1);
        var items = Singleton.Get<Level>()!.Entity.Children;
        // Each item lands one throwOffset further than the last: 2, 4 and 6 along Z. One second of
        // play outlasts the flight of .5, after which the colliders must be on.
        Assert.Equal([2f, 4f, 6f], items.Select(item => MathF.Round(item.Position.Z, 3)));
        Assert.All(items, item => Assert.True(item.Get<Collider>()!.On));
        Assert.True(items[0].Position.X * items[1].Position.X < 2);
    }
}

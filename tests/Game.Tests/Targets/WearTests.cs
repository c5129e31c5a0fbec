/*
 * Tests add-ons that react to a target's hits, health or death with splashes, leaks, blend shapes,
 * hiding, scaling, flames and reparenting, and a gate that changes the player's swing. On hangs an
 * add-on on a child of the target, and Hit then sets the health and raises the hit event without
 * any blade. Grow gives health 20, the base of all the shares below. Each test makes an Orchard
 * first, and those with effects that take time call Play before they check.
 */
using Ashbrand.Game.Runner;
using Ashbrand.Game.Targets;
using static Ashbrand.Game.Tests.Targets.Orchard;

namespace Ashbrand.Game.Tests.Targets;

/// <summary>Add-ons that show what happens to a target.</summary>
public class WearTests
{
    static T On<T>(SliceTargetDefault target, Action<T> set)
        where T : Component, new() => Entity.New("add-on", target.Entity).Add(set);

    /// <summary>
    /// The health is set before the event, because the add-ons read it when they hear of the hit.
    /// With an unchanged health it still counts as a hit.
    /// </summary>
    static void Hit(SliceTargetDefault target, float health)
    {
        target.CurrentHealth = health;
        target.onSwordHitEvent.Raise();
    }

    /// <summary>
    /// Nothing plays by itself, so an effect that plays was started by the add-on under test.
    /// </summary>
    static List<Particles> Effects(int count) =>
        [
            .. Enumerable
                .Range(0, count)
                .Select(_ => Entity.New("effect").Add<Particles>(it => it.PlaysAtStart = false)),
        ];

    /// <summary>
    /// Without the first hit, multiples of the count splash; with it, the count starts at hit 1, so
    /// 3 gives 1, 4 and 7.
    /// </summary>
    [Theory]
    [InlineData(3, false, "3,6,9")]
    [InlineData(3, true, "1,4,7")]
    [InlineData(1, false, "1,2,3,4,5,6,7,8,9")]
    public void SplashesComeWithEveryFewHits(int each, bool withFirst, string expected)
    {
        _ = new Orchard();
        var target = Grow();
        var splash = Effects(1);
        On<SliceTargetParticleModule>(
            target,
            it =>
            {
                (it.particleList, it.playOnEveryHit) = (splash, true);
                (it.spawnPerHitCount, it.spawnOnFirstHit) = (each, withFirst);
            }
        );
        var played = new List<int>();
        for (int hit = 1; hit <= 9; hit++)
        {
            Hit(target, 20);
            if (splash[0].IsPlaying)
                played.Add(hit);
            // Stopped after every hit, or one splash would be counted again for the hits that
            // follow.
            splash[0].Stop();
        }
        Assert.Equal(expected, string.Join(',', played));
    }

    [Fact]
    public void SplashesTakeTheColourOfWhatIsCutAndWeakenWithIt()
    {
        _ = new Orchard();
        var target = Grow();
        // Two materials, so that copyIndex 1 has to pick the second, which has the colour.
        var skin = Entity
            .New("skin")
            .Add<Renderer>(it =>
                it.Shared = [new(), new Material { Colour = new Colour(1, .5f, 0) }]
            );
        var splash = Effects(1);
        // Only the transparency of .7 must survive; red, green and blue come from the material.
        splash[0].StartColour = Colour.White.Fade(.7f);
        On<SliceTargetParticleModule>(
            target,
            it =>
            {
                (it.particleList, it.colorCopyRenderer, it.copyIndex) = (splash, skin, 1);
                (it.adjustSpeed, it.maxBlend) = (true, 2);
            }
        );
        Play(.5f);
        Assert.Equal(new Colour(1, .5f, 0, .7f), splash[0].StartColour);
        // A quarter of the health times a maxBlend of 2 gives a speed of .5.
        Hit(target, 5);
        Assert.Equal(.5f, splash[0].SpeedShare);
    }

    /// <summary>Four leaks: one for each quarter of the health.</summary>
    [Fact]
    public void LeaksOpenOneByOne()
    {
        _ = new Orchard();
        var target = Grow();
        var leaks = Effects(4);
        On<SliceTargetPlayBlendedParticle>(target, it => it.particleList = leaks);
        // 12 of 20 are lost, which is 2.4 quarters, so two leaks are open.
        Hit(target, 8);
        Assert.Equal([true, true, false, false], leaks.Select(it => it.IsPlaying));
        // Stopped by hand to show that a leak starts once: the last hit opens the other two but
        // doesn't restart this one.
        leaks[0].Stop();
        Hit(target, 0);
        Assert.Equal([false, true, true, true], leaks.Select(it => it.IsPlaying));
    }

    /// <summary>
    /// The weight is the share of health within the two limits, in percent: 15 of 20 is .75,
    /// halfway from .5 to 1, so 50. Reversed, a quarter gives 75. Limits that coincide give 0.
    /// </summary>
    [Theory]
    [InlineData(20, false, 0, 1, 100)]
    [InlineData(5, false, 0, 1, 25)]
    [InlineData(5, true, 0, 1, 75)]
    [InlineData(15, false, .5f, 1, 50)]
    [InlineData(15, false, 1, 1, 0)]
    public void ABlendShapeFollowsTheHealth(
        float health,
        bool isReversed,
        float from,
        float to,
        float weight
    )
    {
        _ = new Orchard();
        var target = Grow();
        // The mesh needs no geometry, only a blend shape whose weight can be read.
        var level = new MeshLevel(new MeshData([], [], default, default), 0);
        var skin = Entity
            .New("skin")
            .Add<Renderer>(it =>
                it.Mesh = new Mesh("skin", level) { BlendShapes = [new BlendShape("worn", [])] }
            );
        On<SliceTargetSkinnedFiller>(
            target,
            it =>
            {
                (it.skinnedMeshRenderers, it.reverseFill, it.smooth) = ([skin], isReversed, true);
                (it.healthPercentMin, it.healthPercentMax) = (from, to);
            }
        );
        Hit(target, health);
        // With smooth on, the weight moves towards its goal over time, so it is read after it has
        // settled.
        Play(2);
        Assert.Equal(weight, skin.GetWeight(0), .1f);
    }

    [Fact]
    public void WhatLiesBesideTheRoadIsHiddenForGood()
    {
        _ = new Orchard();
        var target = Grow();
        // Only the middle one lies on the road; 2.5 metres to either side is too far.
        var puddles = new[] { -2.5f, 0, 2.5f }
            .Select(x =>
            {
                var puddle = Entity.New("puddle");
                puddle.SetX(x);
                return puddle;
            })
            .ToList();
        On<SliceTargetRoadBoundChecker>(target, it => it.targetList = puddles);
        Hit(target, 10);
        // Back on the road before the second hit, yet it stays hidden: the check never shows a
        // thing again.
        puddles[0].SetX(0);
        Hit(target, 5);
        Assert.Equal([false, true, false], puddles.Select(it => it.Shown));
    }

    /// <summary>
    /// Left to itself it grows with the first hit; set by hand it ignores hits and waits for
    /// StartScale.
    /// </summary>
    [Theory]
    [InlineData(false, 3)]
    [InlineData(true, 1)]
    public void ItGrowsOnceWithTheFirstHit(bool byHand, float size)
    {
        _ = new Orchard();
        var target = Grow();
        var thing = Entity.New("thing");
        var scaler = On<SliceTargetAutoScaler>(
            target,
            it =>
            {
                (it.targetTransform, it.targetScale, it.duration) = (thing, new Vector3(3), .1f);
                it.startOnHit = it.startOnDeath = true;
                it.manuelSet = byHand;
            }
        );
        Hit(target, 10);
        Play(.2f);
        Assert.Equal(size, thing.LocalScale.X, .001f);
        // Set back to 1 so that a second growth would be seen. In the first case neither the next
        // hit nor StartScale may cause one, as it has already grown.
        thing.LocalScale = Vector3.One;
        Hit(target, 5);
        scaler.StartScale();
        Play(.2f);
        Assert.Equal(byHand ? 3 : 1, thing.LocalScale.X, .001f);
    }

    [Fact]
    public void AFlameBurnsWhileItsPieceStands()
    {
        _ = new Orchard();
        var target = Grow();
        var piece = Entity.New("piece", target.Entity);
        var flame = Entity.New("flame", piece);
        piece.Add<SliceTargetTrailChecker>(it => (it.target, it.startOnHit) = (flame, true));
        Hit(target, 10);
        // Tipped over by 90 degrees, the piece keeps its flame for about a second: it still burns
        // after .9 and is out after 1.1.
        piece.LocalAngles = new Vector3(0, 0, 90);
        Play(.9f);
        Assert.True(flame.Shown);
        Play(.2f);
        Assert.False(flame.Shown);
        // A lean of 25 degrees counts as standing, and the flame comes back.
        piece.LocalAngles = new Vector3(0, 0, 25);
        Play(1);
        Assert.True(flame.Shown);
    }

    [Fact]
    public void WhatIsTakenOutOfATargetOutlivesIt()
    {
        _ = new Orchard();
        var road = Entity.New("road");
        var target = Grow();
        // The target needs a parent of its own here, since that is where the puddle goes when the
        // target dies.
        target.Entity.SetParent(road);
        var puddle = Entity.New("puddle", target.Entity);
        target.Entity.Add<UnparentTrigger>(it => it.targetTransform = puddle);
        target.Kill();
        Play(.1f);
        Assert.Equal((false, road), (target.IsAlive(), puddle.Parent));
    }

    [Fact]
    public void AStanceGateChangesTheSwingOfThePlayerAlone()
    {
        var orchard = new Orchard();
        var hand = orchard.Player.playerHand = Entity.New("hand").Add<PlayerHand>();
        var gate = Put("gate").Add<StanceChanger>(it => it.targetSwingType = SwingTypes.Boomerang);
        // Something that merely carries the player's flag leaves both the gate and the swing as
        // they were.
        Touch(gate, it => it.isPlayer = true);
        Assert.Equal((true, SwingTypes.Default), (gate.IsAlive(), hand.CurrentSwingType));
        // The player gets a collider only now, so that the first check can't be met by his own
        // touch. The gate then acts and is used up.
        orchard.Player.Entity.Add<Collider>();
        Play(2 * FrameSeconds);
        Assert.Equal((false, SwingTypes.Boomerang), (gate.IsAlive(), hand.CurrentSwingType));
    }
}

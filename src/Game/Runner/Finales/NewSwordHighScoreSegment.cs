/*
 * Takes durability from the player's sword at each sensor contact, but opens the cut just once.
 * Init derives damage and score from the cluster's number, and a contact then runs through
 * OnSwordHit to CutSegment. The tween started there moves the gap and the colour of both halves
 * through SegmentCut, and when it is done the top half is thrown off.
 */
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Runner;

/// <summary>Costs the sword with every touch, also when it is cut already.</summary>
public sealed class NewSwordHighScoreSegment : Component
{
    const int PointsPerCluster = 2;
    const float DamagePerCluster = 5;
    const float CutSeconds = .1f;

    // Set with the cluster.
    public bool canDoDamage;
    public float damageToSword;

    public SfxData? swordHitSfx;

    /// <summary>Their first blend shape opens the cut.</summary>
    public Renderer? bottomRenderer;
    public Renderer? topRenderer;
    public WorldText? segmentScoreTextField;

    Tween? cutting;
    bool isOpened;

    /// <summary>
    /// A cut that is still running must not go on changing the renderers once the segment is off.
    /// </summary>
    protected override void OnSwitchedOff() => cutting.Stop();

    public void Init(int segmentNumber)
    {
        canDoDamage = true;
        // The number passed in is that of the cluster: 4 gives 20 damage a touch and the text 8.
        damageToSword = DamagePerCluster * segmentNumber;
        segmentScoreTextField?.Text = $"{PointsPerCluster * segmentNumber}";
    }

    protected override void OnSensorBegan(in Contact contact)
    {
        // The cannon's bullets cost the sword nothing.
        if (contact.IsCutter(out var cutter) && cutter.isPlayer)
            if (cutter.GetSword() is { } sword && sword.IsAlive())
                OnSwordHit(sword);
    }

    public void OnSwordHit(SwordBase sword)
    {
        swordHitSfx?.PlaySfx();
        if (canDoDamage)
            sword.DecreaseDurability(damageToSword);
        CutSegment();
    }

    public void CutSegment() => EnableBlendValue(CutSeconds);

    public void EnableBlendValue(float delayVal)
    {
        // By now the damage is done; this only keeps a later touch from starting a second tween
        // and giving the top half a second body.
        if (isOpened)
            return;
        isOpened = true;
        cutting = Tween
            .Value(
                0,
                1,
                delayVal,
                share =>
                {
                    SetBlendValue(share);
                    SetCutEffectValue(SegmentCut.FillerAt(share));
                }
            )
            .With(Ease.Linear)
            .WhenDone(ThrowTopOff);
    }

    void ThrowTopOff()
    {
        if (topRenderer?.Entity is not { } top)
            return;
        top.Add<Collider>();
        SegmentCut.ThrowOff(top.Add<Body>());
    }

    public void SetBlendValue(float val)
    {
        SegmentCut.ShowGap(bottomRenderer, val);
        SegmentCut.ShowGap(topRenderer, val);
    }

    public void SetCutEffectValue(float value)
    {
        SegmentCut.ShowColour(bottomRenderer, value);
        SegmentCut.ShowColour(topRenderer, value);
    }
}

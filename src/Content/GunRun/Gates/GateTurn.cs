/*
 * Once the door's sign turns positive, narrows the gate at once and lets it spring back to full
 * width, with a sound, stars and a ring.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Targets.Cuts;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>The moment in which bullets turn a red gate: it swings about to its blue side.</summary>
public sealed class GateTurn : Component
{
    const float Seconds = .45f;
    const float Narrow = .05f;

    public UpgradeDoorNew? Door;
    public SfxData? Sound;

    /// <summary>
    /// Door has to be set before this runs, or the turn is never heard.
    /// </summary>
    protected override void OnCreated() => Door?.signChanged.Add(Turn);

    void Turn(bool isPositive)
    {
        if (!isPositive)
            return;
        if (Door?.doorRoot is { } door)
        {
            // The width jumps to a twentieth and grows from there, so the gate seems to be seen
            // edge-on for a moment.
            door.LocalScale = new Vector3(Narrow, 1, 1);
            Tween.ScaleX(door, 1, Seconds).With(Ease.OutBack);
        }
        Sound?.PlaySfx();
        var centre = Entity.PointOutside(UpgradeGate.PaneMiddle);
        var stage = CutStage.Here;
        stage.Play(Spray.Stars, centre, Vector3.UnitY, 1.3f);
        stage.Play(Spray.Ring, centre, Vector3.UnitY, 1.8f);
    }
}

/*
 * Keeps the look of an upgrade gate in step with its door by listening to the door's events. A
 * change of sign passes through Dress, which sets posts, colours and the sound of entering. A
 * raised level starts a short swelling that OnFrame plays out before it switches the component off
 * again. Driving through sets off a burst, while entering the connected door flattens and hides
 * this one.
 */
using Ashbrand.Content.Targets.Cuts;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>The colours of a gate by its sign, its beat under bullets, and its end.</summary>
public sealed class GunGateShow : Component
{
    const float Opacity = .75f;
    const float HitSeconds = .1f;
    const float Swollen = .06f;
    const float SecondsToFade = .25f;

    public UpgradeDoorNew? Door;
    public Renderer? Posts;
    public LightPanel? Pane;
    public WorldText? Name;
    public WorldText? Number;

    readonly record struct Look(string Posts, int First, int Second, int Edge, int Rising);

    static readonly Look raising = new("Raising posts", 0x35E0FF, 0x2E6BFF, 0x1B4FD0, 1);
    static readonly Look lowering = new("Lowering posts", 0xFF8A7A, 0xFF2E5E, 0xB01E4E, -1);

    float sinceHit;
    bool isRaising = true;

    protected override void OnCreated()
    {
        if (Door == null)
            return;
        Door.signChanged.Add(Dress);
        Door.levelRaised.Add(Swell);
        Door.OnEnter.Add(Celebrate);
        // The connected door is looked up once, here, so the pair has to be linked before this
        // runs.
        Door.connectedDoor?.OnEnter.Add(Fade);
        // The first look follows the level at the start; 0 counts as raising.
        Dress(Door.startLevel >= 0);
        // No frames are needed until a bullet raises the level; the events still arrive and Swell
        // switches this on.
        On = false;
    }

    void Dress(bool raises)
    {
        isRaising = raises;
        Door?.playerEnterSfx = SfxData.Of(raises ? "Sounds/SFX_GateUp" : "Sounds/SFX_GateDown");
        var look = raises ? raising : lowering;
        Posts?.Mesh = GunRunModels.Of(look.Posts);
        Name?.Edge = Colour.Of(look.Edge);
        Number?.Edge = Colour.Of(look.Edge);
        if (Pane == null)
            return;
        Pane.First = Colour.Of(look.First).Fade(Opacity);
        Pane.Second = Colour.Of(look.Second).Fade(Opacity);
        Pane.Detail = look.Rising;
    }

    void Swell()
    {
        // A hit during the beat starts it over at full size instead of adding to it.
        sinceHit = 0;
        On = true;
    }

    protected override void OnFrame()
    {
        sinceHit += Clock.Delta;
        // Falls from 1 to 0 within HitSeconds. After .05 s it is .5, so the number stands at 1.06
        // and the pane at 1.03. The clamp makes the last frame set both to exactly 1 before the
        // component goes off.
        float strength = Math.Clamp(1 - sinceHit / HitSeconds, 0, 1);
        Number?.Entity.LocalScale = new Vector3(1 + 2 * Swollen * strength);
        Pane?.Entity.LocalScale = new Vector3(1 + Swollen * strength);
        if (strength <= 0)
            On = false;
    }

    /// <summary>The player drives through: the pane bursts into light.</summary>
    void Celebrate()
    {
        var centre = Entity.PointOutside(Models.UpgradeGate.PaneMiddle);
        // Uses the sign the gate has now, so one that was turned by bullets bursts in its new
        // colours.
        var look = isRaising ? raising : lowering;
        List<Colour> colours = [Colour.Of(look.First), Colour.Of(look.Second), Colour.White];
        CutStage.Here.Play(Spray.Stars, centre, Vector3.UnitY, 1.1f, colours);
        CutStage.Here.Play(Spray.Ring, centre, Vector3.UnitY, 1.4f);
    }

    /// <summary>The gate fades when the other one of the pair was taken.</summary>
    void Fade()
    {
        // Stops listening first, so entering the other door again can't start a second fade.
        Door?.connectedDoor?.OnEnter.Remove(Fade);
        if (Door?.doorRoot is { } door)
            Tween
                .ScaleY(door, .02f, SecondsToFade)
                .With(Ease.InQuad)
                .WhenDone(() => door.Shown = false);
    }
}

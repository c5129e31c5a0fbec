/*
 * Watches the lowest ore level in each frame and, when it rises, plays a sound, spreads a fading
 * ring of light from the table and makes the ores hop. Ring and hops share Seconds and Width, so
 * changing either alters both.
 */
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Forge;

/// <summary>When the ores on sale get better, a wave of light runs over the board and lifts every ore.</summary>
public sealed class LevelWave : Component
{
    const float Seconds = .8f;
    const float Width = 9;

    /// <summary>Metres a second at which an ore hops.</summary>
    const float HopSpeed = 2.6f;

    LightPanel ring = null!;
    int known;

    protected override void OnCreated()
    {
        var entity = Entity.New("Wave", Entity);
        entity.LocalPosition = BoardPlan.Table + Vector3.UnitY * .06f;
        entity.Shown = false;
        ring = entity.Add<LightPanel>(it =>
        {
            it.Kind = LightKind.Pool;
            it.Size = new Vector2(Width);
            it.Detail = .8f;
            it.Light = .6f;
        });
    }

    protected override void OnFrame()
    {
        // Without a controller the level counts as 0, and a rise from 0 starts no wave, so the
        // first level found passes quietly.
        int level = Singleton.Get<OreController>()?.GetMinimumOreLevel() ?? 0;
        if (level > known && known > 0)
            Run();
        known = level;
    }

    void Run()
    {
        PlayFx.Play("SFX_GateUp", changePitch: false);
        ring.Entity.Shown = true;
        Tween
            .Value(0, 1, Seconds, Show)
            .With(Ease.OutQuad)
            .WhenDone(() => ring.Entity.Shown = false);
        // The controller is there, since Run is called only after OnFrame read a level above 0
        // from it.
        foreach (var ore in Singleton.Get<OreController>()!.SpawnedOreList)
            Lift(ore);
    }

    void Show(float share)
    {
        ring.Entity.LocalScale = new Vector3(.1f + share);
        ring.First = ring.Rim = Colour.Of(0xFFE27A).Fade(1 - share);
        ring.Second = Colour.Of(0xFF8A2E).Fade((1 - share) * .6f);
    }

    /// <summary>Lets an ore hop when the wave reaches it.</summary>
    static void Lift(OreBase ore)
    {
        float way = Vector3.Distance(ore.Entity.Position, BoardPlan.Table);
        // An ore 4.5 metres from the table hops after 4.5 / 9 * .8 = .4 seconds.
        Tween.Delay(
            way / Width * Seconds,
            () =>
            {
                // Checked when the delay ends, because the ore may have been merged away or picked
                // up meanwhile.
                if (ore.IsAlive() && ore.Rb is { Held: false } body)
                    body.Add(Vector3.UnitY * HopSpeed, Push.Speed);
            }
        );
    }
}

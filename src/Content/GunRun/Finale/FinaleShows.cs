using Ashbrand.Content.Targets.Cuts;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>A column shakes under fire, and bursts into blocks of its own colour.</summary>
public sealed class ColumnShow : Component
{
    const float HitSeconds = .1f;

    public SliceTargetBase? Target;
    public Renderer? Body;
    public WorldText? Number;

    float sinceHit;

    protected override void OnCreated()
    {
        Target?.OnBulletEnter.Add(ShowHit);
        Target?.cut.Add(Burst);
        On = false;
    }

    void ShowHit()
    {
        sinceHit = 0;
        On = true;
    }

    protected override void OnFrame()
    {
        sinceHit += Clock.Delta;
        float strength = Math.Clamp(1 - sinceHit / HitSeconds, 0, 1);
        Body?.Flash = strength * .35f;
        Body?.Entity.LocalScale = new Vector3(1 + .04f * strength, 1 - .06f * strength, 1);
        Number?.Entity.LocalScale = new Vector3(1 + .2f * strength);
        if (strength <= 0)
            On = false;
    }

    void Burst(PlayerManager? player)
    {
        On = false;
        Body?.Entity.Shown = false;
        var colour = Body?.Shared.FirstOrDefault()?.Colour ?? Colour.White;
        var centre = Entity.PointOutside(new Vector3(0, .8f, 0));
        List<Colour> colours = [colour, Mix.Of(colour, Colour.White, .6f)];
        var stage = CutStage.Here;
        stage.Play(Spray.Blocks, centre, Vector3.UnitY, 1, colours);
        stage.Play(Spray.Stars, centre, -Vector3.UnitZ, 1.2f);
        stage.Play(Spray.Ring, centre, Vector3.UnitY, 1.3f);
        stage.Play(Spray.Coins, centre, Vector3.UnitY, 1);
    }
}

/// <summary>Music and confetti for who stands on the podium.</summary>
public sealed class PodiumParty : Component
{
    public List<Particles> Cannons = [];

    float best;

    protected override void OnFirstFrame() => best = Records.Core.HighDistance;

    public void Begin()
    {
        PodiumResult.Show(best);
        PlayFx.PlaySfx("SFX_Podium", HapticPreset.HeavyImpact, changePitch: false);
        foreach (var cannon in Cannons)
            cannon.Play();
    }
}

/// <summary>Says how far the best distance is, and celebrates when it moves.</summary>
public sealed class BestDistanceText : Component
{
    /// <summary>Whoever pushes the sign along must see the next wall.</summary>
    const float Below = -4.6f;
    const float SecondsToCelebrate = .9f;
    const float SecondsToMove = .25f;

    /// <summary>The place behind the wall that held the gun.</summary>
    static readonly Vector3 atEnd = new(0, 2.2f, 4.5f);

    public WorldText? Text;
    public WorldText? Before;
    public Entity? Look;

    float best;
    float start;
    bool isPassed;
    Tween? moving;

    protected override void OnFirstFrame()
    {
        best = Records.Core.HighDistance;
        start = Entity.Position.Z - best;
        Text?.Text = $"BEST {Numbers.Text(best, "0")} m";
    }

    protected override void OnFrame()
    {
        if (isPassed || !IsBetter(Entity.Position.Z - Ahead - start))
            return;
        isPassed = true;
        Text?.Text = "NEW BEST!";
        // In the first run every metre is one.
        Look?.Shown = best > 0;
        if (best <= 0)
            return;
        PlayFx.Confetti(false);
        if (Look is { } look)
            moving = Tween
                .MoveLocalY(look, Below, SecondsToMove)
                .With(Ease.InQuad)
                .After(SecondsToCelebrate);
    }

    /// <summary>Metres that the sign is pushed ahead of the gun.</summary>
    float Ahead => Get<LevelEndHighScore>()?.offset ?? 0;

    /// <summary>By a metre that can be read.</summary>
    bool IsBetter(float metres) => Numbers.Round(metres) > Numbers.Round(best);

    /// <summary>The run is over: the sign stands up behind the distance, a new best with the old one below.</summary>
    public void ShowEnd(float metres)
    {
        if (Look is not { } look)
            return;
        On = false;
        moving.Stop();
        if (IsBetter(metres) && best > 0)
            Before?.Text = $"Before: {Numbers.Text(best, "0")} m";
        Entity.Position = Entity.Position with { Z = start + metres + Ahead };
        // What is shown last is written over the numbers of the walls behind it.
        look.Shown = false;
        look.Shown = true;
        look.LocalPosition = atEnd with { Y = Below };
        Tween.MoveLocalY(look, atEnd.Y, SecondsToMove).With(Ease.OutBack);
    }
}

using Ashbrand.Content.Battle;
using Ashbrand.Game.Battle;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Screens;

/// <summary>The pale bar below that of the health follows a loss a moment later.</summary>
public sealed class FollowsLoss : Component
{
    const float SecondsBeforeFall = .3f;
    const float FallASecond = .7f;

    public Picture? Now;

    float known = 1;
    float wait;

    protected override void OnFrame()
    {
        if (Now == null || Get<Picture>() is not { } before)
            return;
        float fill = Now.Filled;
        if (fill < known)
            wait = SecondsBeforeFall;
        known = fill;
        wait -= Clock.Delta;
        if (wait <= 0 || before.Fill < fill)
            before.Fill = MathF.Max(fill, before.Fill - FallASecond * Clock.Delta);
    }
}

/// <summary>The bar of the breath trembles while there is too little left to slash.</summary>
public sealed class WarnsOfBreath : Component
{
    const float TooLittle = .25f;
    const float Beats = 16;

    public bool IsHeard;

    bool wasShort;

    protected override void OnFrame()
    {
        bool isShort = Get<Picture>() is { Filled: < TooLittle };
        if (isShort && !wasShort && IsHeard)
            PlayFx.Play("SFX_Breathless", false);
        wasShort = isShort;
        float swell = isShort ? .06f * MathF.Sin(Clock.RealNow * Beats) : 0;
        if (Entity.LocalScale.Y != 1 + 2 * swell)
            Entity.LocalScale = new Vector3(1 + swell, 1 + 2 * swell, 1);
    }
}

/// <summary>
/// Says why the sword rests, and when it will strike again: the bar is full as soon as there is breath enough.
/// </summary>
public sealed class CallsToBreathe : Component
{
    const float Dry = .08f;

    public Entity? Call;
    public Picture? Back;

    protected override void OnFrame()
    {
        if (Call == null || Get<Picture>() is not { } breath)
            return;
        Call.Say(breath.Filled < (Call.Shown ? Pants.Enough : Dry));
        Back?.Fill = Math.Clamp(breath.Filled / Pants.Enough, 0, 1);
    }

    /// <summary>With the bars, when somebody has fallen.</summary>
    protected override void OnSwitchedOff() => Call?.Shown = false;
}

/// <summary>Says who has won before anything else opens.</summary>
public sealed class SaysVictory : Component
{
    public Entity? Words;

    protected override void OnFrame() =>
        Words?.Say(Singleton.Get<BattleManager>() is { Player.HasWon: true });
}

static class FightWords
{
    const float PopSeconds = .22f;

    /// <summary>Words that jump out when they are first true.</summary>
    public static void Say(this Entity words, bool isTrue)
    {
        if (isTrue && !words.Shown)
        {
            words.LocalScale = new Vector3(.6f, .6f, 1);
            Tween.Scale(words, 1, PopSeconds).With(Ease.OutBack);
        }
        words.Shown = isTrue;
    }
}

/// <summary>A hand that taps.</summary>
public sealed class Taps : Component
{
    const float Seconds = .5f;
    const float Depth = .14f;

    protected override void OnFrame()
    {
        float share = Clock.RealNow / Seconds % 1;
        float scale = 1 - Depth * MathF.Pow(MathF.Sin(share * MathF.PI), 4);
        Entity.LocalScale = new Vector3(scale, scale, 1);
    }
}

/// <summary>A skill shows how far it is, and then its name; it jumps when it is ready.</summary>
public sealed class ShowsReadiness : Component
{
    public Label? Word;
    public Picture? Filler;

    bool? wasReady;

    protected override void OnFrame()
    {
        bool isReady = Get<Button>() is { Usable: true };
        if (wasReady == isReady)
            return;
        Word?.Entity.Shown = isReady;
        Filler?.Entity.Shown = !isReady;
        if (wasReady != null && isReady)
        {
            Tween.PunchScale(Entity, new Vector3(.22f, .22f, 0), .45f, 4);
            PlayFx.Play("SFX_Snap", false);
        }
        wasReady = isReady;
    }
}

using Ashbrand.Game;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Sounds;

/// <summary>Everything that a scene of the game can be heard with, and its music.</summary>
static class SceneSound
{
    const float MusicVolume = 1.3f;

    public static AudioManager Build(string music)
    {
        var root = Entity.New("Sound");
        var melody = NewSource(root, "Music");
        melody.Clip = Load(music);
        melody.Loops = true;
        melody.Volume = MusicVolume;
        root.Add<BeginsMusic>(begins => begins.Source = melody);
        root.Add<HearsPurchases>();
        root.Add<GameSounds>();
        if (Sound.IsHeard)
            melody.Clip.MakeSoon();
        return root.Add<AudioManager>(audio =>
        {
            audio.sFXClipList = [.. SoundBank.Recipes.Select(recipe => Load(recipe.Name))];
            audio.uiClipList = [.. SoundBank.Buttons.Select(Load)];
            audio.soundTrackClipList = [.. MusicBank.Names.Select(Load)];
            audio.sfxAudioSource = NewSource(root, "Rising effects");
            audio.sfxAudioSourceFixedPitch = NewSource(root, "Effects");
            audio.uiAudioSource = NewSource(root, "Buttons");
            audio.continuousAudioSourceSample = NewSource(root, "Lasting");
            audio.soundTrackAudioSource = melody;
        });
    }

    public static SoundClip Load(string name) => Catalog.Load<SoundClip>($"Sounds/{name}")!;

    static SoundSource NewSource(Entity root, string name) =>
        Entity.New(name, root).Add<SoundSource>();
}

/// <summary>Whatever real money buys, wherever it is offered, and what yesterday's quests still bring.</summary>
public sealed class HearsPurchases : Component
{
    readonly BusListener bus = new();

    protected override void OnCreated()
    {
        bus.Hear<PopupShopProductPurchasedREvent>(_ => PlayFx.Play("SFX_StorePurchase", false));
        bus.Hear<LastDayPaidREvent>(_ => PlayFx.Play("SFX_QuestDone", false));
    }

    protected override void OnSwitchedOff() => bus.Leave();
}

/// <summary>Unless the player has switched it off.</summary>
public sealed class BeginsMusic : Component
{
    public SoundSource? Source;

    protected override void OnFirstFrame()
    {
        if (!Sound.IsHeard)
            return;
        if (Get<AudioManager>() is { DisableMusic: false })
            Source?.Play();
        Run(MakeEffects());
    }

    /// <summary>
    /// What is heard for the first time must not stop the picture, and the first picture must not wait for it.
    /// </summary>
    static IEnumerator<Wait?> MakeEffects()
    {
        yield return null;
        yield return null;
        var clips = SoundBank.Recipes.Select(recipe => SceneSound.Load(recipe.Name)).ToList();
        Background.Run(() => clips.ForEach(clip => _ = clip.Samples));
    }
}

using Ashbrand.Content.Sounds;
using Ashbrand.Game.Presentation;

namespace Ashbrand.Content.Tests.Sounds;

public class SoundBankTests
{
    [Fact]
    public void EveryEffectIsHeardWithoutCracksAndStaysUnderFullScale()
    {
        var clips = SoundBank.Recipes.Select(recipe => SoundBank.Make(recipe)).ToList();

        Assert.Equal(clips.Count, clips.DistinctBy(clip => clip.Name).Count());
        Assert.All(clips, clip => Assert.StartsWith("SFX_", clip.Name));
        Assert.All(clips, clip => Assert.InRange(clip.Samples.Max(MathF.Abs), .05f, .8f));
        Assert.All(clips, clip => Assert.InRange(MathF.Abs(clip.Samples[0]), 0, .001f));
        Assert.All(clips, clip => Assert.InRange(MathF.Abs(clip.Samples[^1]), 0, .001f));
        Assert.All(clips, clip => Assert.DoesNotContain(clip.Samples, float.IsNaN));
    }

    /// <summary>Targets and pickups name sounds by number, up to 46. From 32 on they come in crowds.</summary>
    [Fact]
    public void EveryNumberButTheSilentOnesHasASoundAndCrowdsDontRise()
    {
        Loop.Reset();
        SoundBank.Register();
        SfxTypes[] silent =
        [
            SfxTypes.None,
            SfxTypes.SfxStorePurchase,
            SfxTypes.SfxSelectCostume,
            SfxTypes.SfxClipSample,
            SfxTypes.SfxContinuousClipSample,
            SfxTypes.UIClipSample,
            SfxTypes.StrClipSample,
        ];

        foreach (var number in Enum.GetValues<SfxTypes>().Except(silent))
            Assert.Equal(
                number is >= SfxTypes.SfxWoodCreak and <= SfxTypes.SfxBarrelHit,
                SoundCues.Of(number)!.KeepsPitch
            );
        Assert.All(silent, number => Assert.Null(SoundCues.Of(number)));
        Assert.Equal(HapticPreset.HeavyImpact, SoundCues.Of("SFX_KnightHit").Haptic);
    }

    [Fact]
    public void VariationsKeepTheLengthButNotTheNoise()
    {
        var merge = SoundBank.Recipes.First(recipe => recipe.Name == "SFX_Merge");
        var (first, second) = (SoundBank.Make(merge), SoundBank.Make(merge, 1));

        Assert.Equal(first.Seconds, second.Seconds, .1f);
        Assert.NotEqual(first.Samples, second.Samples);
        Assert.Equal(first.Samples, SoundBank.Make(merge).Samples);
    }

    [Theory]
    [InlineData("MUS_Run", 38.4f)]
    [InlineData("MUS_Forge", 48)]
    [InlineData("MUS_Battle", 48)]
    public void MusicRunsInACircleOfWholeBars(string name, float seconds)
    {
        var clip = MusicBank.Make(name);

        Assert.Equal(2, clip.Channels);
        Assert.Equal(seconds, clip.Seconds, .001f);
        Assert.InRange(clip.Samples.Max(MathF.Abs), .1f, .5f);
        // No step between the last sample and the first.
        Assert.InRange(MathF.Abs(clip.Samples[^2] - clip.Samples[0]), 0, .02f);
    }
}

/*
 * Checks the sounds made by SoundBank and MusicBank as raw samples, and the ways by which the game
 * asks for them. Recipes are made into clips directly, without playing them, and judged by peak,
 * edges, length and likeness between takes. Numbers go through SoundCues, which needs
 * SoundBank.Register first, and names are collected from the literals in the game's built
 * assemblies.
 */
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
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
        // A clip that starts or ends away from zero would jump there and be heard as a click.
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

        // Each number outside the silent list needs a cue, or reading KeepsPitch throws. Those
        // from SfxWoodCreak to SfxBarrelHit must keep their pitch and the others must not, so a
        // number added to the enum is checked at once.
        foreach (var number in Enum.GetValues<SfxTypes>().Except(silent))
            Assert.Equal(
                number is >= SfxTypes.SfxWoodCreak and <= SfxTypes.SfxBarrelHit,
                SoundCues.Of(number)!.KeepsPitch
            );
        Assert.All(silent, number => Assert.Null(SoundCues.Of(number)));
        Assert.Equal(HapticPreset.HeavyImpact, SoundCues.Of("SFX_KnightHit").Haptic);
    }

    /// <summary>A name is said where the sound belongs; a mistyped one would fail only when it is played.</summary>
    [Fact]
    public void EveryNameThatIsSaidAnywhereHasItsSound()
    {
        var known = SoundBank.Recipes.Select(recipe => recipe.Name).Concat(MusicBank.Names);
        // Test assemblies are left out, as names that only tests use prove nothing about the game.
        // The folder prefix is cut off before the comparison with recipe names.
        var said = Directory
            .EnumerateFiles(AppContext.BaseDirectory, "Ashbrand.*.dll")
            .Where(file => !Path.GetFileName(file).Contains("Tests"))
            .SelectMany(TextsIn)
            .Select(text => text.Replace("Sounds/", ""))
            .Where(text =>
                text.StartsWith("SFX_", StringComparison.Ordinal)
                || text.StartsWith("MUS_", StringComparison.Ordinal)
            )
            .Distinct()
            .ToList();

        // Shows that the search finds names at all; with an empty list the next check would pass
        // for nothing.
        Assert.Contains("SFX_Merge", said);
        Assert.Empty(said.Except(known));
    }

    /// <summary>
    /// Walks the heap of user strings, where the literals that code loads are kept, from offset 1
    /// because the entry at 0 is empty. A name put together at run time shows up only as its
    /// pieces. The texts are gathered in a list, so the file is closed before they are used.
    /// </summary>
    static IEnumerable<string> TextsIn(string assembly)
    {
        using var file = new PEReader(File.OpenRead(assembly));
        var data = file.GetMetadataReader();
        var texts = new List<string>();
        for (var at = MetadataTokens.UserStringHandle(1); !at.IsNil; at = data.GetNextHandle(at))
            texts.Add(data.GetUserString(at));
        return texts;
    }

    /// <summary>Played in turn they must not be a machine gun.</summary>
    [Fact]
    public void TakesOfASoundDiffer()
    {
        foreach (var recipe in SoundBank.Recipes.Where(recipe => recipe.Takes > 1))
        {
            var takes = Enumerable
                .Range(0, recipe.Takes)
                .Select(take => SoundBank.Make(recipe, (uint)take).Samples)
                .ToList();
            // Each take is held against the one before and, from the fifth on, against the one
            // four earlier: five takes give 0-1, 1-2, 2-3, 3-4 and 0-4.
            for (int i = 1; i < takes.Count; i++)
            {
                AssertDiffer(i - 1, i);
                // Their colours come again after four.
                if (i >= 4)
                    AssertDiffer(i - 4, i);
            }

            void AssertDiffer(int one, int other)
            {
                float likeness = Likeness(takes[one], takes[other]);
                Assert.True(
                    likeness < .97f,
                    $"{recipe.Name}: take {other + 1} is take {one + 1} again: {likeness}."
                );
            }
        }
    }

    /// <summary>1 for two that are alike but for their loudness.</summary>
    static float Likeness(float[] a, float[] b)
    {
        // Compares over the shorter length. Dividing by the root of both products with themselves
        // cancels loudness: if b is twice a and a·a is s, the result is 2s / √(s · 4s) = 1. Two
        // silent takes give NaN, which is not below .97 and so fails.
        int length = Math.Min(a.Length, b.Length);
        float Product(float[] x, float[] y) => x.Take(length).Zip(y, (p, q) => p * q).Sum();
        return Product(a, b) / MathF.Sqrt(Product(a, a) * Product(b, b));
    }

    [Fact]
    public void VariationsKeepTheLengthButNotTheNoise()
    {
        var merge = SoundBank.Recipes.First(recipe => recipe.Name == "SFX_Merge");
        var (first, second) = (SoundBank.Make(merge), SoundBank.Make(merge, 1));

        Assert.Equal(first.Seconds, second.Seconds, .1f);
        Assert.NotEqual(first.Samples, second.Samples);
        // The same recipe and take must give the same samples each time; only another take changes
        // them.
        Assert.Equal(first.Samples, SoundBank.Make(merge).Samples);
    }

    [Theory]
    [InlineData("MUS_Run", 38.4f)]
    [InlineData("MUS_Forge", 48)]
    [InlineData("MUS_Battle", 48)]
    public void MusicRunsInACircleOfWholeBars(string name, float seconds)
    {
        var clip = MusicBank.Make(name);

        // Samples of the two channels alternate, so the last but one and the first belong to the
        // same channel and can be compared for the step below.
        Assert.Equal(2, clip.Channels);
        Assert.Equal(seconds, clip.Seconds, .001f);
        Assert.InRange(clip.Samples.Max(MathF.Abs), .1f, .5f);
        // No step between the last sample and the first.
        Assert.InRange(MathF.Abs(clip.Samples[^2] - clip.Samples[0]), 0, .02f);
    }
}

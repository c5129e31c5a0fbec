/*
 * Checks that files written by the game come back whole, stay in their folder and are kept aside
 * when broken, and that preferences build on the same rules. Each case works in a temporary folder
 * that Dispose deletes. Most tests set Files.Folder after Loop.Reset, since a reset forgets the
 * folder and what was loaded; a reset followed by the same folder therefore plays the next start
 * of the game. The first test instead kills real processes in the middle of saving.
 */
using System.Diagnostics;

namespace Ashbrand.Engine.Tests.Storage;

public class FilesTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("ashbrand").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void AKilledProcessLeavesTheOldOrTheNewRecord()
    {
        // Each is a process of its own: a developer needn't wait for all of them.
        int most = Environment.GetEnvironmentVariable("CI") == "true" ? 500 : 40;
        const int AtOnce = 8;
        const int LongestLife = 12;
        Loop.Reset();
        var chance = new Random(7);
        // Goes in rounds of eight: 40 kills are 5 rounds, and 500 are rounded up to 63.
        for (int kills = 0; kills < most; kills += AtOnce)
        {
            string[] folders =
            [
                .. Enumerable.Range(0, AtOnce).Select(index => $"{folder}/{index}"),
            ];
            var savers = Array.ConvertAll(folders, Saver.Start);
            int[] saved = Array.ConvertAll(savers, Kill);
            for (int i = 0; i < AtOnce; i++)
            {
                Files.Open(folders[i]);
                var record = Saver.Load()!;
                Assert.True(Saver.IsWhole(record));
                // A save may be done before its number was printed, so the record can be one ahead
                // of the last line read, but never behind it.
                Assert.InRange(record.Number, saved[i], saved[i] + 1);
                Assert.Empty(Log.Errors);
                Loop.Reset();
            }
        }

        // Somewhere in the middle of a save. Answers the last one that was done.
        int Kill(Process saver)
        {
            using (saver)
            {
                // Waits for the first number, so that at least one save is done before the kill.
                string? last = saver.StandardOutput.ReadLine();
                Thread.Sleep(chance.Next(LongestLife));
                saver.Kill();
                // Lines printed before the kill are still in the pipe. Without reading them the
                // last number would be too low.
                while (saver.StandardOutput.ReadLine() is { } next)
                    last = next;
                saver.WaitForExit();
                return int.Parse(last!);
            }
        }
    }

    [Fact]
    public void ATextComesBackAsItWasAndStandsAfterTheMark()
    {
        Loop.Reset();
        Files.Folder = folder;

        Assert.True(Files.Write("/Save.velmor", "schärfer ⚔"));

        Assert.Equal([0xEF, 0xBB, 0xBF], File.ReadAllBytes($"{folder}/Save.velmor")[..3]);
        Assert.Equal("schärfer ⚔", Files.Read("Save.velmor"));
        File.WriteAllText($"{folder}/Plain", "no mark");
        Assert.Equal("no mark", Files.Read("/Plain"));
        Assert.Null(Files.Read("/Missing"));
        Assert.Empty(Log.Errors);
    }

    /// <summary>
    /// The second name climbs one step more than it went down, and the last one names the folder
    /// itself. Each is refused with false or null and an error in the log.
    /// </summary>
    [Theory]
    [InlineData("../Save")]
    [InlineData("/a/../../Save")]
    [InlineData("/")]
    public void NoNameLeadsOutOfTheFolder(string name)
    {
        Loop.Reset();
        Files.Folder = folder;

        Assert.False(Files.Write(name, "text"));
        Assert.Null(Files.Read(name));
        Assert.NotEmpty(Log.Errors);
    }

    [Fact]
    public void WhatCantBeWrittenLeavesTheOldContentAndIsReported()
    {
        Loop.Reset();
        Files.Folder = folder;
        Files.Write("Save", "old");
        // The place of the new content is taken.
        Directory.CreateDirectory($"{folder}/Save.new");

        Assert.False(Files.Write("Save", "new"));

        Assert.Equal("old", Files.Read("Save"));
        Assert.Single(Log.Errors);
    }

    [Fact]
    public void BrokenFilesAreKeptAsideOneByOne()
    {
        Loop.Reset();
        Files.Folder = folder;
        // Neither byte can occur in UTF-8, so Read gives null. Two files at the end show that the
        // second one set aside didn't overwrite the first.
        foreach (byte content in (byte[])[0xFF, 0xFE])
        {
            File.WriteAllBytes($"{folder}/Save", [(byte)'a', content]);
            Assert.Null(Files.Read("Save"));
            Assert.True(Files.SetAside("Save"));
        }

        Assert.False(Files.Exists("Save"));
        Assert.Equal(2, Directory.GetFiles(folder).Length);
    }

    [Fact]
    public void PreferencesAreWrittenWhenTheyChangedAndFoundByTheNextProcess()
    {
        Loop.Reset();
        Files.Folder = folder;
        Preferences.Set("COUNT", 3);
        Preferences.Set("SHARE", .1f);
        Preferences.Set("NAME", "Ash");
        Preferences.Set("GONE", 1);
        Preferences.Delete("GONE");
        Preferences.Flush();
        // The same value again is no change, so the second Flush writes nothing and the count
        // stays at 1.
        Preferences.Set("COUNT", 3);
        Preferences.Flush();
        Assert.Equal(1, Preferences.Writes);

        Loop.Reset();
        // Asked without a folder, this gives the default. That answer must not stick once the
        // folder is set.
        Assert.Equal(5, Preferences.GetInt("COUNT", 5));
        Files.Folder = folder;

        Assert.Equal((3, .1f, "Ash"), Read());
        Assert.False(Preferences.Has("GONE"));
        Preferences.Set("COUNT", 4);
        // No Flush here: quitting has to write the 4 itself.
        Loop.Quit();
        Loop.Reset();
        Files.Folder = folder;
        Assert.Equal(4, Preferences.GetInt("COUNT"));

        static (int, float, string) Read() =>
            (
                Preferences.GetInt("COUNT"),
                Preferences.GetFloat("SHARE"),
                Preferences.GetText("NAME")
            );
    }

    /// <summary>
    /// The last text is valid JSON, but its value is a number and not a text, and that counts as
    /// broken too.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("{\"COUNT\":")]
    [InlineData("{\"COUNT\":3}")]
    public void BrokenPreferencesAreKeptAsideAndNewOnesBegin(string broken)
    {
        Loop.Reset();
        Files.Folder = folder;
        File.WriteAllText($"{folder}/Preferences.json", broken);

        Assert.Equal(7, Preferences.GetInt("COUNT", 7));
        Preferences.Set("COUNT", 4);
        Preferences.Flush();

        Assert.Equal(broken, File.ReadAllText($"{folder}/Preferences.json.broken1"));
        Assert.Contains("4", File.ReadAllText($"{folder}/Preferences.json"));
    }
}

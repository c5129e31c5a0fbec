/*
 * Checks that saved records survive full disks, power cuts, killed games, damaged files and
 * changes by the player. A SaveKeeper writes each step to a journal of two files, Journal.1 and
 * Journal.2, and to plain copies named after the records; when opened, it has to decide which of
 * them holds. The tests spoil one of these places, either through a Disk that misbehaves or
 * directly in the folder, then open it again and compare. Settle has to succeed before a step
 * counts as kept, and a keeper is closed, or Files reset, before the folder is opened anew.
 */
using System.Security.Cryptography;
using System.Text;

namespace Ashbrand.Engine.Tests.Storage;

public sealed class SaveKeeperTests : IDisposable
{
    /// <summary>
    /// A limit for waiting, not a pause: Settle returns as soon as the work is done, so a large
    /// value costs time only in a failing test.
    /// </summary>
    static readonly TimeSpan soon = TimeSpan.FromSeconds(10);
    readonly string folder = Directory.CreateTempSubdirectory("ashbrand").FullName;

    public SaveKeeperTests() => Loop.Reset();

    /// <summary>
    /// The reset comes first, as a test may end with Files still open on the folder that is deleted
    /// next.
    /// </summary>
    public void Dispose()
    {
        Loop.Reset();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>A disk whose calls fail from some moment on, the first of them half way through.</summary>
    sealed class DyingDisk(int callsLeft) : Disk
    {
        int callsLeft = callsLeft;

        /// <summary>
        /// Counts the call and lets it through while some are left. With callsLeft = 1 the first
        /// call passes, the second brings the count to -1, does half its work and throws, and later
        /// ones throw without touching the disk.
        /// </summary>
        void Call(Action half)
        {
            if (callsLeft-- > 0)
                return;
            if (callsLeft == -1)
                half();
            throw new IOException("No space left on device");
        }

        public override void WriteForGood(string path, ReadOnlySpan<byte> content, DateTime time)
        {
            // A span can't be captured by a lambda, so the half is copied first. Here it lands in
            // the file itself, as when writing in place breaks off.
            byte[] part = content[..(content.Length / 2)].ToArray();
            Call(() => File.WriteAllBytes(path, part));
            base.WriteForGood(path, content, time);
        }

        public override void Replace(string path, ReadOnlySpan<byte> content, DateTime time)
        {
            byte[] part = content[..(content.Length / 2)].ToArray();
            // The half goes to the ".new" file and the target stays as it was, as when the disk
            // fails before the new content takes its place.
            Call(() => File.WriteAllBytes(path + ".new", part));
            base.Replace(path, content, time);
        }
    }

    /// <summary>It can't be read the first times.</summary>
    sealed class SleepyDisk(string files, int refusals) : Disk
    {
        int refusals = refusals;

        protected override TimeSpan LongestWait => TimeSpan.FromMilliseconds(200);

        /// <summary>
        /// The names are given as one string, so "Journal.1 Journal.2" covers both. They share one
        /// count of refusals, and reading any other file doesn't use it up.
        /// </summary>
        public override byte[] Read(string path) =>
            files.Contains(Path.GetFileName(path)) && refusals-- > 0
                ? throw new IOException("Input/output error")
                : base.Read(path);
    }

    /// <summary>What isn't kept goes back to what it was when the power is cut.</summary>
    sealed class ForgetfulDisk : Disk
    {
        /// <summary>
        /// Holds what a file was before its first replacement that isn't kept yet. TryAdd leaves
        /// that oldest state in place when the file is replaced again. A file that didn't exist
        /// before isn't noted and so survives the cut.
        /// </summary>
        readonly Dictionary<string, (byte[] Content, DateTime Time)> before = [];

        public override void Replace(string path, ReadOnlySpan<byte> content, DateTime time)
        {
            if (File.Exists(path))
                before.TryAdd(path, (File.ReadAllBytes(path), File.GetLastWriteTimeUtc(path)));
            base.Replace(path, content, time);
        }

        public override void Keep(IReadOnlyList<string> paths)
        {
            // The base goes first: if it throws, the old contents stay noted and a cut still
            // brings them back.
            base.Keep(paths);
            foreach (string path in paths)
                before.Remove(path);
        }

        public void Cut()
        {
            foreach (var (path, old) in before)
                base.Replace(path, old.Content, old.Time);
        }
    }

    [Fact]
    public void APowerCutTakesNothingBack()
    {
        var disk = new ForgetfulDisk();
        var keeper = new SaveKeeper(folder, disk);
        for (int step = 1; step <= 3; step++)
        {
            Save(keeper, step);
            Assert.True(keeper.Settle(soon));
        }
        keeper.Close();
        // Copies that were replaced but not yet kept fall back to an earlier step. The next keeper
        // still has to answer with step 3 for both records.
        disk.Cut();

        var next = new SaveKeeper(folder, new Disk());
        Assert.Equal(("3 ores", "3 coins"), (next.Read("Ores"), next.Read("Money")));
        next.Close();
    }

    /// <summary>
    /// Both records go into one commit, with the same number in each, so a mixture of two steps can
    /// be seen.
    /// </summary>
    static void Save(SaveKeeper keeper, int step)
    {
        keeper.Write("Ores", $"{step} ores");
        keeper.Write("Money", $"{step} coins");
        keeper.Commit();
    }

    /// <summary>Ores and money belong to one step, whatever call of the disk was the last one.</summary>
    [Fact]
    public void ADiskThatFailsAtAnyCallLeavesAWholeStepAndNoneThatWasCalledSafeIsLost()
    {
        // The disk dies after 0 to 15 calls, which moves the failure through the four steps call
        // by call.
        for (int calls = 0; calls < 16; calls++)
        {
            string place = Directory.CreateDirectory($"{folder}/{calls}").FullName;
            var keeper = new SaveKeeper(place, new DyingDisk(calls));
            int safe = 0;
            for (int step = 1; step <= 4; step++)
            {
                Save(keeper, step);
                // On a dead disk this can only run out of time, so the limit is short: 64 waits of
                // .1 seconds are 6.4 at most.
                if (keeper.Settle(TimeSpan.FromMilliseconds(100)))
                    safe = step;
            }
            keeper.Close();

            var next = new SaveKeeper(place, new Disk());
            string? ores = next.Read("Ores");
            next.Close();
            int found = ores == null ? 0 : int.Parse(ores.Split(' ')[0]);
            // A step that was never confirmed may still have reached the disk, so more than safe
            // is fine and less is a loss. With nothing found, the money has to be missing too.
            Assert.InRange(found, safe, 4);
            Assert.Equal(found == 0 ? null : $"{found} coins", next.Read("Money"));
        }
    }

    /// <summary>Or a killed game would pay again what it has counted as paid.</summary>
    [Fact]
    public void PreferencesAreKeptWithTheRecordsOfTheirFrame()
    {
        Files.Open(folder);
        Files.Write("Money", "10 coins");
        Preferences.Set("PAID", 1);
        // Neither Flush nor Commit is called: the end of the frame has to put the record and the
        // preference into one step.
        Loop.Frame(.02f);
        Assert.True(Files.Settle(soon));
        Loop.Reset();

        Files.Open(folder);
        Assert.Equal(("10 coins", 1), (Files.Read("Money"), Preferences.GetInt("PAID")));
    }

    [Fact]
    public void AFullDiskIsToldAndTriedAgainUntilItHasRoom()
    {
        // A folder stands where the files should be.
        Directory.CreateDirectory($"{folder}/Journal.1");
        Directory.CreateDirectory($"{folder}/Journal.2");
        Files.Open(folder);
        Files.Write("/Save", "new");
        Assert.False(Files.Settle(TimeSpan.Zero));
        // The failure is met in the background, so the test has to wait for it to be told.
        // Meanwhile Read answers with the new text although no file has it.
        Assert.True(SpinWait.SpinUntil(() => Files.Trouble != null, soon));
        Assert.Equal("new", Files.Read("Save"));

        Directory.Delete($"{folder}/Journal.1");
        Directory.Delete($"{folder}/Journal.2");

        // Nothing is written again here. Success shows that the keeper tried once more by itself.
        Assert.True(Files.Settle(soon));
        Assert.Null(Files.Trouble);
        Assert.Equal("new", File.ReadAllText($"{folder}/Save"));
    }

    /// <summary>By then it isn't asked any more what it had.</summary>
    [Fact]
    public void AFolderThatIsDeletedInPlayComesBackWithAllOfIt()
    {
        File.WriteAllText($"{folder}/Receipts", "bought");
        Files.Open(folder);
        Assert.Equal("bought", Files.Read("Receipts"));
        Directory.Delete(folder, recursive: true);
        Assert.Equal("bought", Files.Read("Receipts"));

        Files.Write("Save", "1");
        Assert.True(Files.Settle(soon));
        Assert.Equal("1", File.ReadAllText($"{folder}/Save"));
        // Only Save was written since, yet the whole folder is rebuilt from what is held in
        // memory.
        Assert.Equal("bought", File.ReadAllText($"{folder}/Receipts"));
    }

    [Fact]
    public void AFlippedBitIsNoticedAndTheLastGoodStateComesBack()
    {
        Write("12");
        foreach (string file in (string[])["Save", "Journal.1", "Journal.2"])
        {
            string path = $"{folder}/{file}";
            byte[] whole = File.ReadAllBytes(path);
            // Tries about twenty places spread over the file, or each byte of a short one: 200
            // bytes give steps of 10, while 5 bytes give steps of 1.
            for (int at = 0; at < whole.Length; at += Math.Max(1, whole.Length / 20))
            {
                byte[] damaged = [.. whole];
                damaged[at] ^= 1;
                // The disk forgets a bit, not the time of the file.
                var time = File.GetLastWriteTimeUtc(path);
                File.WriteAllBytes(path, damaged);
                File.SetLastWriteTimeUtc(path, time);

                Assert.Equal("12", Reopen());
                // Opening may have repaired or moved the file, so content and time are put back
                // before the next place is tried.
                File.WriteAllBytes(path, whole);
                File.SetLastWriteTimeUtc(path, time);
            }
        }
        Assert.NotEmpty(Directory.GetFiles(folder, "Save.broken*"));
    }

    /// <summary>Files are the player's: he may copy an old folder over this one, or edit a text.</summary>
    [Fact]
    public void WhatSomebodyElseWroteLaterHoldsAsLongAsItCanBeRead()
    {
        Write("""{"COUNT":"3"}""", "Preferences.json");
        File.WriteAllText($"{folder}/Preferences.json", """{"COUNT":"4"}""");
        Files.Open(folder);
        Assert.Equal(4, Preferences.GetInt("COUNT"));

        Loop.Reset();
        File.WriteAllText($"{folder}/Preferences.json", """{"COUNT":""");
        Files.Open(folder);
        // What comes back is the 3 that the game saved itself, not the 4 that somebody wrote into
        // the file in between.
        Assert.Equal(3, Preferences.GetInt("COUNT"));
        Assert.True(File.Exists($"{folder}/Preferences.json.broken1"));
    }

    /// <summary>The file is from before that; the journal alone knows what was saved since.</summary>
    [Fact]
    public void AClockThatIsSetBackBringsNoOldStateBack()
    {
        var disk = new Disk();
        var nextMonth = DateTime.UtcNow.AddMonths(1);
        new Journal(folder, disk).Write(
            new() { ["Ores"] = new SavedText("old", nextMonth) },
            copies: null
        );
        disk.Replace($"{folder}/Ores", "old"u8, nextMonth);
        // It can write the journal, and then no more.
        var killed = new SaveKeeper(folder, new DyingDisk(1));
        killed.Write("Ores", "new");
        Assert.True(killed.Settle(soon));
        killed.Close();

        var next = new SaveKeeper(folder, disk);
        next.Close();
        Assert.Equal("new", next.Read("Ores"));
    }

    /// <summary>
    /// What happens to the file between the last save and the next opening.
    /// </summary>
    public enum Meanwhile
    {
        Nothing,
        CopiedWithNewTimes,
        Edited,
        EditedByAClockBehind,
        PutBackWithItsTime,
        Emptied,
        Zeroed,
        Spoilt,
    }

    /// <summary>
    /// The game saved "old", which somebody copied, and then "new"; on a full disk that reached the journal
    /// alone. Then something happens to the file.
    /// </summary>
    [Theory]
    [InlineData(false, Meanwhile.Nothing, "new")]
    [InlineData(true, Meanwhile.Nothing, "new")]
    [InlineData(true, Meanwhile.CopiedWithNewTimes, "new")]
    [InlineData(true, Meanwhile.Edited, "edited")]
    [InlineData(false, Meanwhile.Edited, "edited")]
    [InlineData(false, Meanwhile.EditedByAClockBehind, "edited")]
    [InlineData(false, Meanwhile.PutBackWithItsTime, "old")]
    [InlineData(false, Meanwhile.Emptied, "new")]
    [InlineData(true, Meanwhile.Zeroed, "new")]
    [InlineData(false, Meanwhile.Spoilt, "new")]
    [InlineData(true, Meanwhile.Spoilt, "new")]
    public void AFileHoldsIfItIsThePlayersOwn(bool isDiskFull, Meanwhile what, string holds)
    {
        string path = $"{folder}/Save";
        SaveOnce("old", new Disk());
        File.Copy(path, $"{folder}/backup");
        var time = File.GetLastWriteTimeUtc(path);
        SaveOnce("new", isDiskFull ? new DyingDisk(1) : new Disk());
        // Makes sure of the starting point: on the full disk "new" is in the journal and the file
        // still has "old".
        Assert.Equal(isDiskFull ? "old" : "new", File.ReadAllText(path));
        switch (what)
        {
            case Meanwhile.CopiedWithNewTimes:
                // The text is one the game saved earlier, so the later time doesn't make it an
                // edit.
                File.SetLastWriteTimeUtc(path, DateTime.UtcNow.AddHours(1));
                break;
            case Meanwhile.Edited:
                File.WriteAllText(path, "edited");
                break;
            case Meanwhile.EditedByAClockBehind:
                File.WriteAllText(path, "edited");
                // An edit counts by its text, even with a time long before the save.
                File.SetLastWriteTimeUtc(path, DateTime.UtcNow.AddYears(-1));
                break;
            case Meanwhile.PutBackWithItsTime:
                File.Copy($"{folder}/backup", path, overwrite: true);
                // The file now looks just as it does on the full disk when nothing happens, yet
                // here "old" has to hold. The difference is that "new" had already reached the
                // file, so somebody must have put "old" back.
                File.SetLastWriteTimeUtc(path, time);
                break;
            case Meanwhile.Emptied:
                File.WriteAllText(path, "");
                break;
            case Meanwhile.Zeroed:
                // Zeros could be decoded as text, but like an empty file they count as damage and
                // not as an edit.
                File.WriteAllBytes(path, new byte[100]);
                break;
            case Meanwhile.Spoilt:
                File.WriteAllBytes(path, [0xFF, 0xFE, 0xFF]);
                break;
        }

        Files.Open(folder);
        Assert.Equal(holds, Files.Read("Save"));
        Assert.True(Files.Settle(soon));
        Assert.Equal(holds, File.ReadAllText(path));
        int spoilt = what == Meanwhile.Spoilt ? 1 : 0;
        // Only bytes that are no text are set aside and reported. The emptied and the zeroed file
        // are simply replaced.
        Assert.Equal(spoilt, Directory.GetFiles(folder, "*.broken*").Length);
        Assert.Equal(spoilt, Log.Errors.Count());
    }

    /// <summary>
    /// Each save has a keeper of its own, closed at the end, so the folder is free for the next
    /// one. No Commit is needed before Settle.
    /// </summary>
    void SaveOnce(string text, Disk disk)
    {
        var keeper = new SaveKeeper(folder, disk);
        keeper.Write("Save", text);
        Assert.True(keeper.Settle(soon));
        keeper.Close();
    }

    [Fact]
    public void AFolderBelongsToOneGameUntilThatEnds()
    {
        var other = Saver.Start(folder);
        // The first line shows that the other process has saved, so it holds the folder by now.
        other.StandardOutput.ReadLine();
        Assert.Null(FolderLock.Take(folder));
        other.Kill();
        // Kill doesn't wait for the end of the process, and until then the folder may still be
        // taken.
        other.WaitForExit();
        using var own = FolderLock.Take(folder);
        Assert.NotNull(own);
    }

    /// <summary>The last one is a folder of an older game, which had no journal.</summary>
    [Theory]
    [InlineData("Journal.1", 1, "12")]
    [InlineData("Journal.1", 9, "12")]
    [InlineData("Journal.2", 9, "12")]
    [InlineData("Journal.1 Journal.2", 9, null)]
    [InlineData("Save", 9, "12")]
    [InlineData("Save", 1, "12", true)]
    [InlineData("Save", 9, null, true)]
    public void WhatCantBeReadNowIsNeitherMissingNorBroken(
        string file,
        int refusals,
        string? found,
        bool isOld = false
    )
    {
        Write("12");
        if (isOld)
            foreach (string journal in Directory.GetFiles(folder, "Journal.*"))
                File.Delete(journal);
        var before = Contents();

        Files.Open(folder, new SleepyDisk(file, refusals));
        Assert.Equal(found, Files.Read("Save"));
        Assert.Equal(found == null, Files.Refusal != null);
        if (found != null)
            return;
        // After a refusal the folder must stay untouched. Nothing is set aside, and Settle
        // succeeds although the new text isn't written, since what can't be read now may still be
        // good.
        Assert.False(Files.SetAside("Save"));
        Files.Write("Save", "1");
        Assert.True(Files.Settle(soon));
        Assert.Equal(before, Contents());
    }

    /// <summary>The game was killed before the last step reached both halves of the journal.</summary>
    [Fact]
    public void NobodyPlaysOnWithLessThanWhatMayComeBack()
    {
        Write("12");
        // The single call puts 13 into one half of the journal, which turns out to be Journal.2.
        SaveOnce("13", new DyingDisk(1));

        // Journal.1 can be read, but going on from it would lose the 13, so opening is refused.
        // The other way round the 13 is there and play goes on.
        Files.Open(folder, new SleepyDisk("Journal.2", 9));
        Assert.NotNull(Files.Refusal);
        Loop.Reset();
        Files.Open(folder, new SleepyDisk("Journal.1", 9));
        Assert.Equal("13", Files.Read("Save"));
    }

    /// <summary>
    /// Keyed by path, so a file that was added, renamed or removed shows as a difference too.
    /// </summary>
    Dictionary<string, string> Contents() =>
        Directory.GetFiles(folder).ToDictionary(path => path, File.ReadAllText);

    /// <summary>
    /// The sums are right: nobody but a strange game or a curious player writes such a thing.
    /// </summary>
    [Theory]
    [InlineData("""{"Number":9223372036854775807,"Texts":{}}""")]
    [InlineData("""{"Number":1e99,"Texts":{}}""")]
    [InlineData("""{"Number":9,"Texts":null}""")]
    [InlineData("""{"Number":9,"Texts":{"Save":null}}""")]
    [InlineData("""{"Number":9,"Texts":{"Save":{"Text":null}}}""")]
    [InlineData("""{"Number":9,"Texts":{"Save":{"Text":"\ud800"}}}""")]
    [InlineData("""{"Number":9,"Texts":{"Save":{"Text":"1","Time":"99999-01-01T00:00:00Z"}}}""")]
    [InlineData("""{"Number":9,"Texts":{"Save":{"Text":"1","More":DEEP}}}""")]
    [InlineData("null")]
    public void AnAbsurdJournalIsABrokenOne(string state)
    {
        // Each half is spoilt in turn while the other still has "12"; after that both are spoilt
        // and only the plain file is left.
        Write("12");
        foreach (string journal in (string[])["Journal.1", "Journal.2"])
        {
            WriteJournal(journal, state);
            Assert.Equal("12", Reopen());
        }

        // Without any the files still have it.
        WriteJournal("Journal.1", state);
        WriteJournal("Journal.2", state);
        Assert.Equal("12", Reopen());
        Assert.Empty(Directory.GetFiles(folder, "*.broken*"));
    }

    /// <summary>
    /// A journal is the SHA-256 sum of the state in hexadecimal digits, followed by the state. DEEP
    /// is replaced before the sum is taken, so the sum fits the 2000 nested arrays and the state
    /// itself has to be found wrong.
    /// </summary>
    void WriteJournal(string name, string state)
    {
        const int Depth = 2000;
        state = state.Replace("DEEP", new string('[', Depth) + new string(']', Depth));
        string sum = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(state)));
        File.WriteAllText($"{folder}/{name}", sum + state);
    }

    /// <summary>Each save has a later time than the one before, and after this one there are none.</summary>
    [Fact]
    public void TheLastMomentOfTheCalendarEndsNothing()
    {
        WriteJournal(
            "Journal.1",
            """{"Number":9,"Texts":{"Save":{"Text":"1","Time":"9999-12-31T23:59:59.9999999Z"}}}"""
        );
        // There is no plain file yet, so this text can come from the journal only.
        Assert.Equal("1", Reopen());
        // No later time can be given to this save, and it still has to win over the "1".
        Write("12");
        Assert.Equal("12", Reopen());
    }

    /// <summary>Players pass their folders on, and not all of them mean well.</summary>
    [Fact]
    public void AStrangersFolderReachesNoFileOutsideOfIt()
    {
        string own = Directory.CreateDirectory($"{folder}/game").FullName;
        string outside = $"{folder}/outside";
        File.WriteAllText(outside, "mine");
        foreach (string link in (string[])["Save.new", "Journal.1", "Journal.2"])
            File.CreateSymbolicLink($"{own}/{link}", outside);
        Directory.CreateSymbolicLink($"{own}/up", folder);
        // The target doesn't exist. If taking the folder followed this link, it would create a
        // file outside, which is checked below.
        File.CreateSymbolicLink($"{own}/open", $"{folder}/new");
        // Only the first name is fit for a record. The other five climb out, pass through a link,
        // name a folder or are no file names, and each has to leave one error in the log.
        string[] names = ["Save", "../outside", "up/outside", "..", "a\0b", ""];
        var texts = names.ToDictionary(name => name, _ => new SavedText("theirs", DateTime.UtcNow));
        // With this link gone the place is free for a real journal, while Journal.1 still points
        // outside.
        File.Delete($"{own}/Journal.2");
        new Journal(own, new Disk()).Write(texts, copies: null);

        FolderLock.Take(own)!.Dispose();
        Assert.False(File.Exists($"{folder}/new"));
        Files.Open(own);
        Assert.Equal("theirs", Files.Read("Save"));
        Assert.True(Files.Settle(soon));
        Assert.Equal("mine", File.ReadAllText(outside));
        Assert.Equal("theirs", File.ReadAllText($"{own}/Save"));
        Assert.Equal(["Save"], new Journal(own, new Disk()).Read().Texts.Keys);
        // Nothing is dropped in silence.
        Assert.Equal(names.Length - 1, Log.Errors.Count());
    }

    /// <summary>
    /// Saves twice and settles each time, then resets, so that the next opening knows only what is
    /// on the disk.
    /// </summary>
    void Write(string text, string name = "Save")
    {
        Files.Open(folder);
        // Both halves of the journal are used.
        Files.Write(name, "older");
        Assert.True(Files.Settle(soon));
        Files.Write(name, text);
        Assert.True(Files.Settle(soon));
        Loop.Reset();
    }

    string? Reopen()
    {
        Files.Open(folder);
        string? text = Files.Read("Save");
        // Settling lets repairs reach the disk before the folder is closed, so a later call starts
        // from a mended state.
        Assert.True(Files.Settle(soon));
        Loop.Reset();
        return text;
    }
}

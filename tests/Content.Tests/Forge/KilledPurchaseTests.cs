/*
 * Checks that a purchase is saved as a whole, whenever the process dies. The game plays in folder
 * 0, and Kill copies that folder at one moment after another: 1 before the purchase, 2 right after
 * the press, 3 to 10 after each of eight frames. Owned then opens each copy as a saved game and
 * reads ores and money from it.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;
using Ashbrand.Tools;

namespace Ashbrand.Content.Tests.Forge;

public sealed class KilledPurchaseTests : IDisposable
{
    const int Money = 500;
    const int Frames = 8;

    static readonly TimeSpan soon = TimeSpan.FromMinutes(1);

    readonly string root = Directory.CreateTempSubdirectory("ashbrand").FullName;

    string FolderAt(int moment) => $"{root}/{moment}";

    /// <summary>What a process leaves behind that is killed now.</summary>
    void Kill(int moment)
    {
        foreach (string file in Directory.GetFiles(FolderAt(0), "*", SearchOption.AllDirectories))
        {
            // Cutting off the live folder's path keeps the subfolders in the copy. File.Copy
            // refuses to overwrite, so each moment can be taken only once.
            string copy = FolderAt(moment) + file[FolderAt(0).Length..];
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }

    static (int Ores, float Money) Owned(string folder)
    {
        // This resets the game and points Files at the copy, so all copies must be taken before
        // the first call.
        Loop.Reset();
        Files.Open(folder);
        var ores = new LocalDiskSaveManager(SavePathHelper.OrePath).Load<OreSaveData>()!;
        var core = new LocalDiskSaveManager(SavePathHelper.CorePath).Load<CoreSaveData>()!;
        return (ores.TotalEarnedOreSlotsByLevelList.Count, core.Score);
    }

    [Fact]
    public void WhoIsCutOffWhileHeBuysHasTheOreAndHasPaidOrNeither()
    {
        Loop.Reset();
        Directory.CreateDirectory(FolderAt(0));
        Files.Open(FolderAt(0));
        GameContent.Register();
        SavedGame.BeginAt(8);
        SavedGame.Earn(Money);
        Engine.Scenes.Load(GameModeHelper.MeltSceneName);
        Play(2);
        Assert.True(Files.Settle(soon));
        int price = Singleton.Get<OreController>()!.CurrentButtonPrice;
        Kill(1);

        Singleton.Get<MergeUI>()!.buyOreButton!.Press();
        // No Settle comes before this copy, so it may catch the saving at any stage.
        Kill(2);
        for (int frame = 0; frame < Frames; frame++)
        {
            Loop.Frame(FrameSeconds);
            Assert.True(Files.Settle(soon));
            Kill(3 + frame);
        }

        var before = Owned(FolderAt(1));
        Assert.Equal(Money, before.Money);
        var after = (before.Ores + 1, Money - price);
        for (int moment = 2; moment < 3 + Frames; moment++)
            Assert.Contains(Owned(FolderAt(moment)), new[] { before, after });
        // The last copy, moment 10, must hold the finished purchase; otherwise a purchase that is
        // never saved would pass as well.
        Assert.Equal(after, Owned(FolderAt(2 + Frames)));
    }

    public void Dispose()
    {
        Loop.Reset();
        Directory.Delete(root, true);
    }
}

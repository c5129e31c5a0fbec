namespace Ashbrand.Engine;

/// <summary>One game a folder: two would write over each other's records.</summary>
public sealed class FolderLock : IDisposable
{
    const string Name = "open";

    /// <summary>None when whoever holds the folder can't write there: then he can't spoil anything either.</summary>
    readonly FileStream? file;

    FolderLock(FileStream? file) => this.file = file;

    /// <summary>
    /// None when another process has it. The system sets it free when that one ends, in whatever way.
    /// </summary>
    public static FolderLock? Take(string folder)
    {
        try
        {
            // Who gave up at once could find his disk awake a second later, and a second game on it.
            return new Disk().Insist(() => TryTake(folder));
        }
        catch (Exception failure) when (Disk.Refuses(failure))
        {
            return GoWithout(folder, failure);
        }
    }

    static FolderLock GoWithout(string folder, Exception failure)
    {
        Log.Warning($"{folder} can't be reserved: {failure.Message}");
        return new FolderLock(null);
    }

    static FolderLock? TryTake(string folder)
    {
        string path = Path.Join(folder, Name);
        try
        {
            Directory.CreateDirectory(folder);
            Disk.DropLink(path);
            return new FolderLock(
                new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None)
            );
        }
        catch (IOException failure) when (IsTaken(failure))
        {
            return null;
        }
        catch (Exception failure) when (IsReadOnly(failure))
        {
            return GoWithout(folder, failure);
        }
    }

    /// <summary>The codes of Linux, macOS and Windows for a file that somebody else holds.</summary>
    static bool IsTaken(IOException failure) => (failure.HResult & 0xFFFF) is 11 or 35 or 32;

    /// <summary>Then there is nothing to wait for. The codes of Windows, and of Linux and macOS.</summary>
    static bool IsReadOnly(Exception failure) =>
        failure is UnauthorizedAccessException
        || (failure.HResult & 0xFFFF) == (OperatingSystem.IsWindows() ? 19 : 30);

    public void Dispose() => file?.Dispose();
}

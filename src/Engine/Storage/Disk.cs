using System.Runtime.InteropServices;

namespace Ashbrand.Engine;

/// <summary>What saving needs of a file system. Tests put one in its place that fails.</summary>
class Disk
{
    static readonly TimeSpan pause = TimeSpan.FromMilliseconds(100);

    /// <summary>
    /// By then a drive has woken up, a network is back, and other programs have let go of a file.
    /// </summary>
    protected virtual TimeSpan LongestWait => TimeSpan.FromSeconds(5);

    /// <summary>It refuses, as opposed to having something that can't be used.</summary>
    public static bool Refuses(Exception failure) =>
        failure is IOException or UnauthorizedAccessException;

    /// <summary>Fails where nobody can say: a file that can't be seen right now isn't missing.</summary>
    public virtual bool Exists(string path)
    {
        try
        {
            return !File.GetAttributes(path).HasFlag(FileAttributes.Directory);
        }
        catch (Exception failure)
            when (failure is FileNotFoundException or DirectoryNotFoundException)
        {
            return false;
        }
    }

    public virtual byte[] Read(string path) => File.ReadAllBytes(path);

    /// <summary>Of all its files; none when there is no such folder.</summary>
    public static IEnumerable<string> NamesIn(string folder)
    {
        try
        {
            return Directory.GetFiles(folder).Select(path => Path.GetFileName(path));
        }
        catch (DirectoryNotFoundException)
        {
            return [];
        }
    }

    /// <summary>None when there is no such file.</summary>
    public byte[]? Find(string path) => Insist(() => Exists(path) ? Read(path) : null);

    /// <summary>Asks again for a while as long as the disk refuses.</summary>
    public T Insist<T>(Func<T> question)
    {
        for (var waited = TimeSpan.Zero; ; waited += pause)
            try
            {
                return question();
            }
            catch (Exception failure) when (Refuses(failure) && waited < LongestWait)
            {
                Thread.Sleep(pause);
            }
    }

    public virtual DateTime TimeOf(string path) => File.GetLastWriteTimeUtc(path);

    /// <summary>Writes over a file where it stands. When it returns, no power cut undoes it.</summary>
    public virtual void WriteForGood(string path, ReadOnlySpan<byte> content, DateTime time)
    {
        string folder = Path.GetDirectoryName(path)!;
        // Somebody may have deleted it while the game was open.
        Directory.CreateDirectory(folder);
        DropLink(path);
        bool isNew = !File.Exists(path);
        using (
            var file = new FileStream(path, FileMode.OpenOrCreate, FileAccess.Write, FileShare.Read)
        )
        {
            file.Write(content);
            file.SetLength(content.Length);
            file.Flush();
            SetTime(file, time);
            file.Flush(flushToDisk: true);
        }
        if (isNew)
            KeepNames(folder);
    }

    /// <summary>Who may write a file that isn't his can't always do that.</summary>
    static void SetTime(FileStream file, DateTime time)
    {
        try
        {
            File.SetLastWriteTimeUtc(file.SafeFileHandle, time);
        }
        catch (Exception failure) when (Refuses(failure)) { }
    }

    /// <summary>Readers find the old or the new content, never a part of it.</summary>
    public virtual void Replace(string path, ReadOnlySpan<byte> content, DateTime time)
    {
        string written = path + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        DropLink(written);
        File.WriteAllBytes(written, content);
        File.SetLastWriteTimeUtc(written, time);
        File.Move(written, path, overwrite: true);
    }

    /// <summary>No power cut brings back what these files of one folder held before.</summary>
    public virtual void Keep(IReadOnlyList<string> paths)
    {
        foreach (string path in paths)
        {
            using var file = File.OpenHandle(path, access: FileAccess.ReadWrite);
            RandomAccess.FlushToDisk(file);
        }
        if (paths.Count > 0)
            KeepNames(Path.GetDirectoryName(paths[0])!);
    }

    public virtual void Move(string path, string to) => File.Move(path, to);

    /// <summary>A folder that came from somebody else may hold links to any file of the player's.</summary>
    public static void DropLink(string path)
    {
        if (new FileInfo(path).LinkTarget != null)
            File.Delete(path);
    }

    /// <summary>
    /// A new file is lost in a power cut as long as its folder isn't flushed as well. Windows does that
    /// by itself.
    /// </summary>
    static void KeepNames(string folder)
    {
        if (OperatingSystem.IsWindows())
            return;
        int handle = Open(folder, 0);
        if (handle < 0)
            return;
        _ = Flush(handle);
        _ = Close(handle);
    }

    [DllImport("libc", EntryPoint = "open")]
    static extern int Open([MarshalAs(UnmanagedType.LPUTF8Str)] string path, int flags);

    [DllImport("libc", EntryPoint = "fsync")]
    static extern int Flush(int handle);

    [DllImport("libc", EntryPoint = "close")]
    static extern int Close(int handle);
}

namespace Ashbrand.Game.Shell;

/// <summary>Reads and writes one record as one file.</summary>
public sealed partial class LocalDiskSaveManager(string path)
{
    /// <summary>An unreadable file that could not be moved away: it may still be rescued by hand.</summary>
    bool isLocked;

    /// <summary>
    /// None when there is no file, or none that can be read. In the place of a broken one there may be an
    /// older state.
    /// </summary>
    public T? Load<T>()
        where T : BaseSaveData, new()
    {
        while (!isLocked && Files.Exists(path))
            try
            {
                var text = Files.Read(path) ?? throw new IOException("The file can't be read.");
                return FieldJson.Read<T>(text);
            }
            catch (Exception failure)
            {
                SetAside(failure);
            }
        return null;
    }

    void SetAside(Exception failure)
    {
        isLocked = !Files.SetAside(path);
        Log.Error(
            isLocked
                ? $"{path} can't be used or moved, so it isn't written over: {failure.Message}"
                : $"{path} is broken and was moved aside: {failure.Message}"
        );
    }

    /// <summary>When the file can't be written, the old one stays and so does the live record.</summary>
    public void Save<T>(T data)
        where T : BaseSaveData
    {
        if (!isLocked)
            Files.Write(path, FieldJson.Write(data));
    }
}

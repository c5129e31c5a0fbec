/*
 * Joins `Files.Folder` and `path` as plain text, adding no separator.
 */
namespace Ashbrand.Game.Shell;

public sealed partial class LocalDiskSaveManager
{
    public string GetInGameSaveDataPath() => Files.Folder + path;
}

namespace Ashbrand.Desktop;

/// <summary>
/// Who starts the game a second time wants to see the first one: a file between the two says so.
/// </summary>
static class CallForward
{
    static string Sign => Path.Join(DataFolder.Path, "come forward");

    /// <summary>False when nobody can be called.</summary>
    public static bool Ask()
    {
        try
        {
            // A link in its place would empty the file that it leads to.
            File.Delete(Sign);
            File.WriteAllText(Sign, "");
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The open window can't be called: {failure.Message}");
            return false;
        }
    }

    /// <summary>A window has heard the call.</summary>
    public static bool IsHeard => !File.Exists(Sign);

    /// <summary>True once for each call.</summary>
    public static bool IsAsked()
    {
        if (!File.Exists(Sign))
            return false;
        try
        {
            File.Delete(Sign);
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // Some systems keep it as long as the other one writes it.
            return false;
        }
    }
}

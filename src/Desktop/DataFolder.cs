namespace Ashbrand.Desktop;

/// <summary>Where the player's records lie, as his desktop wants it.</summary>
static class DataFolder
{
    const string Name = "ashbrand";

    public static string Path { get; } =
        System.IO.Path.Combine(
            Environment.GetFolderPath(
                Environment.SpecialFolder.LocalApplicationData,
                Environment.SpecialFolderOption.DoNotVerify
            ),
            Name
        );
}

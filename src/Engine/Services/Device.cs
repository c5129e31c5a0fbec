namespace Ashbrand.Engine;

/// What the game may know about the machine.
public static class Device
{
    public static string ApplicationId { get; set; } = "ashbrand";
    public static string Version { get; set; } = "1.0.0";
    public static int Build { get; set; } = 1;
    public static string Language { get; set; } = "en";
    public static string Region { get; set; } = "US";
    public static string System { get; set; } = "";
    public static string Model { get; set; } = "";
    public static string Processor { get; set; } = "";
    public static bool IsOnline { get; set; }
}

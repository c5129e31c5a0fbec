using System.Net.NetworkInformation;
using System.Runtime.InteropServices;

namespace Ashbrand.Engine;

/// <summary>
/// What the game may know about the machine. Without a host it is always the same plain one.
/// </summary>
public static class Device
{
    public static string ApplicationId { get; set; } = "";
    public static string Version { get; set; } = "";
    public static int Build { get; set; }

    /// <summary>Two letters each: "en" and "US".</summary>
    public static string Language { get; private set; } = "";
    public static string Region { get; private set; } = "";

    public static string System { get; private set; } = "";
    public static string Model { get; private set; } = "";
    public static string Processor { get; private set; } = "";

    public static bool IsOnline { get; set; }

    /// <summary>Pixels of the window for each unit of the interface.</summary>
    public static float WindowScale { get; set; }

    static Device() => Clear();

    /// <summary>A host calls it once, so that the game knows the machine that it runs on.</summary>
    public static void Describe()
    {
        SetLocale(Environment.GetEnvironmentVariable("LANG") ?? "");
        System = RuntimeInformation.OSDescription;
        Model = RuntimeInformation.RuntimeIdentifier;
        Processor = $"{RuntimeInformation.ProcessArchitecture}";
        IsOnline = NetworkInterface.GetIsNetworkAvailable();
        NetworkChange.NetworkAvailabilityChanged += (_, change) =>
            Loop.Post(() => IsOnline = change.IsAvailable);
    }

    /// <summary>From a text like "de_DE.UTF-8"; "C" and the like say nothing.</summary>
    public static void SetLocale(string locale)
    {
        var parts = locale.Split('.', '@')[0].Split('_', '-');
        if (parts is not [{ Length: 2 } language, { Length: 2 } region])
            return;
        Language = language.ToLowerInvariant();
        Region = region.ToUpperInvariant();
    }

    [OnReset]
    static void Clear()
    {
        ApplicationId = "ashbrand";
        Version = "1.0.0";
        Build = 1;
        SetLocale("en_US");
        System = Model = Processor = "";
        IsOnline = false;
        WindowScale = .5f;
    }
}

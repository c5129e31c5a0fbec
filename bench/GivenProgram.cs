using System.Diagnostics;

namespace Ashbrand.Bench;

/// <summary>This program once more, built and started as players get the game.</summary>
sealed class GivenProgram : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("ashbrand-bench");

    public GivenProgram() => Run("tools/publish", "bench", folder.FullName);

    /// <summary>What it writes when it is started with these words.</summary>
    public string Answer(params string[] words) =>
        Run("dotnet", [Path.Combine(folder.FullName, "Ashbrand.Bench.dll"), .. words]);

    string Run(string program, params string[] words)
    {
        var start = new ProcessStartInfo(program, words) { RedirectStandardOutput = true };
        // As ./play does.
        start.Environment["GLIBC_TUNABLES"] = "glibc.malloc.hugetlb=1";
        // What the driver has finished in other games would hide how it stops the first one.
        start.Environment["MESA_SHADER_CACHE_DIR"] = Path.Combine(folder.FullName, "driver");
        using var process = Process.Start(start)!;
        string answer = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return answer;
    }

    public void Dispose() => folder.Delete(true);
}

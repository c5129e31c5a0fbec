using System.Diagnostics;

namespace Ashbrand.Engine.Tests.Storage;

/// <summary>A process that saves one record after the other and tells each that is done.</summary>
static class Saver
{
    const string FileName = "/Record.save";
    const int Length = 4_000;

    public sealed class Record
    {
        public int Number;
        public List<int> Same = [];
    }

    public static void Main(string[] arguments)
    {
        using var folder = FolderLock.Take(arguments[0]);
        Files.Open(arguments[0]);
        for (int number = Load()?.Number ?? 0; ; )
        {
            number++;
            var record = new Record
            {
                Number = number,
                Same = [.. Enumerable.Repeat(number, Length)],
            };
            Files.Write(FileName, FieldJson.Write(record));
            if (Files.Settle(TimeSpan.FromMinutes(1)))
                Console.WriteLine(number);
        }
    }

    public static Process Start(string folder) =>
        Process.Start(
            new ProcessStartInfo("dotnet", ["exec", typeof(Saver).Assembly.Location, folder])
            {
                RedirectStandardOutput = true,
            }
        )!;

    /// <summary>The record as the next start of the game finds it.</summary>
    public static Record? Load() =>
        Files.Read(FileName) is { } text ? FieldJson.Read<Record>(text) : null;

    public static bool IsWhole(Record record) =>
        record.Same.Count == Length && record.Same.TrueForAll(number => number == record.Number);
}

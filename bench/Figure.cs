/*
 * Sets a measured value beside its promise, as text and as a verdict; both comparisons are strict,
 * so a value equal to the limit fails.
 */
namespace Ashbrand.Bench;

/// <summary>One promised figure and what was measured.</summary>
sealed record Figure(string Name, string Promise, string Measured, bool IsKept)
{
    public static Figure Below(string name, double most, double measured, string unit) =>
        new(name, $"under {most:0.##} {unit}", $"{measured:0.###} {unit}", measured < most);

    public static Figure Above(string name, double least, double measured, string unit) =>
        new(name, $"over {least:0.##} {unit}", $"{measured:0} {unit}", measured > least);
}

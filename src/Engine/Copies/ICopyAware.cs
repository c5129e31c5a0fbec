namespace Ashbrand.Engine;

/// <summary>
/// A record that mirrors itself in plain lists, because what it holds can't be copied as it is.
/// </summary>
public interface ICopyAware
{
    /// <summary>On the original, before its public fields are read.</summary>
    void BeforeCopy();

    /// <summary>On the copy, when all its public fields are set.</summary>
    void AfterCopy();
}

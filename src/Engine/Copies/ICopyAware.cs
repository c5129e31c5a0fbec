namespace Ashbrand.Engine;

/// A record that mirrors itself in plain lists, because what it holds can't be copied as it is.
public interface ICopyAware
{
    /// On the original, before its public fields are read.
    void BeforeCopy();

    /// On the copy, when all its public fields are set.
    void AfterCopy();
}

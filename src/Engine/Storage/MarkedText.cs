using System.Text;

namespace Ashbrand.Engine;

/// <summary>
/// Texts as their files hold them: in UTF-8 behind a byte-order mark, and read also without it.
/// </summary>
static class MarkedText
{
    static readonly UTF8Encoding strict = new(true, throwOnInvalidBytes: true);

    public static byte[] Write(string text) =>
        [.. Encoding.UTF8.Preamble, .. Encoding.UTF8.GetBytes(text)];

    /// <summary>None when letters are broken: saved again, they would be lost for good.</summary>
    public static string? Read(ReadOnlySpan<byte> content)
    {
        try
        {
            return strict.GetString(
                content.StartsWith(strict.Preamble) ? content[strict.Preamble.Length..] : content
            );
        }
        catch (DecoderFallbackException)
        {
            return null;
        }
    }
}

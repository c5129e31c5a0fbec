using System.Security.Cryptography;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.AdMediation;

/// <summary>Unique names that sort by the time at which they were made: 26 letters and digits.</summary>
static class Ulid
{
    const string Digits = "0123456789ABCDEFGHJKMNPQRSTVWXYZ";
    const int Length = 26;
    const int TimeLength = 10;
    const int Bits = 5;

    public static string New()
    {
        Span<char> text = stackalloc char[Length];
        long time = Utils.Timestamp();
        for (int i = TimeLength - 1; i >= 0; i--, time >>= Bits)
            text[i] = Digits[(int)(time & (Digits.Length - 1))];
        for (int i = TimeLength; i < Length; i++)
            text[i] = Digits[RandomNumberGenerator.GetInt32(Digits.Length)];
        return new string(text);
    }
}

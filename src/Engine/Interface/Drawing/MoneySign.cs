using System.Text.RegularExpressions;

namespace Ashbrand.Engine;

/// <summary>How the "$" of a text is drawn. Sums in the money of the game show their thousands: 12,500.</summary>
public enum MoneySign
{
    /// <summary>As the letter: a price in real money.</summary>
    Dollar,

    /// <summary>As a small coin: the money of the game.</summary>
    Coin,

    /// <summary>Not at all: a picture of a coin stands beside the text.</summary>
    None,
}

/// <summary>A text as it is drawn, made anew only when the text changes.</summary>
partial struct DrawnText
{
    /// <summary>The font has a coin in the place of this letter, which no text uses.</summary>
    public const char Coin = '\u0004';

    string text;
    MoneySign sign;
    string drawn;

    public string Of(string newText, MoneySign newSign, bool inCapitals = false)
    {
        if (newSign == MoneySign.Dollar && !inCapitals)
            return newText;
        if (newText != text || newSign != sign || drawn == null)
        {
            text = newText;
            sign = newSign;
            drawn = inCapitals ? newText.ToUpperInvariant() : newText;
            if (newSign != MoneySign.Dollar)
                drawn = WithMoney(drawn, newSign);
        }
        return drawn;
    }

    static string WithMoney(string text, MoneySign sign) =>
        BeforeThousands.Replace(text.Replace("$", sign == MoneySign.Coin ? $"{Coin}" : ""), ",");

    [GeneratedRegex(@"(?<=\d)(?=(\d{3})+(?!\d))", RegexOptions.ExplicitCapture)]
    static partial Regex BeforeThousands { get; }
}

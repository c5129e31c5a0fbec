using System.Text.RegularExpressions;

namespace Ashbrand.Game.Community;

/// <summary>Addresses of the chat hold a token, which may reach no log.</summary>
static partial class ChatLog
{
    public static string WithoutToken(string text) => Token().Replace(text, "token=");

    [GeneratedRegex(@"token=[^&\s'""]*")]
    private static partial Regex Token();
}

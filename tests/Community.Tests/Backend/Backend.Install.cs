using System.Text.Json;
using Ashbrand.Game.Shell;

namespace Ashbrand.Community.Tests;

/// <summary>The player's install, as the services expect it.</summary>
sealed partial class Backend
{
    /// <summary>Writes down where the services are, and who the player is.</summary>
    public void Introduce()
    {
        Files.Write(
            "PublisherSettings.json",
            JsonSerializer.Serialize(
                new Dictionary<string, string>
                {
                    ["GAME_ID"] = GameId,
                    ["GAME_SECRET"] = Secret,
                    ["SOCIAL_API_HOST"] = Address,
                    ["SOCIAL_CHAT_HOST"] = Address.Replace("http", "ws"),
                    ["SOCIAL_REPORT_HOST"] = Address,
                }
            )
        );
        Files.Write("CACHED_OPEN_RESPONSE", JsonSerializer.Serialize(new { user_id = Me.UserId }));
    }

    /// <summary>Begins the publisher's SDK; it is ready some frames later.</summary>
    public static void StartSdk()
    {
        Scenes.Register("First", () => Entity.New("Core").Add<QuendalCore>());
        Scenes.Load(0);
        Loop.Frame(1 / 60f);
        QuendalCore.Instance!.Init(isOldUser: false, gdprSupported: false);
    }
}

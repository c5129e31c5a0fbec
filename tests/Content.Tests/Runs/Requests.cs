using Ashbrand.Game.Store;

namespace Ashbrand.Content.Tests.Runs;

/// <summary>Notes which windows open by themselves to ask a player for money or an advertisement.</summary>
sealed class Requests
{
    const int FramesBetweenLooks = 5;

    /// <summary>They belong to the result, or are small buttons that nobody has to answer.</summary>
    static readonly string[] others =
    [
        "Spin",
        "Revive",
        "Boss revive",
        "Mini offer",
        "Last chance",
    ];

    readonly HashSet<PopupOffer> known = [];
    int frames;

    /// <summary>Their names.</summary>
    public List<string> Seen { get; } = [];

    /// <summary>Until the game is closed.</summary>
    public void Watch() =>
        Loop.Draw = () =>
        {
            if (++frames % FramesBetweenLooks != 0)
                return;
            foreach (var popup in Engine.Scenes.All<PopupOffer>())
                if (IsRequest(popup) && known.Add(popup))
                    Note(popup.Entity.Name.Split(" (")[0]);
        };

    public void Forget() => Seen.Clear();

    void Note(string name)
    {
        if (!others.Contains(name))
            Seen.Add(name);
    }

    static bool IsRequest(PopupOffer popup) =>
        popup.Entity.LocalScale != Vector3.Zero
        && (
            popup is { IsRewardedActive: true, IgnoreAd: false }
            || new ClubView(popup).Week.Buy != null
            || popup.directClaimButton?.ButtonText?.Text.StartsWith('$') == true
        );
}

namespace Ashbrand.Game.Battle;

/// <summary>One row of the league board.</summary>
public sealed class LeaderCard : Component
{
    public Label? leaderNameTextField;
    public Label? leaderOrderTextField;
    public Label? leaderScoreTextField;

    /// <summary>What is seen of it; the player's leaves the card while the list scrolls.</summary>
    public Entity? cardRoot;

    /// <summary>The flag, in a frame of its own.</summary>
    public Picture? countryImage;
    public Picture? cardImage;

    public void SetLeader(string leaderName, int leaderOrder, int leaderScore)
    {
        leaderNameTextField?.Text = leaderName;
        leaderScoreTextField?.Text = $"{leaderScore}";
        SetLeaderOrder(leaderOrder);
        countryImage?.Entity.Parent?.Shown = false;
    }

    public void SetLeaderOrder(int leaderOrder) => leaderOrderTextField?.Text = $"{leaderOrder}.";

    public void SetCountryImage(object? flag)
    {
        countryImage?.Entity.Parent?.Shown = true;
        countryImage?.Image = flag;
    }

    public void ChangeCardImage(object? picture) => cardImage?.Image = picture;
}

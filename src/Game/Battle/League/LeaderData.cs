using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Battle;

/// <summary>Somebody on the league board, who may also be the next boss.</summary>
public sealed class LeaderData
{
    public string name = "";
    public object? countrySprite;

    public LeaderData() { }

    public LeaderData(string name, object? countrySprite)
    {
        this.name = name;
        this.countrySprite = countrySprite;
    }
}

public sealed class LeaderDataContainer : DataAsset
{
    public List<object> countrySpriteList = [];
    public List<LeaderData> leaderDataList = [];

    /// <summary>The boss is shown with this name and flag. It outlives the scene.</summary>
    public LeaderData? CurrentLeaderData { get; private set; }

    public LeaderData GetRandomLeader() => leaderDataList.VlRandomItem();

    public void SetCurrentLeader(LeaderData leader) => CurrentLeaderData = leader;
}

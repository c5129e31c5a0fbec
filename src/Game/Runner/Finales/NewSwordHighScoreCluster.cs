/*
 * Gives a group of segments one number and one title, and announces the player's first touch.
 * NewSwordHighScore calls Init directly after copying the cluster, because the segments and the
 * published event both depend on the index stored there.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>A few segments under one title.</summary>
public sealed class NewSwordHighScoreCluster : Component
{
    public NewSwordHighScoreClusterTitleCatalog? titleCatalog;
    public List<NewSwordHighScoreSegment> segments = [];
    public WorldText? clusterTitleTextField;
    public string clusterTitle = "";

    int clusterIndex;
    bool isEntered;

    /// <summary>The index counts from 1.</summary>
    public void Init(int clusterIndex)
    {
        this.clusterIndex = clusterIndex;
        if (titleCatalog != null)
            clusterTitle = titleCatalog.GetTitle(clusterIndex - 1);
        clusterTitleTextField?.Text = clusterTitle;
        BuildSegments();
    }

    /// <summary>
    /// Every segment gets the number of the cluster, not its own place in the list: in cluster 3
    /// each costs 15 and shows 6.
    /// </summary>
    public void BuildSegments()
    {
        foreach (var segment in segments)
            segment.Init(clusterIndex);
    }

    protected override void OnSensorBegan(in Contact contact)
    {
        if (isEntered || !contact.IsPlayer())
            return;
        isEntered = true;
        ReactiveMessageHelper.Publish(new OnNewSwordHighScoreClusterEnteredREvent(clusterIndex));
    }
}

/// <summary>The last title stays for all that follow.</summary>
public sealed class NewSwordHighScoreClusterTitleCatalog : DataAsset
{
    public List<string> titles = [];

    /// <summary>
    /// With two titles, index 5 gives the second one. The index must not be negative.
    /// </summary>
    public string GetTitle(int index) =>
        titles.Count == 0 ? "" : titles[Math.Min(index, titles.Count - 1)];
}

using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>
/// A road of clusters that wear the sword down more and more, with a prize behind the last one. Each
/// prize makes the next road longer.
/// </summary>
public sealed partial class NewSwordHighScore : ChunkGroupBase
{
    const int ClustersPerPrize = 3;

    /// <summary>Nobody gets that far; an edited save must not build a road without end.</summary>
    const int MostPrizes = 50;
    const float ClusterLength = 10;
    const float FirstCluster = 5;

    public Entity? parentRoot;
    public NewSwordHighScoreCluster? cluster;
    public NewSwordHighScoreClusterPrize? clusterPrize;

    bool isEntered;

    protected override void OnCreated()
    {
        base.OnCreated();
        BuildClusters();
    }

    public void BuildClusters()
    {
        var parent = parentRoot ?? Entity;
        int prizes = Records.Core.LastNewSwordHighScoreSwordIndex;
        int count = ClustersPerPrize * (Math.Clamp(prizes, 0, MostPrizes) + 1);
        for (int i = 0; cluster != null && i < count; i++)
            Place(cluster.Copy(parent), i).Init(i + 1);
        if (clusterPrize != null)
            Place(clusterPrize.Copy(parent), count).Init(prizes);
    }

    static T Place<T>(T part, int index)
        where T : Component
    {
        part.Entity.LocalPosition = Vector3.UnitZ * (ClusterLength * index + FirstCluster);
        return part;
    }

    protected override void OnSensorBegan(in Contact contact)
    {
        if (isEntered || !contact.IsPlayer())
            return;
        isEntered = true;
        ReactiveMessageHelper.Publish(new OnNewSwordHighScoreEnterREvent());
    }
}

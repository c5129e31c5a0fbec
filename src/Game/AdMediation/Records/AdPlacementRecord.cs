using Ashbrand.Game.Shell;

namespace Ashbrand.Game.AdMediation;

/// <summary>
/// Where in the game an advertisement was asked for, and what became of it. Each request begins a new
/// record.
/// </summary>
public abstract class AdPlacementRecord
{
    /// <summary>Nothing has happened yet.</summary>
    const int NoResult = -1;

    protected const int Success = 0;
    protected const int LoadFailed = 1;
    protected const int ShowFailed = 2;

    protected string _source = "";
    protected string _eventType = "";
    protected int _result = NoResult;

    public string adUuid = Ulid.New();

    /// <summary>The picture, the network and its place: joined by "|".</summary>
    public string mediation_info = "";

    public string Source => _source;

    protected static int Level => MonitoringUtils.GetInstance().CurrentLevel.level;

    protected void TakeMediation(Ilrd ilrd) =>
        mediation_info = $"{ilrd.creativeId}|{ilrd.networkName}|{ilrd.placement}";
}

namespace Ashbrand.Engine;

/// <summary>Hears of events for the sake of its advertisers. Amounts are dollars.</summary>
public interface ISocialNetwork : IEventLog
{
    void LogAdImpression(double revenue);
    void LogPurchase(double amount);
}

public sealed class LocalSocialNetwork : LocalEventLog, ISocialNetwork
{
    public double AdRevenue { get; private set; }
    public double Purchases { get; private set; }

    public void LogAdImpression(double revenue) => AdRevenue += revenue;

    public void LogPurchase(double amount) => Purchases += amount;
}

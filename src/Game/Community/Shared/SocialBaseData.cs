using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>
/// What every request to the social services says. Each record is made for one call: making it counts on.
/// </summary>
public class SocialBaseData : BaseData
{
    /// <summary>Milliseconds since 1970.</summary>
    public long requestId;

    public SocialBaseData()
    {
        FillBaseData(CurrentSession);
        requestId = Utils.Timestamp();
    }

    internal static long CurrentSession =>
        QuendalCore.Instance?.GetCurrentSession().start_time ?? 0;
}

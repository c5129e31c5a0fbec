namespace Ashbrand.Game.Flow;

/// <summary>Reports how long each stretch of play was.</summary>
public sealed class ComManager : Component
{
    /// <summary>The fields are the members on the wire, in their order.</summary>
    public sealed class SendData
    {
        public string app_id = "";
        public string player_id = "";
        public string milli_seconds = "";
        public string os_type = "android";
        public string version = "";
    }

    readonly SendData data = new();
    string key = "";

    /// <summary>In uptime: clocks are set back, once a year at least.</summary>
    float started;

    public static ComManager? Instance { get; private set; }

    public void Init(VelmorPlatformSettings settings)
    {
        if (Instance.IsAlive())
        {
            Remove();
            return;
        }
        Instance = this;
        Entity.Survive();
        key = settings.AuthorizationKey;
        started = Clock.Uptime;
        data.app_id = settings.AppID;
        data.version = Device.Version;
        data.player_id = StudioHttp.PlayerId;
        StudioHttp.SendKept(key);
    }

    protected override void OnFocus(bool hasFocus)
    {
        bool isWanted = FlowRemote.EnableComManager;
        if (!isWanted)
            return;
        if (hasFocus)
        {
            started = Clock.Uptime;
            return;
        }
        data.milli_seconds = $"{(int)((Clock.Uptime - started) * 1000)}";
        Send();
    }

    public void Send() =>
        StudioHttp.Post("/api/installations/player_play_time", FieldJson.Write(data), key);

    [OnReset]
    static void Clear() => Instance = null;
}

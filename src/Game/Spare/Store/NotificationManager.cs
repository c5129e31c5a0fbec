namespace Ashbrand.Game.Store;

/// <summary>
/// The place for reminders that the machine shows while nobody plays. Nothing shows any here, so none is
/// planned.
/// Nobody calls it.
/// </summary>
public sealed class NotificationManager : Component
{
    public AndroidNotificationController? androidNotificationController;
    public IOSNotificationController? iosNotificationController;

    public static NotificationManager? Instance { get; private set; }

    protected override void OnCreated()
    {
        if (Instance.IsAlive())
        {
            Entity.Remove();
            return;
        }
        Instance = this;
        Entity.Survive();
    }

    /// <summary>The game calls it once at each start.</summary>
    public void RegisterNotifications() { }

    /// <summary>The pieces between the signs, without empty ones.</summary>
    public static void ParseTexts(List<string> targetList, string parseText)
    {
        targetList.Clear();
        targetList.AddRange(parseText.Split('#').Where(piece => !string.IsNullOrWhiteSpace(piece)));
    }

    [OnReset]
    static void Clear() => Instance = null;
}

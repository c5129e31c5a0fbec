namespace Ashbrand.Game.Store;

/// <summary>Reminders on one kind of phone; none are planned. Nobody calls it.</summary>
public sealed class AndroidNotificationController : Component;

/// <summary>Reminders on the other kind of phone: whatever is asked of it, it shows none. Nobody calls it.</summary>
public sealed class IOSNotificationController : Component
{
    public const string Identifier = "IOS_notification_identifier";
    public const string Category = "category_default";
    public const string Thread = "thread_default";

    public void SendNotification(
        string title,
        string body,
        TimeSpan timeSpan,
        DateTime triggerDate,
        string sendIdentifier
    ) { }

    public void RegisterOnReceived(Action action) { }

    public void RegisterOnClicked(Action action) { }

    public void ResetAllNotifications() { }

    public void OnPaused() { }

    public void RequestAuthorization() { }
}

/*
 * Runs the start of the game as a chain of callbacks, in which each question is handed the step
 * that follows it. `OnFirstFrame` starts the SDK, and its `OnOpen` event leads through the terms,
 * video privacy and the two ad consents to the consent service, whose answer ends in
 * `LoadGameScene`. A question that isn't required passes straight on. A step that failed to call
 * its successor would leave the player in this scene.
 */
namespace Ashbrand.Game.Shell;

/// <summary>
/// The first scene: starts the SDK, takes the player through what must be accepted and goes on to
/// the game, after a moment at the least.
/// </summary>
public sealed class QuendalUI : Component
{
    const int FramesInASecond = 60;
    const int NextScene = 1;
    const float UsualMinimum = 2.5f;

    /// <summary>Nobody is kept out for longer, whatever the publisher has set.</summary>
    const float LongestMinimum = 10;

    float startTime;
    Entity? loader;

    public static QuendalUI? Instance { get; private set; }

    protected override void OnCreated() => Instance = this;

    protected override void OnFirstFrame()
    {
        Loop.TargetRate = FramesInASecond;
        startTime = Clock.Uptime;
        loader = Scenes.Named("loader");
        loader?.Shown = true;
        if (QuendalCore.Instance is not { } core)
        {
            Log.Error("The first scene has no core of the publisher's SDK.");
            LoadGameScene();
            return;
        }
        // The handlers are added before `Init`, since an event raised earlier would be missed, and
        // `OnOpen` is what carries the player on.
        core.OnInitialized += () => QuendalLog.Log("INIT", "Quendal Initialized");
        core.OnOpen += OnOpen;
        core.OnRemoteConfigLoaded += () => Log.Info("The remote configuration is loaded.");
        Quendal.Init(isOldUser: false, gdprSupported: true);
    }

    void OnOpen(bool gdprRequired, ComplianceRecord terms)
    {
        Log.Info($"Quendal Open Result, we can start the game or show gdpr -> {gdprRequired}");
        if (gdprRequired)
            Ask(SdkPopup.TermsPath, terms, () => Report("/v3/tos/accept"), AskForVideoPrivacy);
        else
            AskForVideoPrivacy();
    }

    void AskForVideoPrivacy()
    {
        var record = QuendalCore.Instance!.OpenResponse.compliance.vppa;
        // The remote flag can only switch the question off; it can't bring up one that the backend
        // doesn't require.
        if (record.required && RemoteConfig.GetInstance().GetBool("show_vppa", true))
            Ask(
                SdkPopup.VideoPrivacyPath,
                record,
                () => Report("/v3/vppa/accept"),
                AskForAdConsent
            );
        else
            AskForAdConsent();
    }

    static void Report(string path) => QuendalCore.Instance?.AddToQueue(path, _ => { });

    /// <summary>One question after the other: the next scene would take them away unanswered.</summary>
    void AskForAdConsent()
    {
        var manager = QuendalComplianceManager.GetInstance(QuendalCore.Instance!.OpenResponse);
        var (ccpa, gdpr) = (manager.Compliance.ccpa, manager.Compliance.gdpr_ad_consent);
        // The second question is wrapped in a lambda so that it starts only when the first is
        // done. With only `gdpr` required, `ccpa` passes straight on, one popup shows, and
        // `Collect` follows its acceptance.
        AskAboutAds(ccpa, manager.RecordCcpa, () => AskAboutAds(gdpr, manager.RecordGdpr, Collect));

        void Collect() => Services.Consent.Collect(TakeConsent);
    }

    static void AskAboutAds(ComplianceRecord record, Action<bool> tell, Action next)
    {
        if (record.required)
            Ask(SdkPopup.AdConsentPath, record, () => tell(true), next);
        else
            next();
    }

    static void Ask(string path, ComplianceRecord record, Action accept, Action next)
    {
        var popup = SdkPopup.Show(
            path,
            record,
            () =>
            {
                // The answer is recorded first, because `next` may already open another popup or
                // leave for the game.
                accept();
                next();
            }
        );
        // Without a look nobody was asked: the game goes on, but nothing counts as accepted.
        if (popup == null)
            next();
    }

    void TakeConsent(bool isReady, bool isGiven)
    {
        if (isReady)
        {
            Quendal.Event(
                "cmp_popup_ready_to_display",
                -1,
                Params.New().Set("shouldCollectConsent", $"{!isGiven}"),
                ""
            );
            // Sharing is restricted only on a definite no; when the service isn't ready, nothing
            // is reported or restricted and the game still loads.
            if (!isGiven)
                Services.Attribution.RestrictSharing();
        }
        LoadGameScene();
    }

    void LoadGameScene()
    {
        Services.Questions.AllowNotifications(_ => { });
        Run(LoadAfterMinimum());
    }

    IEnumerator<Wait?> LoadAfterMinimum()
    {
        float minimum = RemoteConfig
            .GetInstance()
            .GetFloat("quendal_minimum_time_to_load_gamescene", UsualMinimum);
        minimum = MathF.Min(minimum, LongestMinimum);
        // Counts from the first frame, so time spent on questions is included. With a minimum of
        // 2.5, a player who took 6 to answer doesn't wait here; a remote 30 is cut to 10.
        while (Clock.Uptime - startTime <= minimum)
            yield return null;
        QuendalLog.Log("LOAD", "Loading Game Scene");
        Scenes.Load(NextScene);
    }

    [OnReset]
    static void Clear() => Instance = null;
}

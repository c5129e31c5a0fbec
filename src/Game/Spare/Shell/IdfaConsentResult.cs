/*
 * Keeps the consent answer in one instance that is created on first use. It starts as `Waiting`
 * with an empty value; `Resolve` reports the answer as an event, stores it and only then turns the
 * status to `Resolved`.
 */
namespace Ashbrand.Game.Shell;

/// <summary>The answer to the question for the advertising id. Nobody calls it.</summary>
public sealed class IdfaConsentResult
{
    public enum State
    {
        Waiting = 0,
        Resolved = 1,
    }

    static IdfaConsentResult? instance;

    public static IdfaConsentResult GetInstance() => instance ??= new IdfaConsentResult();

    public State Status { get; private set; }
    public string IdfaResultValue { get; private set; } = "";

    public void Resolve(string result)
    {
        Quendal.Event("set_idfa_consent_result", -1, Params.New().Set("status", result), "");
        IdfaResultValue = result;
        Status = State.Resolved;
    }

    /// <summary>
    /// A reference taken before the reset still shows the old answer.
    /// </summary>
    [OnReset]
    static void Clear() => instance = null;
}

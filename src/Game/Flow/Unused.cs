/*
 * Adds entry points to several partial classes, each working on state that the rest of its class
 * declares. The level methods all end in the LoadLevel that takes an index, and a specific level,
 * when switched on, takes the place of that index. The win methods form a chain, so that starting
 * a win also ends it. The event methods share the dictionary of spans: EventStarted puts an entry
 * in under its key, and EventFinished takes it out and reports it.
 */
using System.Globalization;
using R3;

namespace Ashbrand.Game.Flow;

// What the classes of this room can do and nobody asks of them.

public abstract partial class LevelManagerBase
{
    public bool PlaySpecificLevel => playSpecificLevel;

    public int LevelToPlay => levelToPlay;

    public void LoadLevel() => LoadLevel(playSpecificLevel ? levelToPlay : CurrentLevelIndex);

    /// <summary>
    /// With five levels, index 3 becomes 4 and is loaded; at index 4 the check 4 + 1 &gt;= 5 throws
    /// before the index has changed. While a specific level is set, the index stays and that level
    /// is loaded again.
    /// </summary>
    public void LoadNextLevel()
    {
        if (!playSpecificLevel)
        {
            if (CurrentLevelIndex + 1 >= levelList.Count)
                throw new ArgumentException("There is no next level.");
            CurrentLevelIndex++;
        }
        LoadLevel();
    }

    /// <summary>
    /// The index is drawn only if no specific level is set, so RandomizeLevelIndex does not run
    /// otherwise.
    /// </summary>
    public void LoadRandom() => LoadLevel(playSpecificLevel ? levelToPlay : RandomizeLevelIndex());
}

public abstract partial class LevelRoot
{
    /// <summary>
    /// Without a game neither event is raised, but the values of the last level are still set at
    /// the end of the chain.
    /// </summary>
    public void FireLevelWinStartedCase()
    {
        Game?.OnLevelWinStarted.Raise();
        FireLevelWinEndedCase();
    }

    public void FireLevelWinEndedCase()
    {
        Game?.OnLevelWinEnded.Raise();
        SetLastLevelCompleteValues();
    }
}

public sealed partial class CoreSaveData
{
    /// <summary>
    /// Returns a reference to the field that Active picks, so assigning to the property writes into
    /// the save itself.
    /// </summary>
    public ref float ActiveLastLevelPrice =>
        ref SessionStatic.Active(ref LastLevelPrice, ref LastLevelPriceAxe);

    public ref int ActiveBossSectorLevel =>
        ref SessionStatic.Active(ref BossSectorLevel, ref BossSectorLevelAxe);

    /// <summary>Keeps a copy; the caller's queue stays its own.</summary>
    public void SetPreviousLevelList(Queue<int> list) => PreviousLevelIndexList = new(list);

    /// <summary>
    /// A copy as well, so later changes to the caller's queue do not reach the save; a null list
    /// throws.
    /// </summary>
    public void SetPreviousLevelListForShooter(Queue<int> list) =>
        PreviousLevelIndexListForShooter = new(list);
}

public sealed partial class Fader
{
    public float FadeOutDuration => fadeOutDuration;

    /// <summary>Along the curve alone, so that it starts and ends less slowly.</summary>
    public Tween DoFade(float start, float end, bool isFadeIn) =>
        DoFadeWithTween(start, end, isFadeIn).With(Ease.Linear);

    /// <summary>Covers and uncovers in one go; the direction of the next fade stays.</summary>
    public void FadeInOut()
    {
        if (!isFading)
            Run(DoFadeInOut());
    }

    /// <summary>
    /// The second fade waits for the first one and the pause: with 0.5 and 0.25 seconds it begins
    /// after 0.75.
    /// </summary>
    IEnumerator<Wait?> DoFadeInOut()
    {
        SwitchImages(true);
        DoFade(Cover, 1, true);
        yield return Wait.RealSeconds(fadeInDuration + waitDuration);
        DoFade(Cover, 0, false);
    }
}

public sealed partial class OreSaveData
{
    /// <summary>Starts the board of the current track anew.</summary>
    public void Reset()
    {
        ClaimedSuperOreCount = ImplantLevel = ElementalLevel = 0;
        ActiveMinimumOreLevel = ActiveLastMergedOfferLevel = 0;
        ActiveBuyOreAdditionalPrice = ActiveOreBuyButtonClickedLevel = 0;
        // The lists are replaced, not emptied, so a reference taken before the reset still shows
        // the old slots.
        ActiveTotalEarnedOreSlotsByLevelList = [];
        ActiveEquippedOreSlots = [];
    }
}

public sealed partial class ScoreManager
{
    public FloatVariable PermanentScore => permanentScore;

    public FloatVariable LevelScore => levelScore;
}

public sealed partial class StoreSaveData
{
    public int GetUnlockedCosmeticLevel() =>
        IsShooting ? LastUnlockedCosmeticLevelShooter : LastUnlockedCosmeticLevel;
}

public static partial class VelmorInGameEventManager
{
    public static void EventStarted(
        string eventKey,
        string eventStartValue = "",
        string eventStartDescription = "",
        float expiresAfterXSeconds = 0
    )
    {
        // Zero or less means that the span has no expiry; 30 sets it half a minute from now.
        DateTime? expiry =
            expiresAfterXSeconds > 0 ? Clock.Local.AddSeconds(expiresAfterXSeconds) : null;
        // TryAdd keeps the first entry: starting a key that is still running changes neither its
        // values nor its times.
        spans.TryAdd(
            eventKey,
            new Span(eventStartValue, eventStartDescription, Clock.Local, expiry)
        );
    }

    public static void EventFinished(
        string eventKey,
        string eventEndValue = "",
        string eventEndDescription = ""
    )
    {
        // Removing the span first lets a key finish once per start; an unknown key does nothing.
        if (spans.Remove(eventKey, out var span))
            Finish(eventKey, span, eventEndValue, Clock.Local, eventEndDescription);
    }

    public static void StopImmediately() => ShouldStop = true;
}

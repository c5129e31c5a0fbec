namespace Ashbrand.Engine;

/// <summary>
/// A made-up advertisement. It counts down and may be closed before its time. One with a reward then
/// waits for the player to take it.
/// </summary>
sealed class AdCard(int number, float seconds, bool hasReward, Action<bool> onEnd) : Card
{
    /// <summary>A second click on the button that asked for it may land on the way out.</summary>
    const float SecondsWithoutWayOut = 1;

    readonly float length = seconds;
    float left = seconds;
    AdCardFace? face;

    bool IsWatched => left <= 0;

    protected override void Draw(Entity canvas)
    {
        face =
            Catalog.Load<AdCardFace>(AdCardFace.TemplatePath)?.Copy(canvas)
            ?? canvas.Add<PlainAdFace>();
        face.Show(number, hasReward);
        face.ShowTime(left, 0);
        face.leaveButton?.Clicked.Add(End);
        face.leaveButton?.Usable = false;
        face.collectButton?.Clicked.Add(End);
    }

    protected override void Run(float seconds)
    {
        if (IsWatched)
            return;
        left -= seconds;
        face!.leaveButton?.Usable = length - left >= SecondsWithoutWayOut;
        face.ShowTime(MathF.Max(left, 0), Math.Clamp(1 - left / length, 0, 1));
        if (!IsWatched)
            return;
        if (hasReward)
            face.ShowEnd();
        else
            End();
    }

    /// <summary>Nobody loses a reward by it.</summary>
    protected override void GoBack()
    {
        if (IsWatched || !hasReward)
            End();
    }

    /// <summary>Who has watched it gets his reward also when he leaves the game instead.</summary>
    protected override void Leave() => End();

    void End()
    {
        Close();
        onEnd(IsWatched);
    }
}

using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Battle;

/// <summary>
/// Shows the player climbing after a won fight, and dropping after a lost one. His place comes from the
/// level on the board, which each showing moves by one; all others are made up around him.
/// </summary>
public sealed class LeaderboardController : Component
{
    const int HighestLevel = 99;
    const float CurveEnd = 10;

    /// <summary>Down there a level is worth so many places, more or less.</summary>
    const int FirstUnsurePlace = 1000;
    const int MostUnsurePlaces = 500;

    const float FullSize = .99f;
    const float Grown = 1.4f;
    const float GrowSeconds = .5f;
    const float ScrollSeconds = 1;
    const float ShrinkSeconds = .2f;

    /// <summary>From top to bottom.</summary>
    public List<LeaderCard> leaderCardList = [];
    public LeaderDataContainer? leaderDataContainer;

    /// <summary>The player's card.</summary>
    public int playerIndex = 2;

    /// <summary>Places by level, with the levels from -99 to 99 spread over -10 to 10.</summary>
    public Curve orderCurve = new();
    public Scroll? scrollRect;

    // How many cards stand around the place where he arrives, and around the one where he starts.
    public int consecutiveEndCount = 6;
    public int consecutiveStartCount = 10;

    /// <summary>Holds the player's card while the list moves below it.</summary>
    public Entity? holdRoot;
    public object? playerCardSprite;

    Sequence? moving;

    protected override void OnSwitchedOff() => moving.Stop();

    int PlaceAt(int level)
    {
        float share = Math.Clamp((level + HighestLevel) / (2f * HighestLevel), 0, 1);
        return Numbers.Round(orderCurve.At(-CurveEnd + 2 * CurveEnd * share));
    }

    public void SetLeaders(bool downgrade)
    {
        int level = Records.Battle.BossLeaderLevel;
        int start = PlaceAt(downgrade ? level : level - 1);
        int final = PlaceAt(downgrade ? level - 1 : level);
        if (final >= FirstUnsurePlace)
            final += downgrade ? Dice.Int(-MostUnsurePlaces, 0) : Dice.Int(0, MostUnsurePlaces);
        Records.Battle.BossLeaderLevel += downgrade ? -1 : 1;
        Records.Battle.Save();

        scrollRect?.Place = downgrade ? 1 : 0;
        scrollRect?.Refresh();
        if (!downgrade)
            leaderCardList.Reverse();
        // Who climbs starts at the lower end of the list, where the places are high.
        int way = downgrade ? 1 : -1;
        FillCards(start, way);
        NumberWay(start, final, way);
        NumberEnd(final, way);
        StopRoutines();
        moving.Stop();
        Run(MoveOnceOpen(downgrade, start, final));
    }

    /// <summary>A panel that still grows out of nothing has no places yet.</summary>
    IEnumerator<Wait?> MoveOnceOpen(bool downgrade, int start, int final)
    {
        while (Entity.Size.X < FullSize)
            yield return null;
        Move(downgrade, start, final);
    }

    void FillCards(int start, int way)
    {
        var leaders = leaderDataContainer?.leaderDataList ?? [];
        for (int i = 0; i < leaderCardList.Count; i++)
        {
            var card = leaderCardList[i];
            if (i == playerIndex)
            {
                card.SetLeader("YOU", start, 0);
                card.ChangeCardImage(playerCardSprite);
                card.Entity.Name = "PlayerLeaderCard";
                continue;
            }
            int place = start + way * (i - playerIndex);
            if (leaders.Count == 0)
                continue;
            var leader = leaders[(place % leaders.Count + leaders.Count) % leaders.Count];
            card.SetLeader(leader.name, Math.Max(place, 1), 0);
            card.SetCountryImage(leader.countrySprite);
        }
    }

    /// <summary>The cards that only fly by.</summary>
    void NumberWay(int start, int final, int way)
    {
        int count = leaderCardList.Count;
        float from = Math.Max(start + way * consecutiveStartCount, 1);
        float to = Math.Max(final - way * consecutiveEndCount, 1);
        for (int i = consecutiveStartCount; i < count; i++)
            if (i != playerIndex)
                leaderCardList[i].SetLeaderOrder(Numbers.Round(Mix.Of(from, to, i / (float)count)));
    }

    /// <summary>All places around the final one; that is the player's.</summary>
    void NumberEnd(int final, int way)
    {
        int first = leaderCardList.Count - consecutiveEndCount;
        for (int k = 0; k < consecutiveEndCount; k++)
        {
            if (first + k < 0 || first + k == playerIndex)
                continue;
            int skipped = k >= consecutiveEndCount - playerIndex ? 1 : 0;
            leaderCardList[first + k]
                .SetLeaderOrder(final - way * (consecutiveEndCount - playerIndex - k - skipped));
        }
    }

    // ---- the way ----

    void Move(bool downgrade, int start, int final)
    {
        if (leaderCardList.ElementAtOrDefault(playerIndex) is not { cardRoot: { } content } card)
            return;
        float height = card.Entity.Position.Y;
        content.SetParent(holdRoot);
        content.SetY(height);
        moving = Sequence
            .New()
            .Then(Tween.Scale(content, Grown, GrowSeconds).With(Ease.OutBack))
            .Then(Tween.Value(0, 1, ScrollSeconds, Scroll))
            .Do(PutBack)
            .Then(Tween.Scale(content, 1, ShrinkSeconds).With(Ease.InBack));

        void Scroll(float share)
        {
            scrollRect?.Place = downgrade ? 1 - share : share;
            card.SetLeaderOrder((int)(start + (final - start) * Math.Clamp(share, 0, 1)));
        }

        void PutBack()
        {
            content.SetParent(card.Entity, keepPlace: false);
            content.LocalPosition = Vector3.Zero;
            card.Entity.SiblingIndex = downgrade
                ? leaderCardList.Count - 1 - playerIndex
                : playerIndex;
        }
    }
}

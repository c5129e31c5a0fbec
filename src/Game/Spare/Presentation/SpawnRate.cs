namespace Ashbrand.Game.Presentation;

/// <summary>
/// A bag that holds each index a number of times. Draws come without putting back, so over a whole bag
/// every index comes exactly as often as it was put in. An empty bag fills itself.
/// Nobody outside of this folder calls it.
/// </summary>
public sealed class SpawnRate
{
    const float LeastDraw = .01f;

    readonly int[] counts;
    readonly int[] left;
    readonly int maxCount;
    int[] currentRatioList = [];
    int currentCount;

    /// <summary>What a full bag holds.</summary>
    public IReadOnlyList<int> Counts => counts;

    public SpawnRate(IReadOnlyList<int> countList)
    {
        counts = [.. countList];
        left = [.. countList];
        maxCount = counts.Sum();
        if (maxCount <= 0)
            Log.Error("Rate max count must be bigger than 0");
    }

    /// <summary>The more there are of an index, the likelier it comes.</summary>
    public int Get() => Draw(left);

    /// <summary>
    /// By weights of the caller's, among those that are left. When all of those weigh nothing, what is
    /// left of them counts and is written into the list.
    /// </summary>
    public int Get(int[] percents)
    {
        if (SumOfLeft(percents) <= 0)
            for (int i = 0; i < Math.Min(percents.Length, left.Length); i++)
                if (left[i] > 0 && percents[i] == 0)
                    percents[i] = left[i];
        return Draw(percents);
    }

    public void SetNewRatio(int[] percents) => currentRatioList = [.. percents];

    public int GetWithRatio() => Get(currentRatioList);

    int SumOfLeft(int[] weights)
    {
        int sum = 0;
        for (int i = 0; i < Math.Min(weights.Length, left.Length); i++)
            if (left[i] > 0)
                sum += weights[i];
        return sum;
    }

    int Draw(int[] weights)
    {
        float draw = Dice.Float(LeastDraw, 1) * SumOfLeft(weights);
        float band = 0;
        int drawn = -1;
        for (int i = 0; i < left.Length && (drawn < 0 || draw >= band); i++)
        {
            if (left[i] <= 0)
                continue;
            // A draw beyond all bands stays with the last index that has something left.
            drawn = i;
            band += i < weights.Length ? weights[i] : 0;
        }
        return drawn < 0 ? 0 : Take(drawn);
    }

    int Take(int index, int count = 1)
    {
        left[index] -= count;
        currentCount += count;
        if (currentCount >= maxCount)
            Reset();
        return index;
    }

    /// <summary>Takes up to so many of one index out of the bag. False when none of it is left.</summary>
    public bool TryGetSpecificCount(int index, int count, out int specificCount)
    {
        specificCount = Math.Clamp(count, 0, left.ElementAtOrDefault(index));
        if (specificCount > 0)
            Take(index, specificCount);
        return specificCount > 0;
    }

    /// <summary>Puts back what was taken; what the bag has no room for is dropped.</summary>
    public bool TryGiveBack(int index, int count)
    {
        int room = counts.ElementAtOrDefault(index) - left.ElementAtOrDefault(index);
        int given = Math.Clamp(count, 0, room);
        if (given == 0)
            return false;
        left[index] += given;
        currentCount -= given;
        return true;
    }

    public void Reset()
    {
        counts.CopyTo(left, 0);
        currentCount = 0;
    }
}

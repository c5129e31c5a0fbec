using Ashbrand.Tools;

namespace Ashbrand.Bench;

/// <summary>
/// Ten days of a usual player, and three of one who watches every advertisement: nothing stops them, the
/// sword gets better each day, and hardly a road would have carried a hand at rest.
/// </summary>
static class FirstDays
{
    const int Step = 7;

    /// <summary>Percent: a lucky one now and then is no way to play.</summary>
    const int MostIdleWins = 10;

    public static IEnumerable<Figure> Measure()
    {
        foreach (var (habits, count) in new[] { (Habits.Normal, 10), (Habits.Watcher, 3) })
        {
            var life = new Life(habits, number: 1, Step, triesIdle: true);
            var days = Enumerable.Range(0, count).Select(_ => life.NextDay()).ToList();
            int lost = days.Max(day => day.MostLostInARow);
            int better = days.Count(day => day.Raises > 0);
            float idle = 100f * days.Sum(day => day.IdleWins.Count) / days.Sum(day => day.IdleRuns);
            yield return new Figure(
                $"{habits.Name}, {count} days: lost, better, idle",
                $"4-, {count}, {MostIdleWins}- %",
                $"{lost}, {better}, {idle:0} %",
                lost <= 4 && better == count && idle <= MostIdleWins
            );
        }
    }
}

using Ashbrand.Tools;

namespace Ashbrand.Bench;

/// <summary>
/// Ten days of a usual player, and three of one who watches every advertisement: nothing stops them, the
/// sword gets better each day, and neither could have done without his thumb. A few roads still carry a hand
/// at rest: two late ones, and in the first hour those that a revive helps over.
/// </summary>
static class FirstDays
{
    const int Step = 7;

    public static IEnumerable<Figure> Measure()
    {
        foreach (
            var (habits, count, carried) in new[] { (Habits.Normal, 10, 3), (Habits.Watcher, 3, 6) }
        )
        {
            var life = new Life(habits, number: 1, Step, triesIdle: true);
            var days = Enumerable.Range(0, count).Select(_ => life.NextDay()).ToList();
            int lost = days.Max(day => day.MostLostInARow);
            int better = days.Count(day => day.Raises > 0);
            int idle = days.Sum(day => day.IdleWins.Count);
            yield return new Figure(
                $"{habits.Name}, {count} days: lost, better, idle",
                $"4-, {count}, {carried}-",
                $"{lost}, {better}, {idle}",
                lost <= 4 && better == count && idle <= carried
            );
        }
    }
}

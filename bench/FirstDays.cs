using Ashbrand.Tools;

namespace Ashbrand.Bench;

/// <summary>
/// Ten days of a usual player, and nine of one who watches every advertisement: nothing stops them, the sword
/// gets better each day, and a hand at rest would have lost nearly all of these runs, with all help two of three.
/// </summary>
static class FirstDays
{
    readonly record struct Promise(Habits Habits, int Days, int Step, int MostIdleWins);

    static readonly Promise[] promises =
    [
        new(Habits.Normal, Days: 10, Step: 7, MostIdleWins: 10),
        // Help is offered at a level now and then, so each is played.
        new(Habits.Watcher, Days: 9, Step: 1, MostIdleWins: 33),
    ];

    public static IEnumerable<Figure> Measure()
    {
        foreach (var (habits, count, step, mostIdleWins) in promises)
        {
            var life = new Life(habits, number: 1, step, triesIdle: true);
            var days = Enumerable.Range(0, count).Select(_ => life.NextDay()).ToList();
            int lost = days.Max(day => day.MostLostInARow);
            int better = days.Count(day => day.Raises > 0);
            float idle = 100f * days.Sum(day => day.IdleWins.Count) / days.Sum(day => day.IdleRuns);
            yield return new Figure(
                $"{habits.Name}, {count} days: lost, better, idle",
                $"4-, {count}, {mostIdleWins}- %",
                $"{lost}, {better}, {idle:0} %",
                lost <= 4 && better == count && idle <= mostIdleWins
            );
        }
    }
}

using System.Globalization;

namespace Ashbrand.Ears;

/// <summary>Buttons that are pressed on the way, as "1.5:LOOKS": the second and the button's name.</summary>
sealed class Presses
{
    readonly Queue<(float Second, string Button)> waiting;

    public Presses(IEnumerable<string> words) =>
        waiting = new(words.Where(word => word.Contains(':')).Select(Read));

    public bool Any => waiting.Count > 0;

    static (float Second, string Button) Read(string word)
    {
        int colon = word.IndexOf(':');
        return (float.Parse(word[..colon], CultureInfo.InvariantCulture), word[(colon + 1)..]);
    }

    /// <summary>Presses what is due by now. Who can't find a button hears which ones there are.</summary>
    public void Until(float second)
    {
        while (waiting.TryPeek(out var next) && next.Second <= second)
        {
            waiting.Dequeue();
            var seen = Scenes.All<Button>().Where(it => it.Usable && it.Entity.ShownInTree);
            if (seen.LastOrDefault(it => it.Entity.Name == next.Button) is { } button)
                button.Press();
            else
                Console.Error.WriteLine(
                    $"No button {next.Button}, but {string.Join(", ", seen.Select(it => it.Entity.Name))}"
                );
        }
    }
}

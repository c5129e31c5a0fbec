using Ashbrand.Content;

namespace Ashbrand.Desktop;

static class Program
{
    static int Main()
    {
        Log.Writer = static line => Console.Error.WriteLine($"{line.Kind}: {line.Text}");
        using var window = GameWindow.Open("Ashbrand");
        if (window == null)
        {
            Console.Error.WriteLine("Ashbrand needs a screen to open its window on.");
            return 1;
        }
        new GameHost(window).Run(() =>
        {
            GameContent.Register();
            Scenes.Load(0);
        });
        return 0;
    }
}

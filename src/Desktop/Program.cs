using Ashbrand.Content;

namespace Ashbrand.Desktop;

static class Program
{
    /// <summary>With the name of a scene it begins there, for those who build one.</summary>
    static int Main(string[] arguments)
    {
        Log.Writer = static line => Console.Error.WriteLine($"{line.Kind}: {line.Text}");
        using var host = GameHost.Open("Ashbrand");
        if (host == null)
        {
            Console.Error.WriteLine("Ashbrand needs a screen to open its window on.");
            return 1;
        }
        host.Run(() =>
        {
            GameContent.Register();
            if (arguments is [var scene])
                Scenes.Load(scene);
            else
                Scenes.Load(0);
        });
        return 0;
    }
}

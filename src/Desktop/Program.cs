namespace Ashbrand.Desktop;

static class Program
{
    static void Main() { }
}

// Draws any moment of any scene into a picture:
// dotnet run --project tools/Shots -- Example 1.5 cut.png 0.5:540,900 0.8:900,1000 1.2:up
using Ashbrand.Content;
using Ashbrand.Shots;

if (Order.Read(args) is not { } order)
    return 2;
using var photographer = new Photographer(order.Width, order.Height);
GameContent.Register();
return photographer.Take(order) ? 0 : 1;

using Ashbrand.Content;
using Ashbrand.Shots;

// Draws any moment of any scene into a picture:
// dotnet run --project tools/Shots -- Game_Scene 4 cut.png 1:540,300 1.2:800,300 3:up

if (Order.Read(args) is not { } order)
    return 2;
using var photographer = new Photographer(order.Width, order.Height);
GameContent.Register();
return photographer.Take(order) ? 0 : 1;

namespace Ashbrand.Game.Presentation;

/// Models that stand in panels.
public static class Showroom
{
    /// The cameras of the world don't see it any more.
    public static void MoveToShowroom(this Entity model)
    {
        foreach (var renderer in model.AllBelow<Renderer>(hidden: true))
            renderer.Entity.Layer = Layers.Showroom;
    }
}

namespace Ashbrand.Game.Presentation;

/// <summary>Models that stand in panels.</summary>
public static class Showroom
{
    /// <summary>The cameras of the world don't see it any more.</summary>
    public static void MoveToShowroom(this Entity model)
    {
        foreach (var renderer in model.AllBelow<Renderer>(hidden: true))
            renderer.Entity.Layer = Layers.Showroom;
    }
}

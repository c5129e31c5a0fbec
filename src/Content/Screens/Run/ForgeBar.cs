/*
 * Builds the forge's progress bar and hands its parts to a ForgeSlider on the root. The value
 * lives in a Slider on the bar's entity, and ShowsSlider copies its share into the picture's fill
 * on each late frame.
 */
using Ashbrand.Content.Interface;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Screens;

/// <summary>How near the forge's next level is; what the sword fells fills it.</summary>
static class ForgeBar
{
    public static ForgeSlider Build(Entity under)
    {
        var root = Kit.Part(under, "Forge", Spot.Top(136, 340, 54));
        var bar = Kit.Bar(root, "Bar", ButtonColour.Orange, Spot.Middle(0, 0, 260, 30));
        Kit.Icon(root, "forge", Spot.Left(36, 76, 76));
        // Turned off for hits, the slider serves as a gauge and not as a control.
        var slider = bar.Entity.Add<Slider>(slider => slider.TakesHits = false);
        // Must sit on the same entity as the Slider and the bar's Picture, because it looks for
        // both on its own entity.
        bar.Entity.Add<ShowsSlider>();
        var number = Kit.Picture(
            root,
            "Level",
            Faces.Plate(ButtonColour.Orange),
            Spot.Right(22, 92, 46)
        );
        var level = Kit.Bold(number.Entity, "0", 32, Spot.All, ButtonColour.Orange.Letters);
        return root.Add<ForgeSlider>(forge =>
        {
            forge.mainRoot = root;
            forge.sliderRoot = bar.Entity;
            forge.targetSlider = slider;
            forge.forgeLevelTextField = level;
        });
    }
}

/// <summary>Fills the picture beside a slider as far as its value goes.</summary>
public sealed class ShowsSlider : Component
{
    protected override void OnLateFrame()
    {
        // If either component is missing, the fill stays as it was.
        if (Get<Slider>() is { } slider && Get<Picture>() is { } picture)
            picture.Fill = slider.Share;
    }
}

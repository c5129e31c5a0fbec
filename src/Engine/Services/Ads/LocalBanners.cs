/*
 * Keeps one strip for each unit, on a canvas of its own. Create builds it hidden, Show and Hide
 * only switch that canvas, and Destroy removes it together with its entry. Loaded and RevenuePaid
 * go through Loop.Post, while a click is raised straight from the button.
 */
namespace Ashbrand.Engine;

/// <summary>A strip at the bottom centre that says what would be there.</summary>
public sealed class LocalBanners : IBanners
{
    const float Width = 960;

    sealed class Banner
    {
        public required AdInfo Ad { get; init; }
        public required Entity Strip { get; init; }
        public required Picture Ground { get; init; }
        public bool IsPaid;
    }

    readonly Dictionary<string, Banner> banners = [];
    /// <summary>
    /// Kept apart from the banners, so a colour set before Create, or before a Destroy, still holds
    /// for the unit's next strip.
    /// </summary>
    readonly Dictionary<string, Colour> grounds = [];

    public AdEvents Events { get; } = new();

    public float Height => 150;

    /// <summary>There is nobody to tell it to.</summary>
    public void SetExtra(string unit, string key, string value) { }

    public void SetBackground(string unit, Colour colour)
    {
        grounds[unit] = colour;
        if (banners.TryGetValue(unit, out var banner))
            banner.Ground.Colour = colour;
    }

    public void Create(string unit, string placement)
    {
        // A second Create replaces the strip; otherwise the old canvas would stay with no entry
        // left to remove it by.
        Destroy(unit);
        var ad = new AdInfo(unit, "BANNER")
        {
            Network = "Make-believe",
            Placement = placement,
            NetworkPlacement = "strip",
            Creative = "strip",
            Revenue = .0002,
            Precision = "exact",
        };
        banners[unit] = Draw(ad);
        Loop.Post(() =>
        {
            // A unit whose banner was destroyed meanwhile reports no load.
            if (banners.ContainsKey(unit))
                Events.Loaded.Raise(ad);
        });
    }

    Banner Draw(AdInfo ad)
    {
        var canvas = CardParts.Canvas("Banner");
        canvas.Shown = false;
        // Leaving a scene ends the roots that don't survive, and the entry here would then hold a
        // removed strip.
        canvas.Survive();
        var strip = CardParts.Box(
            canvas,
            new Rect(0, Height / 2, Width, Height),
            grounds.GetValueOrDefault(ad.Unit, Colour.White),
            corner: 20
        );
        var area = strip.Get<Area>()!;
        area.AnchorMin = area.AnchorMax = new Vector2(.5f, 0);
        CardParts.Write(strip, new Rect(0, 0, Width, Height), "YOUR BANNER COULD BE HERE", 44);
        strip.Add<Button>(button => button.Clicked.Add(() => Events.Clicked.Raise(ad)));
        return new Banner
        {
            Ad = ad,
            Strip = canvas,
            Ground = strip.Get<Picture>()!,
        };
    }

    public void Show(string unit)
    {
        if (!banners.TryGetValue(unit, out var banner))
            return;
        banner.Strip.Shown = true;
        // Each strip pays once, at its first Show; hiding it and showing it again adds nothing.
        if (banner.IsPaid)
            return;
        banner.IsPaid = true;
        Loop.Post(() => Events.RevenuePaid.Raise(banner.Ad));
    }

    public void Hide(string unit)
    {
        if (banners.TryGetValue(unit, out var banner))
            banner.Strip.Shown = false;
    }

    public void Destroy(string unit)
    {
        Hide(unit);
        if (banners.Remove(unit, out var banner))
            banner.Strip.Remove();
    }
}

namespace Ashbrand.Game.Shell;

/// <summary>
/// The screen of an offer as the publisher's live service describes it. The names are those on the
/// wire.
/// Nobody calls it.
/// </summary>
public sealed class OfferUIData
{
    public ContainerData container = new();
    public ComponentData[] components = [];
}

/// <summary>The space that the positions of the components refer to.</summary>
public sealed class ContainerData
{
    public float width;
    public float height;
}

public sealed class ComponentData
{
    public string type = "";
    public string url = "";
    public float x;
    public float y;
    public float width;
    public float height;

    /// <summary>What it says.</summary>
    public string characters = "";

    /// <summary>What a touch on it does.</summary>
    public string action = "";
    public int font_size;
    public string animation_url = "";
    public string font_post_script_name = "";
    public ColourData stroke = new();
    public float stroke_weight;
    public ColourData fill = new();
    public float rotation;
    public string name = "";
    public string text_align_horizontal = "";
    public string text_align_vertical = "";
    public float real_w;
}

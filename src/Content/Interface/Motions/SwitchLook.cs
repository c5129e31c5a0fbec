namespace Ashbrand.Content.Interface;

/// <summary>The word of a switch stands on the side that its knob leaves free.</summary>
public sealed class SwitchLook : Component
{
    public Label? Word;

    object? known;

    protected override void OnSwitchedOn() => Show();

    protected override void OnFrame() => Show();

    void Show()
    {
        if (Word == null || Get<Picture>()?.Image is not { } image || image == known)
            return;
        known = image;
        bool isOpen = Equals(image, Faces.SwitchOpen);
        var area = Word.Get<Area>()!;
        float side = MathF.Abs(area.Offset.X);
        area.Offset = area.Offset with { X = isOpen ? -side : side };
        Word.Edge = isOpen ? ButtonColour.Green.Letters : ButtonColour.Off.Letters;
    }
}

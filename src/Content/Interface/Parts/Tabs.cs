namespace Ashbrand.Content.Interface;

/// <summary>Tabs of which one is open.</summary>
public sealed class Tabs : Component
{
    public List<Button> Buttons = [];

    /// <summary>The number of the open tab.</summary>
    public int Chosen;

    /// <summary>Raised with the index when the player taps another one.</summary>
    public Listeners<int> Changed = new();

    protected override void OnCreated()
    {
        for (int i = 0; i < Buttons.Count; i++)
        {
            int index = i;
            Buttons[i].Clicked.Add(() => Tap(index));
        }
        Show();
    }

    void Tap(int index)
    {
        if (index == Chosen)
            return;
        Open(index);
        Changed.Raise(index);
    }

    public void Open(int index)
    {
        Chosen = index;
        Show();
    }

    void Show()
    {
        for (int i = 0; i < Buttons.Count; i++)
        {
            bool isOpen = i == Chosen;
            if (Buttons[i].Get<Picture>() is { } ground)
                ground.Image = isOpen ? Faces.OpenTab : Faces.ClosedTab;
            if (Buttons[i].Below<Label>(hidden: true) is { } name)
                name.Colour = isOpen ? Palette.Ink : Palette.LowWell;
        }
    }
}

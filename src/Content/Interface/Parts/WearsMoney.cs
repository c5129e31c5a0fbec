namespace Ashbrand.Content.Interface;

/// <summary>Keeps a coin, alone or before a sum, at the one that the player pays with.</summary>
public sealed class WearsMoney : Component
{
    protected override void OnFirstFrame()
    {
        if (Get<Leading>() is { } sum)
            sum.Change(Icons.Money);
        else
            Get<Picture>()?.Image = Icons.Money;
    }
}

namespace Ashbrand.Content.Interface;

/// <summary>Keeps a coin, alone or before a sum, at the one that the player pays with.</summary>
public sealed class WearsMoney : Component
{
    /// <summary>The picture shows many.</summary>
    public bool IsHeap;

    protected override void OnFirstFrame()
    {
        if (Get<Leading>() is { } sum)
            sum.Change(Icons.Money);
        else
            Get<Picture>()?.Image = IsHeap ? Icons.MoneyHeap : Icons.Money;
    }
}

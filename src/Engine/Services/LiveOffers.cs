namespace Ashbrand.Engine;

/// <summary>Offers that the publisher makes while the game runs.</summary>
public interface ILiveOffers
{
    /// <summary>Says whether there will be any.</summary>
    void Start(Action<bool> onAnswer);
}

public sealed class NoLiveOffers : ILiveOffers
{
    public void Start(Action<bool> onAnswer) => Loop.Post(() => onAnswer(false));
}

namespace Ashbrand.Engine;

/// Offers that the publisher makes while the game runs.
public interface ILiveOffers
{
    /// Says whether there will be any.
    void Start(Action<bool> onAnswer);
}

public sealed class NoLiveOffers : ILiveOffers
{
    public void Start(Action<bool> onAnswer) => Loop.Post(() => onAnswer(false));
}

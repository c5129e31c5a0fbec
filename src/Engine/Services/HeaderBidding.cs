namespace Ashbrand.Engine;

/// <summary>What bidders answered for a slot: an offer, or why there is none.</summary>
public readonly record struct Bid(bool IsOffer, string Text);

/// <summary>Lets bidders name their price before an advertisement is loaded.</summary>
public interface IHeaderBidding
{
    void Start(string applicationId);
    void Ask(string slot, int width, int height, bool isVideo, Action<Bid> onAnswer);
}

public sealed class NoHeaderBidding : IHeaderBidding
{
    public void Start(string applicationId) { }

    public void Ask(string slot, int width, int height, bool isVideo, Action<Bid> onAnswer) =>
        Loop.Post(() => onAnswer(new Bid(false, "There are no bidders.")));
}

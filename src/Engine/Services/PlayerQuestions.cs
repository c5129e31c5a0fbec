namespace Ashbrand.Engine;

/// What the machine itself asks the player.
public interface IPlayerQuestions
{
    void AllowNotifications(Action<bool> onAnswer);
    void Review(Action<bool> onAnswer);
}

/// There is nobody to ask: the answer is no.
public sealed class LocalQuestions : IPlayerQuestions
{
    public void AllowNotifications(Action<bool> onAnswer) => Loop.Post(() => onAnswer(false));

    public void Review(Action<bool> onAnswer) => Loop.Post(() => onAnswer(false));
}

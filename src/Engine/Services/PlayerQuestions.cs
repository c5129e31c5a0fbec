namespace Ashbrand.Engine;

/// <summary>What the machine itself asks the player.</summary>
public interface IPlayerQuestions
{
    void AllowNotifications(Action<bool> onAnswer);
    void Review(Action<bool> onAnswer);
}

/// <summary>There is nobody to ask: the answer is no.</summary>
public sealed class LocalQuestions : IPlayerQuestions
{
    public void AllowNotifications(Action<bool> onAnswer) => Loop.Post(() => onAnswer(false));

    public void Review(Action<bool> onAnswer) => Loop.Post(() => onAnswer(false));
}

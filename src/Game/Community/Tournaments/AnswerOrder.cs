namespace Ashbrand.Game.Community;

/// <summary>
/// Answers may overtake each other. This one tells those that still say something new from those that are
/// older than what is known by now.
/// </summary>
sealed class AnswerOrder
{
    int asked;
    int answered;

    /// <summary>The number of a new question.</summary>
    public int Ask() => ++asked;

    /// <summary>A later question was answered already.</summary>
    public bool IsOvertaken(int question) => question < answered;

    /// <summary>Whether the answer that just came says something new.</summary>
    public bool IsNews(int question)
    {
        if (IsOvertaken(question))
            return false;
        answered = question;
        return true;
    }

    /// <summary>Something happened that no answer to the questions so far can know.</summary>
    public void Overtake() => answered = asked + 1;
}

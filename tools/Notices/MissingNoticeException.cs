namespace Ashbrand.Notices;

/// <summary>Something can't be passed on, because nobody says on which terms.</summary>
sealed class MissingNoticeException(string message) : Exception(message);

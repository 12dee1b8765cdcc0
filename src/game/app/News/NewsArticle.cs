namespace Talvo;

/// <summary>A news page and the period in which it is shown.</summary>
public sealed record NewsArticle(string Html, DateTime StartDate, DateTime EndDate);

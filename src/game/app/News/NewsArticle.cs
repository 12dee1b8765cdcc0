namespace Talvo;

/// <summary>A page of news and the time in which it is shown.</summary>
public sealed record NewsArticle(string Html, DateTime StartDate, DateTime EndDate);

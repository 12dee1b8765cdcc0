using Korvat.GUIEngine;

namespace Talvo.GUI;

public sealed record NewsModel(List<NewsArticle> News, bool ForceWatch) : IGUIModel;

/// <summary>The news tab.</summary>
public class NewsController(NewsModel model) : ClosedScreenController<NewsModel>(model);

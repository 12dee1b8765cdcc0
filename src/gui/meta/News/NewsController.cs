using Korvat.Core;
using Korvat.GUIEngine;
using Talvo.Definitions;

namespace Talvo.GUI;

/// <param name="ForceWatch">Hides the navigator until the last article has been shown.</param>
public sealed record NewsModel(List<NewsArticle> News, bool ForceWatch) : IGUIModel
{
    /// <summary>The index of the shown article, or -1.</summary>
    public int CurrentNews { get; set; } = -1;
}

/// <summary>The news tab. It shows one article at a time; reaching the last marks all of them as read.</summary>
public class NewsController(NewsModel model) : GUIBaseTabScreenController<NewsModel, GUINews>(model)
{
    private NewsFields Fields => _gui.Fields.DataRow;
    private int LastIndex => Model.News.Count - 1;

    public void UpdateNews()
    {
        var current = Model.CurrentNews;
        Fields.ShownHtml.SetSingleValue(current < 0 ? null : Model.News[current].Html);
        Fields.NoNews.SetVisible(current < 0);
        Fields.NewsCounter.SetVisible(current >= 0);
        Fields.NewsCounter.Set($"{current + 1} / {Model.News.Count}");
        Fields.OnPreviousClick.SetVisible(current > 0);
        Fields.OnNextClick.SetVisible(current < LastIndex);
        Fields.OnClose.SetVisible(current >= LastIndex);
        if (current < LastIndex)
            return;
        SetNavigatorActive(true);
        ServiceLocator.Get<NewsService>().SetAllWatched();
        _guiService.MainNavigator.RefreshAllBadge();
    }

    public void OnToPreviousClick(object sender)
    {
        if (Model.CurrentNews > 0)
            TurnTo(Model.CurrentNews - 1);
    }

    public void OnToNextClick(object sender) => TurnTo(Model.CurrentNews + 1);

    /// <summary>The tab does not react to a page that has finished loading.</summary>
    public void OnhtmlFinished(object? sender) { }

    /// <summary>Has no effect: <see cref="UpdateNews"/> alone decides which buttons are visible.</summary>
    public void SwapHideRevertBottomButtons(bool revert) { }

    protected override void InitializeEx()
    {
        Fields.BaseUrl.Set(_balanceService.General[General.NewsBaseUrl].StringValue);
        Fields.OnPreviousClick.SetOnClick(OnToPreviousClick);
        Fields.OnNextClick.SetOnClick(OnToNextClick);
        Fields.OnClose.SetOnClickTask(_ => OnBack());
        Fields.OnHtmlFinished.OnChange.AddListener(OnhtmlFinished);
        SetNavigatorActive(false);
        TurnTo(0);
    }

    private void TurnTo(int index)
    {
        Model.CurrentNews = Math.Min(index, LastIndex);
        UpdateNews();
    }

    /// <summary>With ForceWatch, shows or hides the navigator and sets the view's flags so that other views do not undo that.</summary>
    private void SetNavigatorActive(bool isActive)
    {
        if (!Model.ForceWatch)
            return;
        _gui.NeedTopbar = _gui.NeedBottombar = isActive;
        _guiService.ShowMainNavigator(isActive);
    }
}

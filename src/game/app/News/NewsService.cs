using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Localization;
using Korvat.Utils;
using Stage;
using Talvo.Data;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.Messaging;

namespace Talvo;

/// <summary>Tracks which news articles are unread, and downloads them again when the language changes.</summary>
public class NewsService : IService
{
    private IHttpService _httpService = null!;
    private UserService _userService = null!;
    private TimeService _timeService = null!;
    private LocalizationService _localizationService = null!;
    private bool _needToStartNews = true;

    public bool HasUnReadArticles => GetUnreadArticles().Count > 0;

    /// <summary>True if the menus should open on the news tab. Setting it to false suppresses that, as the tutorials do.</summary>
    public bool NeedToStartNews
    {
        get => _needToStartNews && HasUnReadArticles;
        set => _needToStartNews = value;
    }

    private static string LastCheckedKey => EnvironmentPrefixGenerator.AddEnvironmentPrefix("news_last_checked");

    public void Initialize()
    {
        _httpService = ServiceLocator.Get<IHttpService>();
        _userService = ServiceLocator.Get<UserService>();
        _timeService = ServiceLocator.Get<TimeService>();
        _localizationService = ServiceLocator.Get<LocalizationService>();
        _localizationService.RefreshLocalization.AddListener(this, OnRefreshLocalization);
        EventLocator.Find<UserEvents>().UserChanged.AddListener(ResetLastChecked);
    }

    /// <summary>Requests the articles in the selected language; the response updates the player's data.</summary>
    public async Task GetNews()
    {
        var response = await _httpService.Send(
            ServerEndpointGroups.NEWS,
            ServerEndpoints.GET_NEWS,
            new() { [ServerFields.LANGUAGE] = _localizationService.SelectedLanguage.Name.ToLowerInvariant() }
        );
        await response.CheckSuccess(LocalizationKeys.FAILEDGETLOCALIZATION);
    }

    public void OnRefreshLocalization() => TaskRunner.Run(ReloadTexts());

    /// <summary>Returns the articles that started after the player last looked at the news.</summary>
    public List<NewsArticle> GetUnreadArticles()
    {
        var articles = _userService.Me.News.Articles;
        return long.TryParse(Preferences.GetString(LastCheckedKey), out var lastChecked)
            ? articles.FindAll(article => article.StartDate.Ticks > lastChecked)
            : articles;
    }

    public void SetAllWatched() => Preferences.SetString(LastCheckedKey, $"{_timeService.GetServerTime().Ticks}");

    public void ResetLastChecked() => Preferences.Delete(LastCheckedKey);

    /// <summary>Fetches the news first, because that request tells the server the language of the messages.</summary>
    private async Task ReloadTexts()
    {
        await GetNews();
        await ServiceLocator.Get<MessageService>().ReloadMessages();
    }
}

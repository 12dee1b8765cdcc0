/*
 * Fills the service locator for one run of the application. OnStartup calls BindServices after the
 * framework has its configuration, which CreateAnalytics reads, and before it looks up the first
 * service. Services that need data from this context are created here and bound as instances; the
 * others are mostly lazy. Along the way, services are connected to the login, balance, focus and
 * exit events. When moving a line, check both the lookups made during initialization and the local
 * variables that later lines use.
 */
using Korvat.Analytics;
using Korvat.Analytics.Providers;
using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Localization;
using Korvat.MicroTransaction;
using Korvat.ResourceManagement;
using Korvat.Security;
using Korvat.Util.Cache;
using Talvo.Ads;
using Talvo.Balance;
using Talvo.Data;
using Talvo.Definitions;
using Talvo.DevTools;
using Talvo.GameMode;
using Talvo.GUI;
using Talvo.Messaging;
using Talvo.Notifications;
using Talvo.Rendering;
using Talvo.Timing;
using Talvo.Tutorials;

namespace Talvo;

/// <content>
/// The services in binding order. A service bound as an instance is initialized immediately and can only find those above it; a lazy one is
/// initialized on first use.
/// </content>
public partial class TalvoAppContext
{
    private void BindServices()
    {
        // Releases the services of an earlier start, so that none of them is found while the new
        // ones are bound.
        ServiceLocator.Flush();
        ServiceLocator.Bind<ClientInfoService>(BindType.Lazy);
        // Kept in a variable, like push and supportChat below, because its login listener can be
        // added only once the account service exists.
        CrashReportService crashReports = new();
        ServiceLocator.Bind(crashReports);
        ServiceLocator.Bind<LocalBackendSuite>(BindType.Lazy);
        // The helper is set before Bind, which initializes the service at once.
        TalvoPushNotificationService push = new() { Helper = _backendHelper };
        ServiceLocator.Bind(push);
        ServiceLocator.Bind(CreateAnalytics());
        ServiceLocator.Bind<CryptoService>(crypto => crypto.Init(CryptoSettings.Salt, CryptoSettings.SharedSecret));
        ServiceLocator.Bind<FrameScheduler>(BindType.Immediate);
        // Gets the GUI manager directly, because that is bound only further down.
        ServiceLocator.Bind(new AssetBundleService(_guiManager));
        ServiceLocator.Bind<CacheService>(BindType.Lazy);
        ServiceLocator.Bind<AssetManager>(BindType.Lazy);
        ServiceLocator.Bind<WebRequestPresenter>(BindType.Lazy);
        ServiceLocator.Bind<HttpService>(BindType.Lazy);
        var balance = new BalanceService();
        ServiceLocator.Bind(balance);
        // BalanceLoaded looks up MicroTransactionService, which the next line binds, so the event
        // must not be raised before that.
        balance.OnBalanceLoaded.AddListener(BalanceLoaded);
        ServiceLocator.Bind(new MicroTransactionService());
        ServiceLocator.Bind<UserService>(BindType.Lazy);
        ServiceLocator.Bind<InventoryService>(BindType.Lazy);
        ServiceLocator.Bind<DailyDealService>(BindType.Lazy);
        SupportChatService supportChat = new();
        ServiceLocator.Bind(supportChat);
        ServiceLocator.Bind(_socialService);
        ServiceLocator.Bind<LocalizationService>(BindType.Lazy);
        AccountService account = new();
        ServiceLocator.Bind(account);
        // These three listeners are registered during binding; OnLoggedIn of this context follows
        // only when the asset bundles are loaded.
        account.OnUserLoggedIn.AddListener(crashReports.OnLoggedin);
        account.OnUserLoggedIn.AddListener(supportChat.OnLoggedIn);
        account.OnUserLoggedIn.AddListener(push.OnLoggedIn);
        AdService ads = new();
        OnFocusChange.AddListener(ads.OnFocusChange);
        ServiceLocator.Bind(ads);
        ServiceLocator.Bind(_guiManager);
        ServiceLocator.Bind<GUIService>(BindType.Lazy);
        ServiceLocator.Bind<QualityManager>(BindType.Lazy);
        ServiceLocator.Bind<TimeService>(BindType.Lazy);
        ServiceLocator.Bind<ShaderCurve>(BindType.Lazy);
        ServiceLocator.Bind<EndlessLeaderboardService>(BindType.Lazy);
        ServiceLocator.Bind<EpisodeService>(BindType.Lazy);
        ServiceLocator.Bind<XPSystemService>(BindType.Lazy);
        ServiceLocator.Bind<EnergySystemService>(BindType.Lazy);
        ServiceLocator.Bind<MessageService>(BindType.Lazy);
        ServiceLocator.Bind<GameModeService>(BindType.Lazy);
        ServiceLocator.Bind<NewsService>(BindType.Lazy);
        ServiceLocator.Bind<AchievementService>(BindType.Lazy);
        ServiceLocator.Bind<DailyTaskService>(BindType.Lazy);
        ServiceLocator.Bind<PlayerProfileService>(BindType.Lazy);
        ServiceLocator.Bind<GlobalOptionsService>(BindType.Lazy);
        ServiceLocator.Bind<SpecialOfferService>(BindType.Lazy);
        ServiceLocator.Bind<SaleService>(BindType.Lazy);
        ServiceLocator.Bind<RateMeService>(BindType.Lazy);
        ServiceLocator.Bind<TimeManager>(BindType.Lazy);
        ServiceLocator.Bind<ConnectionChecker>(BindType.Lazy);
        ServiceLocator.Bind<DataProviderService>(BindType.Lazy);
        ServiceLocator.Bind<ConsistencyService>(BindType.Lazy);
        ServiceLocator.Bind<TalvoNotificationLogic>(BindType.Lazy);
        // Copies the authored test and network settings into the parameters before Bind
        // initializes the service. The services below are not bound yet at that moment.
        ServiceLocator.Bind(
            new GameService
            {
                Parameters = new()
                {
                    NetworkConfiguration = _networkConfiguration,
                    RunAutoTest = _runAutoTest,
                    RecordGUIInteractions = _recordGUIInteractions,
                    TestCase = _testCase,
                },
            }
        );
        ServiceLocator.Bind(_localNotificationService);
        ServiceLocator.Bind<TutorialService>(BindType.Lazy);
        // Bound as an instance because its constructor takes an argument.
        ServiceLocator.Bind(new TutorialServiceIngame("IngameTutorial"));
        ServiceLocator.Bind<DevTool>(BindType.Lazy);
        ServiceLocator.Bind<TalvoDevTool>(BindType.Lazy);
        ServiceLocator.Bind(new DeepLinkService());
        ServiceLocator.Bind<DailyLoginRewardService>(BindType.Lazy);
    }

    /// <summary>Events are sent only if the configuration has "analytics": {"collector_url": …, "access_token": …}.</summary>
    private AnalyticsService CreateAnalytics()
    {
        AnalyticsService analytics = new();
        // The listeners belong to this context, and a restart creates a new context along with a
        // new analytics service, so they do not pile up.
        OnFocusChange.AddListener(analytics.OnFocusChange);
        OnApplicationExit.AddListener(analytics.OnApplicationQuit);
        var collector = Framework.Config!["analytics"];
        // The token goes to a shared instance, and is set even if no provider is added below.
        KorvatAnalytics.SharedInstance.AccessToken = collector["access_token"].AsString();
        // A missing or malformed address gives false, and the service then runs without a
        // provider.
        if (Uri.TryCreate(collector["collector_url"].AsString(), UriKind.Absolute, out var url))
            analytics.AddProvider(new KorvatAnalyticsProvider($"{url.AbsoluteUri.TrimEnd('/')}/"));
        // Leaves exactly one slash at the end: "/collect" and "/collect//" both become
        // "/collect/".
        return analytics;
    }
}

using Korvat.Analytics;
using Korvat.Core;
using Talvo.Balance;
using Talvo.GameLogic;
using Talvo.GUI;

namespace Talvo;

/// <summary>Boots the game and starts and ends runs, one at a time.</summary>
public partial class GameService : IService
{
    /// <summary>Raised before the main scene is unloaded, so that static references to it can be released.</summary>
    public static readonly Dispatch OnWillRestartApp = new();
    public static readonly Dispatch OnDidRestartApp = new();

    private GUIService _guiService = null!;
    private AnalyticsService _analyticsService = null!;
    private UserService _userService = null!;
    private BalanceService _balanceService = null!;

    public GameServiceParameters Parameters { get; init; } = new();

    /// <summary>Raised when the local asset bundles are loaded.</summary>
    public Dispatch OnAssetbundleLoaded { get; } = new();

    /// <summary>Raised at the start of every run.</summary>
    public Dispatch OnGameStarted { get; } = new();

    /// <summary>The result whose screen is waiting for the player, or null.</summary>
    internal IGameResult? ShownResult { get; private set; }

    public void Initialize()
    {
        _guiService = ServiceLocator.Get<GUIService>();
        _analyticsService = ServiceLocator.Get<AnalyticsService>();
        _userService = ServiceLocator.Get<UserService>();
        _balanceService = ServiceLocator.Get<BalanceService>();
    }
}

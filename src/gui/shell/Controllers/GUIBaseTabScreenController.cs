using Korvat.Analytics;
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Korvat.Localization;
using Talvo.Balance;
using Talvo.Events;

namespace Talvo.GUI;

/// <summary>
/// Base class of the screens that are shown as tabs of the main navigator. Its services are set by <see cref="InitializeEx"/>, which
/// overrides call first.
/// </summary>
public abstract class GUIBaseTabScreenController<U, T>(U model) : GUITabScreenController<U, T>(model)
    where U : IGUIModel
    where T : GUIScreen
{
    protected GUIService _guiService = null!;
    protected UserService _userService = null!;
    protected BalanceService _balanceService = null!;
    protected AnalyticsService _analyticsService = null!;
    protected LocalizationService _localizationService = null!;
    protected GUIEvents _guiEvents = null!;

    /// <summary>The back key returns to the hub.</summary>
    public override Task OnBack() => MainNavigatorController.GetInstance().OnAgency(sender: null);

    protected override void InitializeEx()
    {
        _guiService = ServiceLocator.Find<GUIService>()!;
        _userService = ServiceLocator.Find<UserService>()!;
        _analyticsService = ServiceLocator.Find<AnalyticsService>()!;
        _balanceService = ServiceLocator.Find<BalanceService>()!;
        _localizationService = ServiceLocator.Find<LocalizationService>()!;
        _guiEvents = EventLocator.Find<GUIEvents>();
    }
}

using Korvat.Analytics;
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Korvat.Localization;
using Talvo.Balance;
using Talvo.Events;

namespace Talvo.GUI;

/// <summary>
/// Base class of the pages inside a tab screen. Its services are set by <see cref="InitializeEx"/>, which overrides call first.
/// </summary>
public abstract class GUIBaseTabController<U, T>(U model) : GUITabController<U, T>(model)
    where U : IGUIModel
    where T : GUIBase
{
    protected GUIService _guiService = null!;
    protected UserService _userService = null!;
    protected BalanceService _balanceService = null!;
    protected AnalyticsService _analyticsService = null!;
    protected LocalizationService _localizationService = null!;
    protected GUIEvents _guiEvents = null!;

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

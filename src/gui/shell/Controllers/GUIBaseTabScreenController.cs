using Korvat.Analytics;
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Korvat.Localization;
using Talvo.Balance;
using Talvo.Events;

namespace Talvo.GUI;

/// <summary>Base class of the screens that are shown as tabs of the main navigator.</summary>
public abstract class GUIBaseTabScreenController<U, T>(U model) : GUITabScreenController<U, T>(model)
    where U : IGUIModel
    where T : GUIScreen
{
    protected readonly GUIService _guiService = ServiceLocator.Get<GUIService>();
    protected readonly UserService _userService = ServiceLocator.Get<UserService>();
    protected readonly BalanceService _balanceService = ServiceLocator.Get<BalanceService>();
    protected readonly AnalyticsService _analyticsService = ServiceLocator.Get<AnalyticsService>();
    protected readonly LocalizationService _localizationService = ServiceLocator.Get<LocalizationService>();
    protected readonly GUIEvents _guiEvents = EventLocator.Find<GUIEvents>();

    /// <summary>The back key returns to the hub.</summary>
    public override Task OnBack() => MainNavigatorController.GetInstance().OnAgency(sender: null);
}

using Korvat.Analytics;
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Korvat.Localization;
using Talvo.Balance;
using Talvo.Events;

namespace Talvo.GUI;

/// <summary>Base class of the pages inside a tab screen.</summary>
public abstract class GUIBaseTabController<U, T>(U model) : GUITabController<U, T>(model)
    where U : IGUIModel
    where T : GUIBase
{
    protected readonly GUIService _guiService = ServiceLocator.Get<GUIService>();
    protected readonly UserService _userService = ServiceLocator.Get<UserService>();
    protected readonly BalanceService _balanceService = ServiceLocator.Get<BalanceService>();
    protected readonly AnalyticsService _analyticsService = ServiceLocator.Get<AnalyticsService>();
    protected readonly LocalizationService _localizationService = ServiceLocator.Get<LocalizationService>();
    protected readonly GUIEvents _guiEvents = EventLocator.Find<GUIEvents>();
}

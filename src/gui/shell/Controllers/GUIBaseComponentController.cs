using System.Numerics;
using Korvat.Analytics;
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Korvat.Localization;
using Stage;
using Talvo.Balance;
using Talvo.Events;

namespace Talvo.GUI;

/// <summary>Base class of the widgets that are placed inside other views.</summary>
public abstract class GUIBaseComponentController<U, T>(U model) : GUIComponentController<U, T>(model)
    where U : IGUIModel
    where T : GUIBase
{
    protected readonly GUIService _guiService = ServiceLocator.Get<GUIService>();
    protected readonly UserService _userService = ServiceLocator.Get<UserService>();
    protected readonly BalanceService _balanceService = ServiceLocator.Get<BalanceService>();
    protected readonly AnalyticsService _analyticsService = ServiceLocator.Get<AnalyticsService>();
    protected readonly LocalizationService _localizationService = ServiceLocator.Get<LocalizationService>();
    protected readonly GUIEvents _guiEvents = EventLocator.Find<GUIEvents>();

    private GUIDisplay Display =>
        _gui as GUIDisplay ?? throw new InvalidOperationException($"The view {typeof(T).Name} is not a shown {nameof(GUIDisplay)}.");

    /// <summary>Replaces the model. Override it to redraw the view.</summary>
    public virtual void Refresh(U model) => _model = model;

    public void SetLocalPosition(Vector3 position) => Display.SetLocalPosition(position);

    public void SetLocalScale(Vector3 scale) => Display.SetLocalScale(scale);

    public void SetParent(Transform parent) => Display.SetParent(parent);
}

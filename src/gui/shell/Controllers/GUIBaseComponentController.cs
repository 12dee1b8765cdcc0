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

/// <summary>
/// Base class of the widgets that are placed inside other views. Its services are set by <see cref="InitializeEx"/>, which overrides call
/// first.
/// </summary>
public abstract class GUIBaseComponentController<U, T>(U model) : GUIComponentController<U, T>(model)
    where U : IGUIModel
    where T : GUIBase
{
    protected GUIService _guiService = null!;
    protected UserService _userService = null!;
    protected BalanceService _balanceService = null!;
    protected AnalyticsService _analyticsService = null!;
    protected LocalizationService _localizationService = null!;
    protected GUIEvents _guiEvents = null!;

    private GUIDisplay Display =>
        _gui as GUIDisplay ?? throw new InvalidOperationException($"The view {typeof(T).Name} is not a shown {nameof(GUIDisplay)}.");

    /// <summary>Replaces the model. Override it to redraw the view.</summary>
    public virtual void Refresh(U model) => _model = model;

    public void SetLocalPosition(Vector3 position) => Display.SetLocalPosition(position);

    public void SetLocalScale(Vector3 scale) => Display.SetLocalScale(scale);

    public void SetParent(Transform parent) => Display.SetParent(parent);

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

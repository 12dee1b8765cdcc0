using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Korvat.Localization;
using Talvo.Balance;
using Talvo.Events;

namespace Talvo.GUI;

/// <summary>
/// Base class of the game's screens and popups. Its services are set by <see cref="InitializeEx"/>, which overrides call first.
/// </summary>
public abstract class GUIBaseScreenController<U, T>(U model) : GUIScreenController<U, T>(model)
    where U : IGUIModel
    where T : GUIScreen
{
    protected GUIService _guiService = null!;
    protected UserService _userService = null!;
    protected BalanceService _balanceService = null!;
    protected LocalizationService _localizationService = null!;
    protected GUIEvents _guiEvents = null!;

    protected override void InitializeEx()
    {
        _guiService = ServiceLocator.Find<GUIService>()!;
        _userService = ServiceLocator.Find<UserService>()!;
        _balanceService = ServiceLocator.Find<BalanceService>()!;
        _localizationService = ServiceLocator.Find<LocalizationService>()!;
        _guiEvents = EventLocator.Find<GUIEvents>();
    }

    /// <summary>Completes the response and leaves the screen open; the caller that awaits the response closes it.</summary>
    protected Task Respond(bool response)
    {
        _taskCompletionSource.TrySet(response);
        return Task.CompletedTask;
    }
}

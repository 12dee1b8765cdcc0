using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Korvat.Localization;
using Talvo.Balance;
using Talvo.Events;

namespace Talvo.GUI;

/// <summary>
/// Base class of the game's screens and popups. An error message can still be created after a restart has released the services: its
/// fields are null then, and nothing is shown.
/// </summary>
public abstract class GUIBaseScreenController<U, T>(U model) : GUIScreenController<U, T>(model)
    where U : IGUIModel
    where T : GUIScreen
{
    protected readonly GUIService _guiService = ServiceLocator.Find<GUIService>()!;
    protected readonly UserService _userService = ServiceLocator.Find<UserService>()!;
    protected readonly BalanceService _balanceService = ServiceLocator.Find<BalanceService>()!;
    protected readonly LocalizationService _localizationService = ServiceLocator.Find<LocalizationService>()!;
    protected readonly GUIEvents _guiEvents = EventLocator.Find<GUIEvents>();

    /// <summary>Completes the response and leaves the screen open; the caller that awaits the response closes it.</summary>
    protected Task Respond(bool response)
    {
        _taskCompletionSource.TrySet(response);
        return Task.CompletedTask;
    }
}

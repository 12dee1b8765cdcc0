using Korvat.GUIEngine.Components;
using Korvat.Logging;

namespace Korvat.GUIEngine;

/// <summary>Shows one page at a time in a tab screen. Each change creates a new controller and closes the previous one.</summary>
public sealed class GUITabChanger
{
    private static readonly ILog _logger = LogSystem.GetLogger<GUITabChanger>();
    private readonly GUIManager _guiManager = ServiceLocator.Get<GUIManager>();
    private TabInfo? _actualTabInfo;
    private bool _running;

    public IGUIController? ActualTab => _actualTabInfo?.Tab;
    public Type? ActualTabType => _actualTabInfo?.Type;

    /// <summary>
    /// Switches to a page, with all GUI input blocked meanwhile. Returns false if that page is already active, if another change is
    /// running, or if the change fails; the previous page stays then.
    /// </summary>
    /// <param name="parent">The transform or scene object that the page's view is created under.</param>
    /// <param name="tabScreen">The view whose tab button is highlighted.</param>
    public async Task<bool> ChangeTab<C>(StageObject? parent, IGUIModel? model, GUITabScreen tabScreen)
        where C : IGUIController
    {
        if (_running)
            return false;
        _guiManager.SetAllInputEnabled(false);
        _guiManager.RunningTabChanges++;
        _running = true;
        try
        {
            if (ActualTabType == typeof(C))
                return false;
            await Replace(GUIController.Create<C>(model), parent, tabScreen);
            return true;
        }
        catch (Exception exception)
        {
            _logger.Error("An error occured while changing tab: {0}", exception);
            return false;
        }
        finally
        {
            // The back key can change the outer tab while an inner one is still changing.
            if (--_guiManager.RunningTabChanges == 0)
                _guiManager.SetAllInputEnabled(true);
            _running = false;
        }
    }

    /// <summary>Closes the page without opening another. During a change, it closes the new page as soon as that is open.</summary>
    public async Task CloseActualTabAsync()
    {
        if (_running)
            await Wait.Until(() => !_running);
        if (ActualTab is not { } page)
            return;
        _actualTabInfo = null;
        await page.CloseAsync();
    }

    /// <summary>Replaces the current page. Popups that opened after the player chose the new page stay in front of it.</summary>
    private async Task Replace(IGUIController page, StageObject? parent, GUITabScreen tabScreen)
    {
        var popups = _guiManager.GetScreensInFrontOf(tabScreen);
        // Only the first page takes a depth step, and later pages share it.
        page.AlignZpos = ActualTab == null;
        await page.ShowAsync(parent, page.AlignZpos);
        // The previous page may take a moment to fade out, and two tabs must not look open meanwhile.
        tabScreen.SetHighlightedButton(page.GetType());
        await (ActualTab?.CloseAsync() ?? Task.CompletedTask);
        _guiManager.BringToFront(popups);
        _actualTabInfo = new(page, page.GetType());
    }
}

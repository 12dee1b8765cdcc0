using Korvat.GUIEngine.Components;

namespace Korvat.GUIEngine;

/// <summary>The controller of a screen or popup. Closing it responds with true, unless it has responded already.</summary>
public abstract class GUIScreenController<U, T>(U model) : GUIController<U, T>(model)
    where U : IGUIModel
    where T : GUIScreen
{
    public override async Task ShowAsync(bool alignZpos)
    {
        if (!_manager.Exists() || await _manager.ShowScreenAsync<T>(alignZpos) is not { } view)
            return;
        _gui = view;
        await InitializeInternal();
    }

    public override async Task CloseAsync()
    {
        try
        {
            TrackClosed();
            if (!_manager.Exists())
                return;
            await _manager.CloseScreenAsync(_gui);
            await Destroy();
        }
        finally
        {
            _taskCompletionSource.TrySet(true);
        }
    }
}

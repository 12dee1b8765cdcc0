using Korvat.GUIEngine.Components;

namespace Korvat.GUIEngine;

/// <summary>The controller of a screen that shows one page at a time. It can itself be a page of another tab screen.</summary>
public abstract class GUITabScreenController<U, T>(U model) : GUIController<U, T>(model)
    where U : IGUIModel
    where T : GUIScreen
{
    public GUITabChanger GuiTabChanger { get; } = new();

    public override Task ShowAsync(bool alignZpos) => ShowUnder(null, alignZpos: true);

    public override Task ShowAsync(StageObject? parent, bool alignZpos) => ShowUnder(parent, AlignZpos);

    /// <summary>Closes the active page and then the screen. It does not complete the response.</summary>
    public override async Task CloseAsync()
    {
        TrackClosed();
        await GuiTabChanger.CloseActualTabAsync();
        await _manager.CloseScreenAsync(_gui);
        await Destroy();
    }

    private async Task ShowUnder(StageObject? parent, bool alignZpos)
    {
        if (await _manager.ShowScreenAsync<T>(parent, alignZpos) is not { } view)
            return;
        _gui = view;
        await InitializeInternal();
    }
}

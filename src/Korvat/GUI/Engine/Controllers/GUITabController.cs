using Korvat.GUIEngine.Components;

namespace Korvat.GUIEngine;

/// <summary>The controller of a page inside a tab screen. The page is not on the screen stack.</summary>
public abstract class GUITabController<U, T>(U model) : GUIController<U, T>(model)
    where U : IGUIModel
    where T : GUIBase
{
    /// <summary>Switches this page's own inner pages.</summary>
    public GUITabChanger GuiTabChanger { get; } = new();

    public override Task ShowAsync(bool alignZpos) => ShowUnder(null);

    public override Task ShowAsync(StageObject? parent, bool alignZpos) => ShowUnder(parent);

    public override async Task CloseAsync()
    {
        TrackClosed();
        await GuiTabChanger.CloseActualTabAsync();
        await base.CloseAsync();
    }

    private async Task ShowUnder(StageObject? parent)
    {
        if (await _manager.ShowAsync<T>(parent, AlignZpos) is not { } view)
            return;
        _gui = view;
        await InitializeInternal();
    }
}

using Korvat.GUIEngine.Components;

namespace Korvat.GUIEngine;

/// <summary>The controller of a view that is not on the screen stack, such as a card or a bar.</summary>
public abstract class GUIComponentController<U, T>(U model) : GUIController<U, T>(model)
    where U : IGUIModel
    where T : GUIBase
{
    public override Task ShowAsync(bool alignZpos) => ShowUnder(null);

    public override Task ShowAsync(StageObject? parent, bool alignZpos) => ShowUnder(parent);

    private async Task ShowUnder(StageObject? parent)
    {
        if (!_manager.Exists() || await _manager.ShowAsync<T>(parent, AlignZpos) is not { } view)
            return;
        _gui = view;
        Initialize();
    }
}

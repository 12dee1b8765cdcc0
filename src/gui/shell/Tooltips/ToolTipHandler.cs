using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.Utils;
using Stage;

namespace Talvo.GUI;

/// <summary>
/// Opens a widget's tooltip on a tap and closes it on the next press or wheel step anywhere. The scheduler holds it weakly, so its owner
/// must call <see cref="Close"/> before dropping it.
/// </summary>
public sealed class ToolTipHandler<TModel, TController> : IUpdatable
    where TModel : TooltipModel
    where TController : class, IGUIController
{
    private readonly DisplayModel? _parentModel;
    private TModel _tooltipModel;
    private TController? _tooltipController;

    /// <summary>True until the pointer is released after closing the tooltip, so that the release does not reopen it.</summary>
    private bool _closing;

    /// <param name="parentModel">If it has a custom background action, a tap runs that action in place of the tooltip.</param>
    public ToolTipHandler(DisplayModel? parentModel, TModel toolTipmodel)
    {
        (_parentModel, _tooltipModel) = (parentModel, toolTipmodel);
        ServiceLocator.Get<IScheduler>().Schedule(this);
    }

    /// <summary>Queries the controller, because the back key can close a tooltip without notifying this handler.</summary>
    private bool IsOpen => _tooltipController?.IsActive() == true;

    public void SetToolTipModel(TModel toolTipmodel) => _tooltipModel = toolTipmodel;

    public void OnBackground(object? sender) => TaskRunner.Run(OnBackGroundAsync());

    public void Tick(float dt)
    {
        if (Pointer.WentDown || Pointer.Wheel != 0)
            Close();
    }

    /// <summary>Closes the tooltip if it is open.</summary>
    public void Close()
    {
        if (IsOpen)
            TaskRunner.Run(CloseAndBlock());
    }

    private Task OnBackGroundAsync()
    {
        if (_parentModel is { HasCustonBackroundAction: true })
        {
            _parentModel.OnBackground.Raise(_parentModel);
            return Task.CompletedTask;
        }
        if (_closing || string.IsNullOrWhiteSpace(_tooltipModel.Name + _tooltipModel.Description))
            return Task.CompletedTask;
        if (IsOpen)
            return CloseTooltip();

        _tooltipController = GUIController.Create<TController>(_tooltipModel);
        return _tooltipController.ShowAsync(alignZpos: true);
    }

    private Task CloseTooltip()
    {
        (var tooltip, _tooltipController) = (_tooltipController!, null);
        return tooltip.CloseAsync();
    }

    private async Task CloseAndBlock()
    {
        _closing = true;
        await CloseTooltip();
        await Wait.Until(() => !Pointer.IsDown);
        _closing = false;
    }
}

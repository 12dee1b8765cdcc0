using System.Numerics;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Korvat.Utils;

namespace Talvo.GUI;

/// <summary>
/// A binding that hosts one widget for the model in its field. The first model creates the widget, later models refresh it, and null
/// closes it.
/// </summary>
/// <typeparam name="X">The model class.</typeparam>
/// <typeparam name="U">The controller class; it needs a public constructor that takes the model.</typeparam>
/// <typeparam name="V">The view class.</typeparam>
public abstract class DisplaySlotBase<X, U, V> : DataBinding
    where X : class, IGUIModel
    where U : GUIBaseComponentController<X, V>
    where V : GUIDisplay
{
    protected U? _controller;
    protected X? _model;

    /// <summary>For code that holds the slot itself; has the same effect as setting the model in the field.</summary>
    public void UpdateModel(X? model)
    {
        _model = model;
        TaskRunner.Run(SetController());
    }

    protected override void OnDataChange(object?[]? values)
    {
        if (values is [null or X, ..])
            UpdateModel((X?)values[0]);
        else if (values is [_, ..])
            OnDataChangeValue(values);
    }

    /// <summary>Called just before the widget is created, to copy settings of the slot into the model.</summary>
    protected virtual void SetModelParameters() { }

    /// <summary>Called when the field's first value is not a model.</summary>
    protected virtual void OnDataChangeValue(object?[] values) { }

    private Task SetController() => _model == null ? CloseController() : UpdateController();

    private Task CloseController()
    {
        (var closing, _controller) = (_controller, null);
        return closing?.CloseAsync() ?? Task.CompletedTask;
    }

    /// <summary>A display view shows without delay, so no other model can arrive before it is placed.</summary>
    private async Task UpdateController()
    {
        if (_controller == null)
        {
            SetModelParameters();
            _controller = GUIController.Create<U>(_model);
            await _controller.ShowAsync(alignZpos: true);
            _controller.SetParent(Transform);
            _controller.SetLocalPosition(-Vector3.UnitZ);
            _controller.SetLocalScale(Vector3.One);
        }

        _controller.Refresh(_model!);
    }
}

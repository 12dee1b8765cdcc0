using Korvat.Core;
using Korvat.Utils;
using Stage;

namespace Talvo.GUI;

/// <summary>Base class of the controllers of display widgets. It is ticked every frame and hears every tap on the GUI.</summary>
public abstract class GUIDisplayController<U, T>(U model) : GUIBaseComponentController<U, T>(model), IUpdatable
    where U : DisplayModel
    where T : GUIDisplay
{
    protected readonly FrameScheduler _frameScheduler = ServiceLocator.Get<FrameScheduler>();

    public virtual void Tick(float dt) { }

    /// <summary>Called for a tap on any GUI component, not only on this widget.</summary>
    public virtual Task OnTapAsync() => Task.CompletedTask;

    public virtual void OnBackground(object? sender) => _model.OnBackground.Raise(_model);

    public virtual Task OnBackGroundAsync() => Task.CompletedTask;

    /// <summary>Runs when the widget is closed, or destroyed with the view that hosts it.</summary>
    public override Task Destroy()
    {
        _frameScheduler.Unschedule(this);
        _model?.Destroy();
        return base.Destroy();
    }

    protected override void InitializeEx()
    {
        _frameScheduler.Schedule(this);
        Listen(_manager.OnComponentTapped, OnTap);
        Listen(_gui.Destroyed, OnViewDestroyed);
    }

    private void OnTap(SceneObject tappedObject) => TaskRunner.Run(OnTapAsync());

    private void OnViewDestroyed() => TaskRunner.Run(Destroy());
}

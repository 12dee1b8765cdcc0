/*
 * Init subscribes before PerformAsync hands out the task, and DeInit unsubscribes; subclasses
 * choose the event.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;

namespace Talvo.Tutorials;

/// <summary>Waits for an event of the GUI manager about a view of one class.</summary>
public abstract class WaitForScreenStep(WaitForScreenModel model) : ITutorialStep
{
    protected readonly GUIManager _guiManager = ServiceLocator.Get<GUIManager>();
    protected readonly WaitForScreenModel _model = model;

    private Completion _taskCompletionSource = new();

    public abstract string Name { get; }

    public void Init(Tutorial parent)
    {
        // A fresh completion lets the step be replayed; a used one would end the next wait at
        // once.
        _taskCompletionSource = new();
        SubscribeScreenChanged();
    }

    public virtual Task PerformAsync() => _taskCompletionSource.Task;

    public void DeInit() => UnSubscribeScreenChanged();

    protected abstract void SubscribeScreenChanged();

    protected abstract void UnSubscribeScreenChanged();

    protected void ScreenChangedEvent(GUIBase view)
    {
        // Compares exact classes, so a view of a derived class does not match.
        if (view.GetType() == _model.Type)
            _taskCompletionSource.TrySet();
    }
}

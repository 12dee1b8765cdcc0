using System.Reflection;
using Korvat.GUI.Engine;
using Korvat.GUIEngine.Components;
using Korvat.Utils;

namespace Korvat.GUIEngine;

/// <summary>Opens controllers by class. The class needs a public constructor that takes the model.</summary>
public abstract class GUIController
{
    public static C Create<C>(object? model)
        where C : IGUIController
    {
        const BindingFlags flags = BindingFlags.Instance | BindingFlags.Public | BindingFlags.DoNotWrapExceptions;
        return (C)Activator.CreateInstance(typeof(C), flags, binder: null, args: [model], culture: null)!;
    }

    /// <summary>Shows a screen and leaves it open.</summary>
    public static async Task ShowScreen<C>(IGUIModel? model, bool alignZpos)
        where C : IGUIController
    {
        var controller = Create<C>(model);
        controller.AlignZpos = alignZpos;
        await controller.ShowAsync(alignZpos);
    }

    /// <summary>Shows a screen, waits for its response and closes it.</summary>
    public static async Task ShowAndWaitScreen<C>(IGUIModel? model, bool alignZpos)
        where C : IGUIController
    {
        var controller = Create<C>(model);
        controller.AlignZpos = alignZpos;
        await controller.WaitForResponse();
        await controller.CloseAsync();
    }
}

/// <summary>
/// The logic of one view. Showing it instantiates the template named after <typeparamref name="T"/> and calls <see cref="InitializeEx"/>;
/// closing it destroys the view and calls <see cref="Destroy"/>.
/// </summary>
/// <typeparam name="U">The model class.</typeparam>
/// <typeparam name="T">The view class.</typeparam>
public abstract class GUIController<U, T> : GUIController, IGUIController
    where U : IGUIModel
    where T : GUIBase
{
    /// <summary>Without a bound GUI manager, nothing is shown.</summary>
    protected readonly GUIManager _manager = ServiceLocator.Find<GUIManager>()!;
    protected U _model = default!;

    /// <summary>The view. Showing it sets this field, and closing it destroys the view.</summary>
    protected T _gui = null!;

    /// <summary>Complete it to respond to <see cref="WaitForResponse"/>.</summary>
    protected Completion<bool> _taskCompletionSource = new();

    /// <summary>False while a <see cref="Guarded"/> action is running.</summary>
    private bool _isInputEnabled = true;

    private Action? _removeListeners;

    protected GUIController() { }

    protected GUIController(U model) => _model = model;

    public U Model => _model;
    public virtual bool AlignZpos { get; set; } = true;

    public void Initialize()
    {
        if (!_gui.Exists())
            return;
        _gui.SetController(this);
        InitializeEx();
    }

    /// <summary>Starts <see cref="ShowAsync(bool)"/> without waiting.</summary>
    public void Show(bool alignZpos) => TaskRunner.Run(ShowAsync(alignZpos), MainThread.Scheduler);

    public virtual Task ShowAsync(bool alignZpos) => Task.CompletedTask;

    public virtual Task ShowAsync(StageObject? parent, bool alignZpos) => Task.CompletedTask;

    /// <summary>Starts <see cref="CloseAsync"/> without waiting.</summary>
    public void Close() => TaskRunner.Run(CloseAsync(), MainThread.Scheduler);

    public virtual async Task CloseAsync()
    {
        if (_manager.Exists())
            await _manager.CloseAsync(_gui);
        await Destroy();
    }

    public virtual Task OnClose(object? sender) => CloseAsync();

    public virtual Task OnBack() => OnClose(null);

    public virtual Task OnReactivate() => Task.CompletedTask;

    /// <inheritdoc/>
    /// <remarks>If another screen of the same class is open, the view is shown after that one has closed.</remarks>
    public virtual async Task<bool> WaitForResponse()
    {
        var response = (_taskCompletionSource = new()).Task;
        if (!_gui.Exists() && _manager.Exists())
        {
            // The view can also appear meanwhile, if an earlier show of this controller is still running.
            await Wait.Until(() => _manager.CanShow<T>() || response.IsCompleted || _gui.Exists());
            if (!response.IsCompleted && !_gui.Exists())
                await ShowAsync(AlignZpos);
        }
        return await response;
    }

    /// <summary>
    /// Removes the listeners that <c>Listen</c> has added. Override it to release more. It runs on every close, after the hide animation,
    /// and a screen can be closed twice.
    /// </summary>
    public virtual Task Destroy()
    {
        _removeListeners?.Invoke();
        _removeListeners = null;
        return Task.CompletedTask;
    }

    public virtual void SetActive(bool visible)
    {
        if (_gui.Exists())
            _gui.SetActive(visible);
    }

    public bool IsActive() => _gui.Exists() && _gui.IsActive();

    public virtual SceneObject? GetSceneObjectByName(string name) =>
        _gui?.SceneObject.FindInChildren(name) ?? _gui?.SceneObject.FindInChildren(name, includeInactive: true);

    /// <summary>Fills the view's fields and sets its click handlers. Called once the view exists.</summary>
    protected abstract void InitializeEx();

    /// <summary>Adds a listener until the controller is destroyed.</summary>
    protected void Listen(Dispatch source, Action listener) => Listen(source.AddListener, source.RemoveListener, listener);

    protected void Listen<A>(Dispatch<A> source, Action<A> listener) => Listen(source.AddListener, source.RemoveListener, listener);

    protected void Listen<A, B>(Dispatch<A, B> source, Action<A, B> listener) =>
        Listen(source.AddListener, source.RemoveListener, listener);

    protected void Listen<A, B, C>(Dispatch<A, B, C> source, Action<A, B, C> listener) =>
        Listen(source.AddListener, source.RemoveListener, listener);

    protected void Listen<A>(DispatchAsync<A> source, Func<A, Task> listener) =>
        Listen(source.AddListener, source.RemoveListener, listener);

    /// <summary>Calls <see cref="Initialize"/>, and closes the view if that throws.</summary>
    protected async Task InitializeInternal()
    {
        try
        {
            Initialize();
            TrackOpened();
        }
        catch
        {
            await CloseAsync();
            _gui = null!;
            throw;
        }
    }

    /// <summary>Ignores the action while another guarded action is running.</summary>
    protected async Task Guarded(Func<Task> action)
    {
        if (!_isInputEnabled)
            return;

        _isInputEnabled = false;
        try
        {
            await action();
        }
        finally
        {
            _isInputEnabled = true;
        }
    }

    private void Listen<TListener>(Action<TListener> add, Action<TListener> remove, TListener listener)
    {
        add(listener);
        _removeListeners += () => remove(listener);
    }

    private void TrackOpened()
    {
        if (_gui.Exists() && _gui.NeedAnalytics)
            GUIAnalyticsTracker.SharedInstance.Opened(typeof(T).Name);
    }

    private protected void TrackClosed()
    {
        if (_gui.Exists() && _gui.NeedAnalytics)
            GUIAnalyticsTracker.SharedInstance.Closed(typeof(T).Name);
    }
}

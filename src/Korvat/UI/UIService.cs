using Korvat.Assets;

namespace Korvat.UI;

/// <inheritdoc cref="IUIService"/>
public sealed class UIService : IUIService, IUpdatable, IDisposable
{
    private const string PanelLayer = "panel";

    private readonly Queue<Action> _ops = [];
    private readonly List<Layer> _layers = [];
    private SceneObject _root = null!;
    private IScheduler _scheduler = null!;
    private IAssetService _assetService = null!;

    public void Initialize()
    {
        _root = new(nameof(UIService));
        Objects.KeepAcrossScenes(_root);
        foreach (var name in (string[])["hud", PanelLayer, "toast", "debug"])
            AddLayer(name);
        _assetService = ServiceLocator.Get<IAssetService>();
        _scheduler = ServiceLocator.Get<IScheduler>();
        _scheduler.Schedule(this);
    }

    public void Dispose()
    {
        Objects.Destroy(_root);
        _scheduler.Unschedule(this);
    }

    public void Tick(float dt)
    {
        while (_ops.TryDequeue(out var perform))
            perform();
    }

    public void PushPanel<T>(string name, Action<T>? init)
        where T : UILayerObject => _ops.Enqueue(() => Push(name, allowMultiple: true, init));

    public void PushPanel(string name, Action<IUIPanel>? init) => PushPanel<UIPanel>(name, init);

    public void PopPanel() => _ops.Enqueue(() => Remove(GetLayer(PanelLayer)!.Stack.Last?.Value));

    public void PushHUD<T>(string name, Action<T>? init)
        where T : UILayerObject => _ops.Enqueue(() => Push(name, allowMultiple: false, init));

    public void PushHUD(string name, Action<IUIHUD>? init) => PushHUD<UIHUD>(name, init);

    public void PopHUD() => PopPanel();

    public void CreateItem<T>(string name, Action<T>? init)
        where T : class =>
        _ops.Enqueue(() =>
        {
            if (Instantiate<T>(name) is { } item)
                init?.Invoke(item);
        });

    public void Close(UILayerObject panel) =>
        _ops.Enqueue(() => Remove(panel.IsBlocking ? panel.Transform.Parent?.SceneObject.Get<UIDialog>() : panel));

    public Layer? GetLayer(string name) => _layers.Find(layer => layer.Canvas.Name == name);

    /// <summary>Returns the layer of this name, creating it in front of the others if necessary.</summary>
    public Layer AddLayer(string name)
    {
        if (GetLayer(name) is { } existing)
            return existing;
        var canvas = new SceneObject(name, _root.Transform, isLayout: true).Add<Canvas>();
        (canvas.Order, canvas.ReferenceSize) = (_layers.Count, new(800, 600));
        _layers.Add(new(canvas, []));
        return _layers[^1];
    }

    /// <summary>Returns null, and leaves no object behind, if the template lacks the component.</summary>
    private T? Instantiate<T>(string name)
        where T : class
    {
        var instance = _assetService.Get<SceneObject>(name);
        var component = instance?.Get<T>();
        if (component == null)
            Objects.Destroy(instance);
        return component;
    }

    private void Push<T>(string name, bool allowMultiple, Action<T>? init)
        where T : UILayerObject
    {
        if (Instantiate<T>(name) is not { } panel)
            return;
        var layer = GetLayer(PanelLayer)!;
        UILayerObject top = panel.IsBlocking ? UIDialog.Create(panel) : panel;
        top.Transform.SetParent(layer.Canvas.Transform, keepWorldPose: false);
        if (!allowMultiple)
        {
            top.HidesOthers = panel.HidesOthers = true;
            foreach (var below in layer.Stack)
                below.SceneObject.IsActive = false;
        }
        layer.Stack.AddLast(top);
        init?.Invoke(panel);
    }

    /// <summary>Destroys a stacked object, and activates the others from the top down to the first that hides those below it.</summary>
    private void Remove(UILayerObject? stacked)
    {
        var stack = GetLayer(PanelLayer)!.Stack;
        if (stacked == null || !stack.Remove(stacked))
            return;
        Objects.Destroy(stacked.SceneObject);
        for (var node = stack.Last; node != null; node = node.Value.HidesOthers ? null : node.Previous)
            node.Value.SceneObject.IsActive = true;
    }

    /// <param name="Stack">The last object is the topmost.</param>
    public sealed record Layer(Canvas Canvas, LinkedList<UILayerObject> Stack);
}

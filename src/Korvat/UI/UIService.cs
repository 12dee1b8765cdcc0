/*
 * Queues panel requests as PanelOps and performs them in Tick, which the scheduler calls once
 * Initialize has registered the service. The operations call back into Instantiate for the object
 * and into AddLayer or GetLayer for its stack. Each layer pairs a canvas under one root with a
 * linked list of objects, and Push and Remove keep their active states in step with that list.
 * Initialize must come before Tick and Dispose, which use the fields it sets.
 */
using Korvat.Assets;

namespace Korvat.UI;

/// <inheritdoc cref="IUIService"/>
public sealed class UIService : IUIService, IUpdatable, IDisposable
{
    internal const string PanelLayer = "panel";

    private readonly Queue<PanelOp> _ops = [];
    private readonly List<Layer> _layers = [];
    private SceneObject _root = null!;
    private IScheduler _scheduler = null!;
    private IAssetService _assetService = null!;

    public EventSystem EventSystem { get; private set; } = null!;

    public void Initialize()
    {
        _root = new(nameof(UIService));
        Objects.KeepAcrossScenes(_root);
        EventSystem = EventSystem.Create();
        // The list order decides what is in front: hud gets order 0, panel 1, toast 2 and debug 3,
        // and the pointer prefers the highest.
        foreach (var name in (string[])["hud", PanelLayer, "toast", "debug"])
            AddLayer(name);
        _assetService = ServiceLocator.Get<IAssetService>();
        _scheduler = ServiceLocator.Get<IScheduler>();
        // Comes last, so that no tick runs before the layers and the asset service are set.
        _scheduler.Schedule(this);
    }

    public void Dispose()
    {
        Objects.Destroy(_root);
        Objects.Destroy(EventSystem.SceneObject);
        _scheduler.Unschedule(this);
    }

    public void Tick(float dt)
    {
        // Also performs what an init action enqueues meanwhile, so a panel pushed from there
        // appears in the same tick.
        while (_ops.TryDequeue(out var operation))
            operation.Perform(this);
    }

    public void PushPanel<T>(string name, Action<T>? init)
        where T : UILayerObject => _ops.Enqueue(new PushPanelOp<T> { PanelName = name, InitAction = init });

    public void PushPanel(string name, Action<IUIPanel>? init) => PushPanel<UIPanel>(name, init);

    public void PopPanel() => _ops.Enqueue(new PopPanelOp());

    public void PushHUD<T>(string name, Action<T>? init)
        where T : UILayerObject =>
        _ops.Enqueue(
            new PushPanelOp<T>
            {
                PanelName = name,
                AllowMultiple = false,
                InitAction = init,
            }
        );

    public void PushHUD(string name, Action<IUIHUD>? init) => PushHUD<UIHUD>(name, init);

    /// <summary>
    /// HUDs share the panel layer's stack, so this removes its topmost object, whichever kind that
    /// is.
    /// </summary>
    public void PopHUD() => PopPanel();

    public void CreateItem<T>(string name, Action<T>? init)
        where T : class => _ops.Enqueue(new CreateItemOp<T> { ItemName = name, InitAction = init });

    public void Close(UILayerObject panel) => _ops.Enqueue(new ClosePanelOp { Panel = panel });

    public Layer? GetLayer(string name) => _layers.Find(layer => layer.Canvas.Name == name);

    /// <summary>Returns the layer of this name, creating it in front of the others if necessary.</summary>
    public Layer AddLayer(string name)
    {
        if (GetLayer(name) is { } existing)
            return existing;
        var canvas = new SceneObject(name, _root.Transform, isLayout: true).Add<Canvas>();
        (canvas.Order, canvas.ReferenceSize) = (_layers.Count, new(800, 600));
        canvas.SceneObject.Add<UIRaycaster>();
        _layers.Add(new(canvas, []));
        return _layers[^1];
    }

    /// <summary>Returns null, and leaves no object behind, if the template lacks the component.</summary>
    internal T? Instantiate<T>(string name)
        where T : class
    {
        var instance = _assetService.Get<SceneObject>(name);
        var component = instance?.Get<T>();
        if (component == null)
            Objects.Destroy(instance);
        return component;
    }

    /// <param name="Stack">The last object is the topmost.</param>
    public sealed record Layer(Canvas Canvas, LinkedList<UILayerObject> Stack)
    {
        internal void Push(UILayerObject top, bool hideOthers)
        {
            top.Transform.SetParent(Canvas.Transform, keepWorldPose: false);
            // Runs before the new object joins the stack, or it would be deactivated as well.
            if (hideOthers)
                foreach (var below in Stack)
                    below.SceneObject.IsActive = false;
            Stack.AddLast(top);
        }

        /// <summary>Destroys a stacked object, and activates the others from the top down to the first that hides those below it.</summary>
        internal void Remove(UILayerObject stacked)
        {
            if (!Stack.Remove(stacked))
                return;
            Objects.Destroy(stacked.SceneObject);
            // With A, B and C stacked and only B hiding others, removing C activates B and stops
            // there; removing B activates C, then A.
            for (var node = Stack.Last; node != null; node = node.Value.HidesOthers ? null : node.Previous)
                node.Value.SceneObject.IsActive = true;
        }
    }
}

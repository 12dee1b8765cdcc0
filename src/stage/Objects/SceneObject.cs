namespace Stage;

/// <summary>An object in a scene or a template: a name, a transform and a list of components.</summary>
public sealed partial class SceneObject : StageObject
{
    /// <summary>Replaced rather than modified when a component is removed, so that running iterations stay valid.</summary>
    private List<Component> _components = [];
    private bool _isCulledSelf;

    /// <summary>Creates an active object at its parent's origin or, without a parent, as the last root of the active scene.</summary>
    public SceneObject(string name, Transform? parent = null, bool isLayout = false)
        : this(name, isLayout) => Place(parent);

    private SceneObject(string name, bool isLayout)
    {
        Name = name;
        Transform = isLayout ? new RectTransform() : new Transform();
        Attach(Transform);
    }

    public Transform Transform { get; }

    /// <summary>Null for templates.</summary>
    public Scene? Scene => Transform.Parent is { } parent ? parent.SceneObject.Scene : RootScene;

    /// <summary>The object's own flag; see <see cref="IsActiveInHierarchy"/> for the effective state.</summary>
    public bool IsActive
    {
        get;
        set
        {
            if (IsDestroyed || field == value)
                return;
            field = value;
            Activation.Refresh(this);
        }
    } = true;
    public bool IsActiveInHierarchy => IsLive || IsActive && Transform.Parent is not { SceneObject.IsActiveInHierarchy: false };

    /// <summary>True if <see cref="SetCulled"/> is in effect on this object or an ancestor.</summary>
    public bool IsCulled { get; private set; }

    public int Layer
    {
        get;
        set
        {
            if (!IsDestroyed)
                field = value;
        }
    }
    public string Tag
    {
        get;
        set
        {
            if (!IsDestroyed)
                field = value;
        }
    } = "";

    /// <summary>The transform first, then the others in the order added.</summary>
    public IReadOnlyList<Component> Components => _components;

    /// <summary>The scene of a root object; null for children and templates.</summary>
    internal Scene? RootScene { get; set; }

    /// <summary>True if the object is in a scene and active in the hierarchy.</summary>
    internal bool IsLive { get; set; }

    /// <summary>The names from the root to this object, separated by slashes.</summary>
    internal string Path => Transform.Parent is { } parent ? $"{parent.SceneObject.Path}/{Name}" : Name;

    /// <summary>Creates a root object outside any scene, to be instantiated later. Its scripts never run.</summary>
    public static SceneObject Template(string name, bool isLayout = false) => new(name, isLayout);

    /// <summary>
    /// Makes cameras skip this object and its descendants. Unlike deactivation, it leaves scripts and animations running.
    /// </summary>
    public void SetCulled(bool culled)
    {
        _isCulledSelf = culled;
        RefreshCulling();
    }

    internal void RefreshCulling()
    {
        var isCulled = _isCulledSelf || Transform.Parent is { SceneObject.IsCulled: true };
        if (isCulled == IsCulled)
            return;
        IsCulled = isCulled;
        foreach (var child in Transform.ChildList)
            child.SceneObject.RefreshCulling();
    }

    public T Add<T>()
        where T : Component, new() => (T)AddAndActivate(new T());

    public Component Add(Type type) => AddAndActivate((Component)SerializedType.Of(type).Create());

    /// <summary>Attaches a new hierarchy to a parent or, without one, to the active scene.</summary>
    internal void Place(Transform? parent)
    {
        if (parent != null)
        {
            Transform.SetParent(parent, keepWorldPose: false);
            return;
        }
        Scenes.Active.Add(this);
        Activation.Refresh(this);
    }

    /// <summary>Adds a component without activating it.</summary>
    internal void Attach(Component component)
    {
        component.SceneObject = this;
        component.IsDestroyed = IsDestroyed;
        _components.Add(component);
    }

    internal void Detach(Component component) => _components = [.. _components.Where(other => other != component)];

    /// <summary>Invokes a callback on all started, active scripts of this object.</summary>
    internal void Raise(ScriptCallback call)
    {
        var components = _components;
        var count = components.Count;
        for (var i = 0; i < count; i++)
        {
            if (components[i] is Script { HasStarted: true, IsRunning: true } script)
                script.Invoke(call);
        }
    }

    private Component AddAndActivate(Component component)
    {
        if (component is Transform)
            throw new ArgumentException($"{Path} already has a transform; pass isLayout to the constructor for a RectTransform.");
        Attach(component);
        (component as Script)?.Awake();
        component.Refresh();
        return component;
    }
}

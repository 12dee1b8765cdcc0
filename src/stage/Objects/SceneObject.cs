namespace Stage;

/// <summary>A thing in a scene, or in a template: a name, a place in the tree, and the components that make it what it is.</summary>
public sealed partial class SceneObject : StageObject
{
    /// <summary>Replaced when a component goes, so that whoever walks the old list is not disturbed.</summary>
    private List<Component> _components = [];

    /// <summary>Active, at its parent's origin; without a parent it is the last root of the active scene.</summary>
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

    /// <summary>Its own flag; whether it can be seen depends on those above it too.</summary>
    public bool IsActive
    {
        get;
        set
        {
            if (IsGone || field == value)
                return;
            field = value;
            Activation.Refresh(this);
        }
    } = true;
    public bool IsActiveInTree => IsLive || IsActive && Transform.Parent is not { SceneObject.IsActiveInTree: false };
    public int Layer
    {
        get;
        set
        {
            if (!IsGone)
                field = value;
        }
    }
    public string Tag
    {
        get;
        set
        {
            if (!IsGone)
                field = value;
        }
    } = "";

    /// <summary>The transform first, then in the order of adding.</summary>
    public IReadOnlyList<Component> Components => _components;

    /// <summary>The scene that a root stands in.</summary>
    internal Scene? RootScene { get; set; }

    /// <summary>Stands in a scene and is active in the tree, so its components take part.</summary>
    internal bool IsLive { get; set; }

    /// <summary>The names from the root down.</summary>
    internal string Path => Transform.Parent is { } parent ? $"{parent.SceneObject.Path}/{Name}" : Name;

    /// <summary>A root that lives in no scene; what is made below it belongs to it.</summary>
    public static SceneObject Template(string name, bool isLayout = false) => new(name, isLayout);

    public T Add<T>()
        where T : Component, new() => (T)Join(new T());

    public Component Add(Type type) => Join((Component)StoredClass.Of(type).Create());

    /// <summary>Puts a new tree below a transform, or without one at the end of the active scene.</summary>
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

    /// <summary>Adds a component that takes no part yet.</summary>
    internal void Attach(Component component)
    {
        component.SceneObject = this;
        component.IsGone = IsGone;
        _components.Add(component);
    }

    internal void Detach(Component component) => _components = [.. _components.Where(other => other != component)];

    /// <summary>Raises a call on all scripts of this object that take part.</summary>
    internal void Raise(ScriptCall call)
    {
        var components = _components;
        var count = components.Count;
        for (var i = 0; i < count; i++)
        {
            if (components[i] is Script { HasStarted: true, TakesPart: true } script)
                script.Invoke(call);
        }
    }

    private Component Join(Component component)
    {
        if (component is Transform)
            throw new ArgumentException($"{Path} has a transform already; say at its creation if it is a layout rectangle.");
        Attach(component);
        (component as Script)?.Wake();
        component.Refresh();
        return component;
    }
}

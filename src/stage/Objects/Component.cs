namespace Stage;

/// <summary>
/// Base class for everything attached to a scene object. Game code derives from <see cref="Script"/>; the other subclasses belong to the
/// engine.
/// </summary>
public abstract class Component : StageObject
{
    /// <summary>Not yet set in the constructor.</summary>
    public SceneObject SceneObject { get; internal set; } = null!;
    public Transform Transform => SceneObject.Transform;
    public sealed override string Name
    {
        get => SceneObject.Name;
        set => SceneObject.Name = value;
    }
    public bool Enabled
    {
        get;
        set
        {
            if (IsDestroyed || field == value)
                return;
            field = value;
            Refresh();
        }
    } = true;
    public bool IsActiveAndEnabled => Enabled && SceneObject.IsActiveInHierarchy;

    /// <summary>True between <see cref="OnActivated"/> and <see cref="OnDeactivated"/>.</summary>
    internal bool IsActivated { get; private set; }

    /// <summary>Called when the component becomes enabled on an object that is active in a scene.</summary>
    internal virtual void OnActivated() { }

    /// <summary>Called when the component is deactivated, disabled or destroyed, once for every <see cref="OnActivated"/>.</summary>
    internal virtual void OnDeactivated() { }

    /// <summary>Calls <see cref="OnActivated"/> or <see cref="OnDeactivated"/> if the state has changed.</summary>
    internal virtual void Refresh()
    {
        var isActivated = Enabled && !IsDestroyed && SceneObject is { IsLive: true };
        if (isActivated == IsActivated)
            return;
        IsActivated = isActivated;
        try
        {
            if (isActivated)
                OnActivated();
            else
                OnDeactivated();
        }
        catch (Exception exception)
        {
            LogException(isActivated ? nameof(OnActivated) : nameof(OnDeactivated), exception);
        }
    }

    internal void LogException(string call, Exception exception) =>
        EngineLog.Error($"{SceneObject.Path}: {GetType().Name}.{call} failed", exception);
}

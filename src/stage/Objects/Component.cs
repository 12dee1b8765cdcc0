namespace Stage;

/// <summary>What a scene object is made of. Scripts add the game's own behaviour; the built-in kinds belong to the engine.</summary>
public abstract class Component : StageObject
{
    /// <summary>Not there yet in a constructor.</summary>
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
            if (IsGone || field == value)
                return;
            field = value;
            Refresh();
        }
    } = true;
    public bool IsActiveAndEnabled => Enabled && SceneObject.IsActiveInTree;

    /// <summary>Whether <see cref="OnShown"/> has come without an <see cref="OnHidden"/> after it.</summary>
    internal bool IsShown { get; private set; }

    /// <summary>Its object stands in a scene, is active in the tree, and the component is enabled: it takes part from now on.</summary>
    internal virtual void OnShown() { }

    /// <summary>It no longer takes part: hidden, disabled or gone. Comes once for every <see cref="OnShown"/>.</summary>
    internal virtual void OnHidden() { }

    /// <summary>Tells the component when it begins or ceases to take part.</summary>
    internal virtual void Refresh()
    {
        var isShown = Enabled && !IsGone && SceneObject is { IsLive: true };
        if (isShown == IsShown)
            return;
        IsShown = isShown;
        try
        {
            if (isShown)
                OnShown();
            else
                OnHidden();
        }
        catch (Exception fault)
        {
            Report(isShown ? nameof(OnShown) : nameof(OnHidden), fault);
        }
    }

    internal void Report(string call, Exception fault) => EngineLog.Error($"{SceneObject.Path}: {GetType().Name}.{call} failed", fault);
}

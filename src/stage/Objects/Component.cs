namespace Stage;

/// <summary>What a scene object is made of. Scripts add the game's own behaviour; the built-in kinds belong to the engine.</summary>
public abstract class Component : StageObject
{
    public SceneObject SceneObject { get; internal set; } = null!;
    public Transform Transform => SceneObject.Transform;
    public bool Enabled { get; set; } = true;
    public bool IsActiveAndEnabled => throw null!;

    /// <summary>Its object stands in a scene, is active in the tree, and the component is enabled: it takes part from now on.</summary>
    internal virtual void OnShown() { }

    /// <summary>It no longer takes part: hidden, disabled or gone. Comes once for every <see cref="OnShown"/>.</summary>
    internal virtual void OnHidden() { }

    /// <summary>It is destroyed and frees what it holds. Comes last, and also when it was never shown.</summary>
    internal virtual void OnReleased() { }
}

namespace Korvat.GUIEngine.Components;

/// <summary>Base class of the widgets that show a field through a renderer on their own object.</summary>
public abstract class MaskableBinding<T> : DataBinding, GUIMaskable
    where T : Renderer
{
    /// <summary>Looked up on first use, because values can arrive before the component is awake.</summary>
    protected T? Renderer => field ??= SceneObject.Get<T>();

    public void UpdateMask(Vector4 mask) => ClipRect.Apply(Renderer, mask);

    public virtual bool IsUsingSharedMaterial() => true;

    public void SetMaterial(Material? material) => Renderer?.SharedMaterial = material;

    public Material? GetMaterial() => Renderer?.SharedMaterial;
}

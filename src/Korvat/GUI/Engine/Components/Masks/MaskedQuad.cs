namespace Korvat.GUIEngine.Components;

/// <summary>The maskable form of a mesh renderer, with a material of its own.</summary>
public sealed class MaskedQuad : Script, GUIMaskable
{
    private MeshRenderer? Renderer => field ??= SceneObject.Get<MeshRenderer>();

    public void UpdateMask(Vector4 mask) => ClipRect.Apply(Renderer, mask);

    public bool IsUsingSharedMaterial() => false;

    public void SetMaterial(Material? material) => Renderer?.Material = material;

    public Material? GetMaterial() => Renderer?.Material;
}

namespace Korvat.GUIEngine.Components;

/// <summary>Something that a mask can clip.</summary>
public interface GUIMaskable
{
    /// <param name="mask">The visible rectangle in world space: min x, min y, max x, max y.</param>
    void UpdateMask(Vector4 mask);
    bool IsUsingSharedMaterial();
    void SetMaterial(Material? material);
    Material? GetMaterial();
}

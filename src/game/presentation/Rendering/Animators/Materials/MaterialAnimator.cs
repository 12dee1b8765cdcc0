using Stage;

namespace Korvat.Util.MaterialAnimation;

/// <summary>Provides the material of its object's renderer to the <see cref="MaterialAnimatorBase"/> drivers.</summary>
public sealed class MaterialAnimator : Script
{
    /// <summary>Animates every renderer that uses the material, rather than this one alone.</summary>
    public bool useSharedMaterial;
    public Material? mat;

    public Material? GetMaterial() => mat;

    protected override void OnAwake() => mat = SceneObject.Get<Renderer>()!.GetMaterial(useSharedMaterial);
}

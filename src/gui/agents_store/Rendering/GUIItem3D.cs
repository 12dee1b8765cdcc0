using System.Numerics;
using Korvat.Core;
using Korvat.GUIEngine.Components;
using Stage;
using Talvo.Rendering;

namespace Talvo.GUI;

/// <summary>Shows the texture of the shared <see cref="CharacterRenderer"/> on a mesh, and keeps that renderer's camera running.</summary>
public class GUIItem3D : DataBinding, GUIMaskable
{
    private static readonly ShaderId OpacityId = "_Opacity";

    public MeshRenderer MeshRenderer = null!;
    public LaserWireAnimator? laserWireAnimator;
    private CharacterRenderer? _characterRenderer;

    public async Task SetAsync(Item3DModel model)
    {
        _characterRenderer = ServiceLocator.Get<GUIService>().GetCharacterRenderer();
        if (model.CharacterSkin == null)
            return;

        var loading = _characterRenderer.AddCharacterAsync(model);
        _characterRenderer.ShowCharacter(model.CharacterSkin.ID, ObjectId, moveTo: false, playActionAnimation: true);
        await loading;
        if (!this.Exists())
            return;

        MeshRenderer.SceneObject.IsActive = true;
        MeshRenderer.Material!.MainTexture = _characterRenderer.GetRenderTexture();
        if (model.PlayLaserAnimation && laserWireAnimator != null)
        {
            laserWireAnimator.startDelay = model.LaserStartDelay;
            laserWireAnimator.PlayAnimation();
        }
    }

    public void UpdateMask(Vector4 mask) => ClipRect.Apply(MeshRenderer, mask);

    public bool IsUsingSharedMaterial() => true;

    public void SetMaterial(Material? material) => MeshRenderer.SharedMaterial = material;

    public Material? GetMaterial() => MeshRenderer.SharedMaterial;

    /// <summary>
    /// Meshes do not fade with their view by themselves, and a starting run releases the texture while the view fades out.
    /// </summary>
    protected override void OnLateFrame() =>
        MeshRenderer.Overrides.Set(OpacityId, _characterRenderer?.GetRenderTexture() == null ? 0 : RectTransform.EffectiveOpacity);

    protected override void OnDestroyed()
    {
        _characterRenderer?.Disable(ObjectId);
        base.OnDestroyed();
    }
}

using System.Numerics;
using Korvat.GUIEngine.Components;
using Stage;
using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.GUI;

/// <summary>Shows a 3D globe, which its own camera renders, on a mesh in the GUI. The globe turns to a level's environment.</summary>
public class GUIGlobe3D : GUIComponent, GUIMaskable
{
    /// <summary>The animator's integer parameter: 0 for the capital, 1 for the lagoon, and at first -1, which shows the jungle.</summary>
    public const string EnvironmentParameter = "EnvironmentType";

    private static readonly ShaderId OpacityId = "_Opacity";

    public MeshRenderer MeshRenderer = null!;
    public CameraSpriteRenderer CameraSpriteRenderer = null!;

    /// <summary>The size of the render texture.</summary>
    public int SizeX = 256;
    public int SizeY = 512;

    /// <summary>The object that has the animator.</summary>
    public Transform Parent = null!;
    private int _env = -1;

    public void Set(LevelData level)
    {
        MeshRenderer.Material!.MainTexture = CameraSpriteRenderer.GetTexture(SizeX, SizeY);
        _env = (GameEnvironmentType)level.EnvironmentReference switch
        {
            GameEnvironmentType.Washington => 0,
            GameEnvironmentType.Venice => 1,
            _ => _env,
        };
        Parent.SceneObject.Get<Animator>()?.SetInt(EnvironmentParameter, _env);
    }

    public void UpdateMask(Vector4 mask) => ClipRect.Apply(MeshRenderer, mask);

    public bool IsUsingSharedMaterial() => true;

    public void SetMaterial(Material? material) => MeshRenderer.SharedMaterial = material;

    public Material? GetMaterial() => MeshRenderer.SharedMaterial;

    /// <summary>Applies the view's opacity to the mesh, which does not inherit it.</summary>
    protected override void OnLateFrame() => MeshRenderer.Overrides.Set(OpacityId, RectTransform.EffectiveOpacity);
}

using System.Collections;
using System.Numerics;
using Korvat.Core;
using Korvat.GUIEngine.Components;
using Stage;
using Talvo.Balance.Data;

namespace Talvo.GUI;

/// <summary>Renders the model of a mystery box to a texture, and shows that texture on a quad.</summary>
public class GUIMysteryBox3D : DataBinding, GUIMaskable
{
    public const string PanelName = "GUI_3DLootbox_Full";

    private const float IdleJumpInterval = 2;
    private static readonly ShaderId OpacityId = "_Opacity";

    public MeshRenderer MeshRenderer = null!;
    public CameraSpriteRenderer CameraSpriteRenderer = null!;

    /// <summary>The parent of the model.</summary>
    public Transform Parent = null!;

    /// <summary>The size of the render texture.</summary>
    public int SizeX = 512;
    public int SizeY = 512;

    private SceneObject? _actor;
    private ClipPlayer? _animation;
    private Coroutine? _idleLoop;

    public void SetItem(BuyableBalanceData? row)
    {
        SetSkin(row);
        MeshRenderer.Material!.MainTexture = CameraSpriteRenderer.GetTexture(SizeX, SizeY);
    }

    /// <summary>Replaces the model. The view stays empty if the row has none.</summary>
    public void SetSkin(BuyableBalanceData? row)
    {
        StopIdleAnim();
        Objects.Destroy(_actor);
        (_actor, _animation) = (null, null);
        if (row == null)
            return;

        var gui = ServiceLocator.Get<GUIService>();
        gui.LoadAsset(Data.MysteryBoxData.GetMysteryBoxData((Definitions.MysteryBoxType)row.ID)?.Prefab, ref _actor, Parent);
        if (_actor == null)
            return;

        gui.ChangeToLayer(_actor.Transform, gui.GetLayer(DisplayLayer.Store));
        _animation = _actor.Get<ClipPlayer>();
        _idleLoop = StartCoroutine(IdleLoop());
    }

    public void StopIdleAnim()
    {
        StopCoroutine(_idleLoop);
        _idleLoop = null;
    }

    public void PlayOpenAnim() => Play(GUIAnimationStrings.LOOTBOX_OPEN);

    /// <summary>Plays the jump animation unless the box is opening; interrupting that would leave the lid shut.</summary>
    public void PlayJumpAnim()
    {
        if (_animation?.IsPlayingClip(GUIAnimationStrings.LOOTBOX_OPEN) == false)
            Play(GUIAnimationStrings.LOOTBOX_JUMP);
    }

    public void UpdateMask(Vector4 mask) => ClipRect.Apply(MeshRenderer, mask);

    public bool IsUsingSharedMaterial() => true;

    public void SetMaterial(Material? material) => MeshRenderer.SharedMaterial = material;

    public Material? GetMaterial() => MeshRenderer.SharedMaterial;

    /// <summary>Applies the view's opacity to the mesh, which does not inherit it.</summary>
    protected override void OnLateFrame() => MeshRenderer.Overrides.Set(OpacityId, RectTransform.EffectiveOpacity);

    protected override void OnDestroyed()
    {
        CameraSpriteRenderer.ReleaseRenderTexture();
        base.OnDestroyed();
    }

    private void Play(string clip)
    {
        StopIdleAnim();
        _animation?.CrossFade(clip, seconds: 0.08f);
    }

    private IEnumerator IdleLoop()
    {
        while (true)
        {
            _animation?.Play(GUIAnimationStrings.LOOTBOX_JUMP);
            yield return Wait.Seconds(IdleJumpInterval);
        }
    }
}

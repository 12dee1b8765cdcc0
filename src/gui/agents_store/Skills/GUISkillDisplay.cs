/*
 * Holds a skill tile's bound fields and two optional effects, which SkillDisplayController loads
 * during its refresh and plays later. Playing an effect that was not loaded shows nothing, so the
 * load methods come first.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Stage;
using Talvo.Data;

namespace Talvo.GUI;

/// <summary>The round tile of a skill. Its effects are instantiated on demand.</summary>
public class GUISkillDisplay : GUIDisplay
{
    private const float UpgradeEffectSeconds = 2;

    public DataModel<SkillDisplayField> Fields = new();
    public Transform VFXParent = null!;

    private GUIService _guiService = null!;
    private ClipPlayer? VFX_SkillActive;
    private SceneObject? VFX_Upgrade;

    public void LoadSkillActiveAnimation() =>
        _guiService.LoadAnimation(GeneralAssetData.GetData().VFX_GUIHudSkillActive, ref VFX_SkillActive, VFXParent);

    public void LoadUpgradeAnimation()
    {
        // Returning here keeps a repeated refresh from hiding an upgrade effect that is still
        // playing.
        if (VFX_Upgrade.Exists())
            return;
        _guiService.LoadAsset(GeneralAssetData.GetData().VFX_GUIItemUpgrade, ref VFX_Upgrade, VFXParent);
        VFX_Upgrade?.IsActive = false;
    }

    public void PlaySkillActive(bool play)
    {
        // A stopped clip keeps its last pose, so the effect is hidden too.
        VFX_SkillActive?.SceneObject.IsActive = play;
        _guiService.PlayAnimation(VFX_SkillActive, play);
    }

    public async Task PlayUpgrade()
    {
        // A tile whose model did not ask for the upgrade effect has nothing to show.
        if (!VFX_Upgrade.Exists())
            return;
        VFX_Upgrade.IsActive = true;
        await Wait.Seconds(UpgradeEffectSeconds);
        // The tile may be destroyed during the two seconds of waiting, so the effect is checked
        // again.
        if (VFX_Upgrade.Exists())
            VFX_Upgrade.IsActive = false;
    }

    protected override void OnAwake()
    {
        _guiService = ServiceLocator.Get<GUIService>();
        base.OnAwake();
    }
}

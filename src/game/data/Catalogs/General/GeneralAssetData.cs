/*
 * Gathers cameras, interface prefabs, effects and other assets that code reaches through a named
 * field instead of a search key. GetData fetches the single entry that counts from the
 * GeneralAssets catalog, loading the catalogs if necessary.
 */
using Stage;

namespace Talvo.Data;

/// <summary>Assets that code refers to by name.</summary>
[Authored]
public class GeneralAssetData : IData
{
    /// <summary>
    /// The fields have no default object, so one left unset in the catalog is null, and its reader
    /// must allow for that.
    /// </summary>
    public AssetData? GeneralCamera;
    public AssetData? BossPigeons;
    public AssetData? FlyCamera;
    public AssetData? AmbientSoundAudioSource;
    public AssetData? DefaultIngameCamera;
    public AssetData? GUI_EnvironmentMoodChanger;
    public AssetData? GUI_3DGlobe;
    public AssetData? GUI_3DCharacterFull;
    public AssetData? GUI_ProgressBar;
    public AssetData? GUI_InputField;
    public AssetData? VFX_GUIItemClaim;
    public AssetData? VFX_GUIItemUpgrade;
    public AssetData? VFX_GUIItemBigClaim;
    public AssetData? VFX_GUIItemClaimHighlight;
    public AssetData? VFX_GUIItemBigClaimHightlight;
    public AssetData? VFX_GUIHudSkillActive;
    public AssetData? TEX_White1x1;
    public AssetData? VFX_HC_pack_1_Twinkle;
    public AssetData? VFX_HC_pack_2_Twinkle;
    public AssetData? VFX_HC_pack_3_Twinkle;
    public AssetData? VFX_HC_pack_4_Twinkle;
    public AssetData? VFX_HC_pack_5_Twinkle;
    public AssetData? VFX_HC_pack_6_Twinkle;
    public AssetData? VFX_SC_pack_1_Twinkle;
    public AssetData? VFX_SC_pack_2_Twinkle;
    public AssetData? VFX_SC_pack_3_Twinkle;
    public AssetData? VFX_SC_pack_4_Twinkle;
    public AssetData? VFX_SC_pack_5_Twinkle;
    public AssetData? VFX_SC_pack_6_Twinkle;
    public AssetData? Skydome;

    /// <summary>
    /// Takes the first entry and ignores later ones. An empty catalog throws an index error here
    /// instead of returning null.
    /// </summary>
    public static GeneralAssetData GetData() => AssetDataBase.All<GeneralAssetData>(DataBaseType.GeneralAssets)[0];
}

public class GeneralAssetDataBase : DataBase<GeneralAssetData>;

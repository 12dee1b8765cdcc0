/*
 * Fills the general asset data base with a single record that ties shared cameras, sounds, GUI
 * pieces, effects and a white texture to the names of their assets. Asset turns a name into the
 * value of a field. Some names are literals here, while others come from the classes that own the
 * view, widget or effect, so renaming one of those constants carries through to this record.
 */
using Talvo.Content.Screen;
using Talvo.Content.Screen.Agents;
using Talvo.Content.Screen.Missions;
using Talvo.Content.Screen.Store;
using Talvo.Data;
using Talvo.GUI;

namespace Talvo.Content.Catalogs;

internal sealed class GeneralAssetCatalog : Catalog<GeneralAssetDataBase, GeneralAssetData>
{
    /// <summary>
    /// The twinkle fields differ in two arguments: the SC fields pass isGems false, the HC fields
    /// pass true, and the number is the one in the field name. VFX_HC_pack_3_Twinkle, for instance,
    /// asks for TwinkleOf(isGems: true, 3).
    /// </summary>
    protected override GeneralAssetData[] Entries =>
        [
            new()
            {
                // A literal name is tied to its asset by spelling alone, so it has to change
                // together with the asset's own name.
                AmbientSoundAudioSource = Asset("AmbientSound"),
                DefaultIngameCamera = Asset("Camera"),
                GeneralCamera = Asset("general_IngameCam"),
                FlyCamera = Asset("general_FlyCam"),
                Skydome = Asset("Skydome"),
                GUI_EnvironmentMoodChanger = Asset("GUI_Moods"),
                GUI_3DGlobe = Asset(GlobeView.ViewName),
                GUI_3DCharacterFull = Asset(AgentStage.ViewName),
                GUI_ProgressBar = Asset(GeneralWidgets.ProgressBar),
                GUI_InputField = Asset(GeneralWidgets.InputField),
                VFX_GUIItemClaim = Asset(GUIAnimationStrings.ITEMDISPLAY_CLAIM),
                VFX_GUIItemBigClaim = Asset(GUIAnimationStrings.ITEMDISPLAY_CLAIM_BIG),
                VFX_GUIItemClaimHighlight = Asset(GUIAnimationStrings.ITEMDISPLAY_CLAIMABLE),
                VFX_GUIItemBigClaimHightlight = Asset(GUIAnimationStrings.ITEMDISPLAY_CLAIMABLE_BIG),
                VFX_GUIHudSkillActive = Asset(GUIAnimationStrings.SKILLDISPLAY_HUD_ACTIVE),
                VFX_GUIItemUpgrade = Asset(GUIAnimationStrings.SKILLDISPLAY_UPGRADE),
                VFX_SC_pack_1_Twinkle = Asset(StoreKit.TwinkleOf(isGems: false, 1)),
                VFX_SC_pack_2_Twinkle = Asset(StoreKit.TwinkleOf(isGems: false, 2)),
                VFX_SC_pack_3_Twinkle = Asset(StoreKit.TwinkleOf(isGems: false, 3)),
                VFX_SC_pack_4_Twinkle = Asset(StoreKit.TwinkleOf(isGems: false, 4)),
                VFX_SC_pack_5_Twinkle = Asset(StoreKit.TwinkleOf(isGems: false, 5)),
                VFX_SC_pack_6_Twinkle = Asset(StoreKit.TwinkleOf(isGems: false, 6)),
                VFX_HC_pack_1_Twinkle = Asset(StoreKit.TwinkleOf(isGems: true, 1)),
                VFX_HC_pack_2_Twinkle = Asset(StoreKit.TwinkleOf(isGems: true, 2)),
                VFX_HC_pack_3_Twinkle = Asset(StoreKit.TwinkleOf(isGems: true, 3)),
                VFX_HC_pack_4_Twinkle = Asset(StoreKit.TwinkleOf(isGems: true, 4)),
                VFX_HC_pack_5_Twinkle = Asset(StoreKit.TwinkleOf(isGems: true, 5)),
                VFX_HC_pack_6_Twinkle = Asset(StoreKit.TwinkleOf(isGems: true, 6)),
                TEX_White1x1 = Asset(GeneralWidgets.WhiteSprite),
            },
        ];
}

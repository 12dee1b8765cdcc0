namespace Talvo.GUI;

/// <summary>The names of the GUI's animation clips and effects that code plays.</summary>
public static class GUIAnimationStrings
{
    public const string REWARD_ANIM_SINGLE_SHOW = "GUI_Anim_GUIRewardAnim_Single_Show";
    public const string REWARD_ANIM_MULTI_SHOW = "GUI_Anim_GUIRewardAnim_Multi_Show";
    public const string ITEMDISPLAY_CLAIM = "VFX_GUI_Item_Claim";
    public const string ITEMDISPLAY_CLAIM_BIG = "VFX_GUI_Item_Big_Claim";
    public const string ITEMDISPLAY_CLAIMABLE = "VFX_GUI_Item_Claim_Highlight";
    public const string ITEMDISPLAY_CLAIMABLE_BIG = "VFX_GUI_Item_Big_Claim_Hightlight";
    public const string SKILLDISPLAY_HUD_ACTIVE = "VFX_GUI_Hud_Skill_Active";
    public const string SKILLDISPLAY_UPGRADE = "VFX_GUI_Item_Upgrade";
    public const string LOOTBOX_JUMP = "GUI_Lootbox_Jump";
    public const string LOOTBOX_OPEN = "GUI_Lootbox_Open";
    public const string LOOTBOX_OPEN_VIGNETTE = "GUI_Anim_LootboxOpen_Vignette";
    public const string LOOTBOX_POPOUT = "GUI_Lootbox_Popout";
    public const string LOOTBOX_ITEM_INFO = "GUI_LootboxOpen_Iteminfo";
    public const string LOOTBOX_OPEN_FULLSCREEN = "GUI_Anim_LootboxOpenFullscreen";
    public const string AGENCY_SHOW = "GUI_Anim_Agency_Show";
    public const string AGENCY_TASK_BUTTON_HIGHLIGHT = "VFX_GUI_TaskButtonHighLight";
    public const string RANKUP_SHOW = "GUI_Anim_CharacterRankUp_Show";
    public const string RANKUP_HIDE = "GUI_Anim_CharacterRankUp_Hide";
}

/*
 * Declares the bindings and animation players of the screen on which a mystery box is bought and
 * opened. It holds no logic: the code that drives the screen fills the fields, switches between
 * the three state components and plays the clips. Buttons and single values are in
 * MysteryBoxOpenFields, while the chances and the rewards have row types of their own.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;

namespace Talvo.GUI;

public class GUIMysteryBoxOpen : GUITabScreen
{
    public DataModel<MysteryBoxOpenFields> Fields = new();
    public DataModel<MysteryBoxOpenChanceItem> ChanceItemList = new();
    public DataModel<RewardItemList> ItemList = new();

    /// <summary>Animates a reward's card out of the box.</summary>
    public ClipPlayer PopoutAnim = null!;

    /// <summary>Animates the halo behind the card.</summary>
    public ClipPlayer ItemAnim = null!;

    /// <summary>Animates the vignette and the full-screen effect.</summary>
    public ClipPlayer VfxAnim = null!;

    /// <summary>The reward's name and the amount owned.</summary>
    public SceneObject ItemInfo = null!;
}

/// <summary>
/// Nothing in this class assigns the fields, and null! only silences the compiler, so they must be
/// bound before use.
/// </summary>
public class MysteryBoxOpenFields : DataRow
{
    public EventField OnNext = null!;
    public EventField OnSkip = null!;
    public EventField OnBuy = null!;
    public EventField OnBuyMultiple = null!;
    public EventField OnClose = null!;
    public EventField OnShowChances = null!;
    public EventField OnCloseChances = null!;
    public EventField ChancePopup = null!;

    /// <summary>The three states: before the purchase, revealing one reward, and listing all.</summary>
    public DataField OpenComponent = null!;
    public DataField OpeningComponent = null!;
    public DataField OpenedComponent = null!;

    public DataField PriceValue = null!;
    public DataField PriceValue10x = null!;
    public DataField PriceIcon = null!;
    public DataField Multipler = null!;
    /// <summary>
    /// A MysteryBox3DSlot bound to this field needs the box's row first and a Jump or Open state
    /// after it; a state that comes before the row finds no box and is ignored.
    /// </summary>
    public DataField MysteryBox3D = null!;
    public DataField MysterBoxName = null!;
    public DataField MysteryBoxIcon1 = null!;
    public DataField MysteryBoxIcon2 = null!;
    public DataField PreviewItemSlot1 = null!;
    public DataField PreviewItemSlot2 = null!;
    public DataField PreviewItemSlot3 = null!;

    public DataField Open_ChanceCommonComponent = null!;
    public DataField Open_ChanceLegendaryComponent = null!;
    public DataField Open_ChanceValue = null!;
    public DataField Open_OtherData = null!;

    public DataField ItemSlot = null!;
    public DataField ItemName = null!;
    public DataField UserAmount = null!;
    public DataField ItemAmountTitle = null!;
    public DataField RemainingRewardCount = null!;
}

/// <summary>
/// The row type of ChanceItemList.
/// </summary>
public class MysteryBoxOpenChanceItem : DataRow
{
    public DataField ItemSlot = null!;
}

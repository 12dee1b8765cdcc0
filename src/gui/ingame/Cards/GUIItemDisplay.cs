/*
 * Holds the parts of the item card that its controller fills, and picks the frame sprite. SetFrame
 * turns an item into an index from 0 to 3 through RarityOf and applies it to Frames, which
 * therefore needs four sprites.
 */
using Korvat.GUIEngine;
using Stage;
using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.GUI;

/// <summary>The item card.</summary>
public class GUIItemDisplay : GUIDisplay
{
    public DataModel<ItemDisplayField> Fields = new();
    public Transform VFX_ClaimParent = null!;
    public Transform VFX_ClaimableParent = null!;
    public SpriteRenderer Frame = null!;

    /// <summary>The frame's sprites: common, rare, epic and legendary.</summary>
    public Sprite[] Frames = [];

    /// <summary>Colours the frame by how valuable the item is.</summary>
    public void SetFrame(BalanceData? item) => Frame.Sprite = Frames[RarityOf(item)];

    /// <summary>
    /// The ID arms come first, so a listed id keeps its fixed rarity even when the item is also a
    /// CurrencyData. Materials take SubID - 1 held within 0 to 3: SubID 2 gives 1, SubID 6 gives 3.
    /// Null and unlisted items get 0.
    /// </summary>
    private static int RarityOf(BalanceData? item) =>
        item switch
        {
            {
                ID: (uint)CurrencyType.HardCurrency
                    or (uint)CurrencyType.LootboxKeySpecialCurrency
                    or (uint)Definitions.MysteryBoxType.SpecialBox
            } => 1,
            { ID: (uint)CurrencyType.LootboxKeyLegendaryCurrency or (uint)Definitions.MysteryBoxType.LegendaryBox } => 3,
            CurrencyData currency => (CurrencyKeys)currency.SubKind switch
            {
                CurrencyKeys.Material => Math.Clamp(currency.SubID - 1, 0, 3),
                CurrencyKeys.PlayerIcon or CurrencyKeys.PlayerNametag => 1,
                CurrencyKeys.CharacterToken or CurrencyKeys.CharacterVariant or CurrencyKeys.CollectionNMaterial => 2,
                _ => 0,
            },
            _ => 0,
        };
}

public class ItemDisplayField : DisplayField
{
    public DataField Badge = null!;
    public DataField Amount = null!;
}

using Korvat.Core;
using Korvat.Localization;
using Korvat.Logging;
using Stage;
using Talvo.Balance.Data;
using Talvo.Balance.Utils;
using Talvo.Definitions;

namespace Talvo.GUI;

/// <summary>The model of an item card: an item and its amount.</summary>
/// <param name="balanceData">Null if the balance does not know the item.</param>
public class ItemDisplayModel(
    BalanceData? balanceData,
    int amount,
    int badgeCounter = 0,
    Action<DisplayModel>? onBackground = null,
    bool isButtonColliderVisible = true,
    bool needTokens = false,
    bool needCheckLock = false,
    bool needIcon = true
) : DisplayModel(balanceData, badgeCounter, onBackground, isButtonColliderVisible)
{
    /// <summary>The effects that the card plays at each refresh.</summary>
    public bool NeedClaimVFX;
    public bool NeedClaimBigVFX;
    public bool NeedClaimableVFX;
    public bool NeedClaimableBigVFX;

    public int Amount { get; set; } = amount;

    /// <summary>Shows the owned and the needed amount, as in a price.</summary>
    public bool NeedUserAmount { get; set; }

    public bool NeedTokens => needTokens;

    /// <summary>Hides the icon of an agent's card while the player does not own that agent.</summary>
    public bool NeedCheckLock => needCheckLock;

    /// <summary>Whether an agent's card shows its icon and badge.</summary>
    public bool NeedIcon => needIcon;

    private static LocalizationService Localization => ServiceLocator.Get<LocalizationService>();

    private uint Id => BalanceData?.ID ?? 0;

    /// <summary>Null for an item that is not a currency.</summary>
    private CurrencyKeys? Category => BalanceData is CurrencyData currency ? (CurrencyKeys)currency.SubKind : null;

    public string GetName() =>
        Category switch
        {
            CurrencyKeys.CharacterVariant => Localization.Localize(LocalizationKeys.TOOLTIP_NAMECHARACTERVARIANT),
            CurrencyKeys.CollectionNMaterial => Localization.Localize(LocalizationKeys.TOOLTIP_NAMEPUZZLE),
            _ => Localization.GetLocalizationName(Id),
        };

    public string GetDescription() => Localization.GetLocalizationDescription(Id);

    public Sprite? GetIcon()
    {
        var gui = ServiceLocator.Get<GUIService>();
        if (Category != CurrencyKeys.CollectionNMaterial)
            return gui.LoadSpriteAsset(BalanceData);

        var puzzle = Data.CollectionMaterialData.GetCollectionMaterialData((CollectionMaterialType)BalanceData!.Reference);
        return gui.LoadSprite(puzzle?.CurrencySpriteData);
    }

    /// <summary>Returns the localized caption of the item's kind; empty if it has none.</summary>
    public string GetResourceTypeName()
    {
        var key = (GetCharacterId() != 0 ? CurrencyKeys.CharacterToken : Category) switch
        {
            CurrencyKeys.CharacterToken => LocalizationKeys.TOOLTIP_RESOURCEAGENTCARD,
            CurrencyKeys.XP => LocalizationKeys.TOOLTIP_RESOURCEXP,
            CurrencyKeys.LootboxKey => LocalizationKeys.TOOLTIP_RESOURCEBRIEFCASE,
            CurrencyKeys.Other => BalanceUtils.GetSubID(Id) switch
            {
                1 => LocalizationKeys.TOOLTIP_RESOURCEDAILYTASK,
                2 => LocalizationKeys.TOOLTIP_RESOURCESCOREMULTIPLIER,
                _ => null,
            },
            CurrencyKeys.PlayerIcon => LocalizationKeys.TOOLTIP_NAMEPLAYERICON,
            CurrencyKeys.PlayerNametag => LocalizationKeys.TOOLTIP_NAMEPLAYERNAMETAG,
            _ => LocalizationKeys.TOOLTIP_RESOURCEDEFAULT,
        };
        return key == null ? "" : Localization.Localize(key);
    }

    /// <summary>Returns the id of the agent that the item belongs to, or 0.</summary>
    public uint GetCharacterId()
    {
        if (IsAgent(Id))
        {
            Log.Error("Use CharacterDisplay instead of ItemDisplay");
            return Id;
        }

        return BalanceData is CurrencyData currency && IsAgent(currency.Reference) ? currency.Reference : 0;

        static bool IsAgent(uint id) => BalanceUtils.GetGameDataKind(id) == GameDataKind.CharacterSkin;
    }
}

using Korvat.Core;
using Korvat.Localization;
using Stage;
using Talvo.Definitions;
using Talvo.Player;

namespace Talvo.GUI;

/// <summary>The model of an agent card.</summary>
public class CharacterDisplayModel(CharacterSkin? skin, UserData userData, bool needTokens, bool needLevel, bool needCheckLock)
    : DisplayModel(skin?.SkinData)
{
    private readonly LocalizationService _localizationService = ServiceLocator.Get<LocalizationService>();

    public UserData UserData { get; } = userData;
    public CharacterSkin? CharacterSkin { get; } = skin;

    /// <summary>The agent card does not use this flag.</summary>
    public bool NeedTokens { get; } = needTokens;

    /// <summary>Shows the agent's rank.</summary>
    public bool NeedLevel { get; } = needLevel;

    /// <summary>Shows a silhouette in place of an agent that the player does not own.</summary>
    public bool NeedCheckLock { get; } = needCheckLock;

    /// <summary>Shows a badge with the number of ranks and skills that the player can buy for the agent.</summary>
    public bool ShowsUpgrades { get; init; }

    /// <summary>The agent's balance id, or 0 if there is no agent.</summary>
    public uint Id => BalanceData?.ID ?? 0;

    public override int GetBadgeCount() =>
        ShowsUpgrades && CharacterSkin != null ? UserData.Inventory.GetCharacterUpgradeBadgeCount(CharacterSkin) : 0;

    public string GetName() => _localizationService.GetLocalizationName(Id);

    public string GetDescription() => _localizationService.GetLocalizationDescription(Id);

    public Sprite GetIcon() => ServiceLocator.Get<GUIService>().LoadSpriteAsset(BalanceData);

    public string GetResourceTypeName() => _localizationService.Localize(LocalizationKeys.TOOLTIP_RESOURCEAGENT);
}

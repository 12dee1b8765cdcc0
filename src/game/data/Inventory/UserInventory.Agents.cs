using Talvo.Definitions;

namespace Talvo.Player;

/// <content>What agents can do, and which ranks and skills the player could buy now.</content>
public partial class UserInventory
{
    /// <summary>Empty for a skill that stands for nothing, null when the inventory lacks what it stands for.</summary>
    public string? GetSkinAbilityName(CharacterSkin? characterSkin, int abilityIndex) =>
        GetText(characterSkin, abilityIndex, item => item.GetName());

    /// <inheritdoc cref="GetSkinAbilityName"/>
    public string? GetSkinAbilityDescription(CharacterSkin? characterSkin, int abilityIndex) =>
        GetText(characterSkin, abilityIndex, item => item.GetDescription());

    /// <summary>How many ranks and skills of all agents the player could buy now.</summary>
    public int GetAllCharacterUpgradeBadgeCount() =>
        ItemsOf(GameDataKind.CharacterSkin).Cast<CharacterSkin>().Sum(GetCharacterUpgradeBadgeCount);

    public int GetCharacterUpgradeBadgeCount(CharacterSkin characterSkin) =>
        GetCharacterUpgradeableCount(characterSkin) + GetCharacterUpgradableSkillCount(characterSkin);

    /// <summary>1 when the next rank can be bought. That of a locked agent is the first one.</summary>
    public int GetCharacterUpgradeableCount(CharacterSkin characterSkin) =>
        characterSkin.NextSkinLevel is { } next && HasEnoughResource(next, 1) ? 1 : 0;

    public int GetCharacterUpgradableSkillCount(CharacterSkin characterSkin) =>
        characterSkin.HasItem()
            ? characterSkin
                .Abilities.Where((_, index) => characterSkin.IsAbilityUpgradeAllowed(index))
                .Count(skill => HasEnoughResource(skill.NextUpgradeBalanceReference!, 0, 1))
            : 0;

    /// <summary>The sum over all skills that the agent has.</summary>
    public float GetCharacterAbilityValue(CharacterSkin characterSkin, AbilityKind abilityKind, uint reference, uint environment) =>
        characterSkin
            .Abilities.Select(skill => GetItemOf(skill))
            .Where(item => item?.IsUnlocked() == true)
            .Sum(item => item!.GetAbility()!.GetAbilityValue(abilityKind, reference, environment));

    private UpgradeableItem? GetItemOf(ISkinAbility skill) =>
        skill.AbilityReference is { } reference ? GetItem(reference.ID) as UpgradeableItem : null;

    private string? GetText(CharacterSkin? characterSkin, int abilityIndex, Func<UpgradeableItem, string> read)
    {
        if (characterSkin?.Abilities[abilityIndex] is not { AbilityReference: not null } skill)
            return "";
        return GetItemOf(skill) is { } item ? read(item) : null;
    }
}

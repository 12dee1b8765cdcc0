using Talvo.Definitions;

namespace Talvo.Player;

/// <content>Agent abilities, and the ranks and skills that the player can afford.</content>
public partial class UserInventory
{
    /// <summary>Returns an empty string for a skill without an item, and null if the item is not in the inventory.</summary>
    public string? GetSkinAbilityName(CharacterSkin? characterSkin, int abilityIndex) =>
        GetText(characterSkin, abilityIndex, item => item.GetName());

    /// <inheritdoc cref="GetSkinAbilityName"/>
    public string? GetSkinAbilityDescription(CharacterSkin? characterSkin, int abilityIndex) =>
        GetText(characterSkin, abilityIndex, item => item.GetDescription());

    /// <summary>Counts the ranks and skills of all agents that the player can afford.</summary>
    public int GetAllCharacterUpgradeBadgeCount() =>
        ItemsOf(GameDataKind.CharacterSkin).Cast<CharacterSkin>().Sum(GetCharacterUpgradeBadgeCount);

    public int GetCharacterUpgradeBadgeCount(CharacterSkin characterSkin) =>
        GetCharacterUpgradeableCount(characterSkin) + GetCharacterUpgradableSkillCount(characterSkin);

    /// <summary>Returns 1 if the player can afford the next rank, which for a locked agent is the first.</summary>
    public int GetCharacterUpgradeableCount(CharacterSkin characterSkin) =>
        characterSkin.NextSkinLevel is { } next && HasEnoughResource(next, 1) ? 1 : 0;

    public int GetCharacterUpgradableSkillCount(CharacterSkin characterSkin) =>
        characterSkin.HasItem()
            ? characterSkin
                .Abilities.Where((_, index) => characterSkin.IsAbilityUpgradeAllowed(index))
                .Count(skill => HasEnoughResource(skill.NextUpgradeBalanceReference!, 0, 1))
            : 0;

    /// <summary>Whether the player has bought the vehicle that is among the agent's skills.</summary>
    public bool HasVehicle(CharacterSkin characterSkin) =>
        characterSkin.Vehicles.Keys.Any(vehicle => GetItem(vehicle.ID) is UpgradeableItem item && item.IsUnlocked());

    /// <summary>Sums the ability value over the agent's unlocked skills.</summary>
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

using Talvo.Player;

namespace Talvo.GUI;

/// <content>The order in which the agent screens page through the agents.</content>
public partial class GUIService
{
    private CharacterSortType _characterSortType = CharacterSortType.CharacterType;

    /// <summary>All available agents, owned or not. Rebuilt at each login.</summary>
    public List<CharacterSkin> SortedCharacterSkins { get; set; } = [];

    /// <summary>False if <see cref="SortNext"/> would keep the current order.</summary>
    public bool HasNextSortType => NextSortType != _characterSortType;

    private CharacterSortType NextSortType =>
        _characterSortType + 1 < CharacterSortType.Max ? _characterSortType + 1 : CharacterSortType.CharacterType;

    public void SortCharacters(CharacterSortType type)
    {
        _characterSortType = type;
        if (type == CharacterSortType.CharacterType)
            SortedCharacterSkins.Sort((a, b) => a.SortedValue().CompareTo(b.SortedValue()));
    }

    public void SortNext() => SortCharacters(NextSortType);

    /// <summary>Wraps around. Returns null if there are no agents.</summary>
    public CharacterSkin? GetNextCharacter(CharacterSkin skin) =>
        SortedCharacterSkins.Count == 0 ? null : SortedCharacterSkins[(IndexOf(skin) + 1) % SortedCharacterSkins.Count];

    /// <summary>Wraps around. Returns null if there are fewer than two agents.</summary>
    public CharacterSkin? GetPreviousCharacter(CharacterSkin skin) =>
        SortedCharacterSkins.Count < 2 ? null : SortedCharacterSkins[IndexOf(skin) is > 0 and var index ? index - 1 : ^1];

    private int IndexOf(CharacterSkin skin) => SortedCharacterSkins.FindIndex(listed => listed.ID == skin.ID);

    private void OnUserLoggedIn()
    {
        SortedCharacterSkins =
            _userService.Me.Inventory.GetAllItem<CharacterSkin>()?.FindAll(skin => _balanceService.IsAvailable(skin.ID)) ?? [];
        SortCharacters(CharacterSortType.CharacterType);
    }
}

public enum CharacterSortType
{
    None,
    CharacterType,
    Max,
}

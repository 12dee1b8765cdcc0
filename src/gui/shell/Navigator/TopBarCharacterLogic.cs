using Korvat.Core;
using Talvo.GameMode;
using Talvo.Player;

namespace Talvo.GUI;

/// <summary>Chooses the agent that the mission screens show in their agent strip.</summary>
public class TopBarCharacterLogic
{
    private readonly UserService _userService = ServiceLocator.Get<UserService>();

    /// <summary>
    /// Returns the agent that the mode requires, or else the selected one. Null if the inventory lacks the required agent.
    /// </summary>
    public CharacterSkin? GetTopBarCharacterSkin(GmBase gameMode) =>
        gameMode.GetCharacterId() is not 0 and var id
            ? _userService.Me.Inventory.GetCharaterSkin(id)
            : _userService.Me.Settings.SelectedCharacter;
}

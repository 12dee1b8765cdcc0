using Korvat.GUIEngine;
using Talvo.GameMode;
using Talvo.Player;

namespace Talvo.GUI;

public sealed class InventoryAgentsModel(UserData userData, CharacterSkin characterSkin, GmBase? gameMode) : IGUIModel
{
    public UserData UserData { get; } = userData;

    /// <summary>The agent on display, which need not be the selected one.</summary>
    public CharacterSkin CharacterSkin { get; set; } = characterSkin;

    /// <summary>The game mode that the player came from. If it is not null, the screen has a close button.</summary>
    public GmBase? LastGameMode { get; } = gameMode;
}

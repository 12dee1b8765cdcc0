using Korvat.Core;
using Korvat.Json;
using Talvo.GameMode;
using Talvo.Player;

namespace Talvo.Events;

/// <summary>What changes about the player: choices, inventory, energy and progress.</summary>
public sealed class UserEvents : EventGroup
{
    /// <summary>The agent before and the one now; so with all events that carry two of a kind.</summary>
    public readonly Dispatch<CharacterSkin, CharacterSkin> SelectedCharacterChanged = new();
    public readonly Dispatch<uint, uint> SelectedLevelChanged = new();

    /// <summary>The completed tutorials, a bit each.</summary>
    public readonly Dispatch<ulong, ulong> TutorialFlagsChanged = new();
    public readonly Dispatch<uint> SelectedCharacterVariantChanged = new();
    public readonly Dispatch<uint, uint> SelectedNameTagChanged = new();
    public readonly Dispatch<uint, uint> SelectedIconChanged = new();
    public readonly Dispatch<int, int> ControlTypeChanged = new();

    /// <summary>An agent was bought, or reached a higher rank.</summary>
    public readonly Dispatch<CharacterSkin> CharacterRankUp = new();
    public readonly Dispatch InventoryWillUpdate = new();
    public readonly Dispatch InventoryUpdated = new();

    /// <summary>Listeners may animate before the raiser goes on.</summary>
    public readonly DispatchAsync<InventoryChanges> InventoryItemsBought = new();

    /// <summary>An agent, the ability that was upgraded and its new level.</summary>
    public readonly Dispatch<CharacterSkin, uint, int> ItemUpgraded = new();

    /// <summary>The episode or event whose energy was used.</summary>
    public readonly Dispatch<uint> EnergyUpdated = new();

    /// <summary>The user and what the server sent, after login.</summary>
    public readonly Dispatch<long, JObject> ProgressInited = new();

    /// <summary>The user and what the server sent, at any later time.</summary>
    public readonly Dispatch<long, JObject> RefreshUserData = new();
    public readonly Dispatch<GmBase> EnergyCurrencyChanged = new();
    public readonly Dispatch<uint> LevelCompleted = new();
    public readonly Dispatch MessagesArrived = new();

    /// <summary>Another account is about to be used.</summary>
    public readonly Dispatch UserChanged = new();
}

using Korvat.Core;
using Korvat.Json;
using Talvo.GameMode;
using Talvo.Player;

namespace Talvo.Events;

/// <summary>Changes to the player's selections, inventory, energy and progress.</summary>
public sealed class UserEvents : EventGroup
{
    /// <summary>Carries the old and the new value, as do the other events with two arguments of the same type.</summary>
    public readonly Dispatch<CharacterSkin, CharacterSkin> SelectedCharacterChanged = new();
    public readonly Dispatch<uint, uint> SelectedLevelChanged = new();

    /// <summary>Carries bit masks of the completed tutorials.</summary>
    public readonly Dispatch<ulong, ulong> TutorialFlagsChanged = new();
    public readonly Dispatch<uint> SelectedCharacterVariantChanged = new();
    public readonly Dispatch<uint, uint> SelectedNameTagChanged = new();
    public readonly Dispatch<uint, uint> SelectedIconChanged = new();
    public readonly Dispatch<int, int> ControlTypeChanged = new();

    /// <summary>Raised when an agent is unlocked or ranked up.</summary>
    public readonly Dispatch<CharacterSkin> CharacterRankUp = new();
    public readonly Dispatch InventoryWillUpdate = new();
    public readonly Dispatch InventoryUpdated = new();

    /// <summary>The publisher awaits the listeners, so they can play animations.</summary>
    public readonly DispatchAsync<InventoryChanges> InventoryItemsBought = new();

    /// <summary>Carries the agent, the upgraded ability and its new level.</summary>
    public readonly Dispatch<CharacterSkin, uint, int> ItemUpgraded = new();

    /// <summary>Carries the id of the episode or event that the energy was spent on.</summary>
    public readonly Dispatch<uint> EnergyUpdated = new();

    /// <summary>Raised after login with the user id and the progress response.</summary>
    public readonly Dispatch<long, JObject> ProgressInited = new();

    /// <summary>Raised on later refreshes with the user id and the response.</summary>
    public readonly Dispatch<long, JObject> RefreshUserData = new();
    public readonly Dispatch<GmBase> EnergyCurrencyChanged = new();
    public readonly Dispatch<uint> LevelCompleted = new();
    public readonly Dispatch MessagesArrived = new();

    /// <summary>Raised before the game switches to another account.</summary>
    public readonly Dispatch UserChanged = new();
}

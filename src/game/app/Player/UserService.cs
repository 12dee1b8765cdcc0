using Korvat.Core;
using Korvat.Json;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.GameMode;
using Talvo.Player;

namespace Talvo;

/// <summary>Keeps the player at this machine, and tells the others when his progress has come.</summary>
public class UserService : IService
{
    private EnergySystemService _energySystemService = null!;
    private UserEvents _userEvents = null!;

    /// <summary>Known from the first answer to a login on. A later login makes a new one.</summary>
    public MyUserData Me { get; private set; } = null!;
    public bool EnabledLevelup { get; set; } = true;

    public void Initialize()
    {
        _energySystemService = ServiceLocator.Find<EnergySystemService>()!;
        _userEvents = EventLocator.Find<UserEvents>();
        EventLocator.Find<XPSystemEvents>().LevelChanged.AddListener(LevelChanged);
    }

    /// <summary>Makes the player's record, and those services that read his progress when it comes.</summary>
    public void Init(long userId)
    {
        Me = new(userId);
        ServiceLocator.Find<XPSystemService>();
        ServiceLocator.Find<EndlessLeaderboardService>();
        ServiceLocator.Find<EpisodeService>();
    }

    /// <summary>Fills in what the balance gives everybody. What the server sends goes over it.</summary>
    public void InitInventory() => Me.Inventory.Init();

    /// <summary>Tells what has come with the progress. Old and new values are the same here.</summary>
    public void OnLoggedIn(JObject data)
    {
        var settings = Me.Settings;
        _userEvents.SelectedCharacterChanged.Raise(settings.SelectedCharacter, settings.SelectedCharacter);
        _userEvents.SelectedLevelChanged.Raise(settings.SelectedLevel, settings.SelectedLevel);
        _userEvents.TutorialFlagsChanged.Raise(settings.TutorialFlags, settings.TutorialFlags);
        _userEvents.ProgressInited.Raise(Me.ID, data);
        LevelChanged(Me.UserLevel);
        Me.PurchaseCount = data[ServerFields.PURCHASE_AMOUNT];
    }

    public void OnRefresh(JObject data) => _userEvents.RefreshUserData.Raise(Me.ID, data);

    /// <summary>What the player has of an energy now, with what has refilled since.</summary>
    public int GetEnergy(uint energyReference, int maxEnergy) =>
        _energySystemService.GetEnergy(energyReference, Me.Inventory.GetItemAmount(energyReference), maxEnergy);

    /// <summary>Whether the experience reaches beyond the level whose reward was taken last.</summary>
    public bool CanLevelUp() => EnabledLevelup && Me.UserLevel < Me.Inventory.GetLevel()?.Level;

    private void LevelChanged(int newLevel) => Me.SetUserLevel(newLevel);
}

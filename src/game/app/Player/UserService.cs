using Korvat.Core;
using Korvat.Json;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.GameMode;
using Talvo.Player;

namespace Talvo;

/// <summary>Owns the local player's data and raises the events that announce the loaded progress.</summary>
public class UserService : IService
{
    private EnergySystemService _energySystemService = null!;
    private UserEvents _userEvents = null!;

    /// <summary>Set by the first login response and replaced by every later login.</summary>
    public MyUserData Me { get; private set; } = null!;
    public bool EnabledLevelup { get; set; } = true;

    public void Initialize()
    {
        _energySystemService = ServiceLocator.Get<EnergySystemService>();
        _userEvents = EventLocator.Find<UserEvents>();
        EventLocator.Find<XPSystemEvents>().LevelChanged.AddListener(LevelChanged);
    }

    /// <summary>Creates the player's data and the services that listen for the loaded progress.</summary>
    public void Init(long userId)
    {
        Me = new(userId);
        ServiceLocator.Find<XPSystemService>();
        ServiceLocator.Find<EndlessLeaderboardService>();
        ServiceLocator.Find<EpisodeService>();
        ServiceLocator.Find<DailyDealService>();
        ServiceLocator.Find<SpecialOfferService>();
        ServiceLocator.Find<DailyTaskService>();
        ServiceLocator.Find<AchievementService>();
    }

    /// <summary>Fills the inventory with the balance defaults, which the server's data then overrides.</summary>
    public void InitInventory() => Me.Inventory.Init();

    /// <summary>Raises the change events for the loaded progress, with equal old and new values.</summary>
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

    /// <summary>Returns the current amount of an energy, including refills.</summary>
    public int GetEnergy(uint energyReference, int maxEnergy) =>
        _energySystemService.GetEnergy(energyReference, Me.Inventory.GetItemAmount(energyReference), maxEnergy);

    /// <summary>True if the player's experience reaches a level that has not been claimed yet.</summary>
    public bool CanLevelUp() => EnabledLevelup && Me.UserLevel < Me.Inventory.GetLevel()?.Level;

    private void LevelChanged(int newLevel) => Me.SetUserLevel(newLevel);
}

using System.Numerics;
using Korvat.Core;
using Korvat.GUIEngine;
using Stage;
using Talvo.GameMode;

namespace Talvo.GUI;

public class MainNavigatorModel : IGUIModel;

/// <summary>
/// The top and bottom bars of the menus, and the tab between them. There is one navigator; it is hidden, but never closed.
/// </summary>
public partial class MainNavigatorController(MainNavigatorModel model)
    : GUIBaseTabScreenController<MainNavigatorModel, GUIMainNavigator>(model),
        IIntervalUpdatable
{
    /// <summary>Interval of the check for a new day or hour. A single timer would be late after the computer has slept.</summary>
    private const float DateCheckSeconds = 0.25f;

    private readonly FrameScheduler _scheduler = ServiceLocator.Get<FrameScheduler>();
    private readonly GameModeService _gameModeService = ServiceLocator.Get<GameModeService>();

    /// <summary>Null before the first <see cref="GetInstance"/>, and again once a restart has destroyed its GUI manager.</summary>
    public static MainNavigatorController? Instance
    {
        get => field?._manager.Exists() == true ? field : field = null;
        private set;
    }

    /// <summary>This property and the following ones are the world positions that each kind of reward flies to.</summary>
    public Vector3 SoftCurrencyPosition => _gui.Topbar.SoftCurrency.Position;
    public Vector3 HardCurrencyPosition => _gui.Topbar.HardCurrency.Position;
    public Vector3 StorePosition => _gui.Bottombar.Store.Position;
    public Vector3 AgentsPosition => _gui.Bottombar.Agents.Position;
    public Vector3 MissionsPosition => _gui.Bottombar.Missions.Position;
    public Vector3 PlayerProfilePosition => _gui.Bottombar.PlayerProfile.Position;
    public Vector3 AgencyPosition => _gui.Bottombar.Agency.Position;

    private TopbarFields Topbar => _gui.Topbar.Fields.DataRow;
    private BottombarFields Bottombar => _gui.Bottombar.Fields.DataRow;

    public static MainNavigatorController GetInstance() => Instance ??= new(new());

    /// <summary>Moves both bars to a world depth.</summary>
    public void SetPositionZ(float z)
    {
        _gui.Topbar.SetPosition(_gui.Topbar.Transform.Position with { Z = z });
        _gui.Bottombar.SetPosition(_gui.Bottombar.Transform.Position with { Z = z });
    }

    /// <summary>Moves both bars to the depth of the topmost view.</summary>
    public void UpdatePosition() => SetPositionZ(_manager.OpenAllGUIs[^1].Transform.Position.Z);

    /// <summary>Starts a run of the current endless event with the selected agent. Returns true if it started.</summary>
    public async Task<bool> InstantEndlessGameStart()
    {
        var mode = _gameModeService.GetActualEndlessEvent();
        // The hub has loaded the leaderboard, unless the event began after that.
        if (mode is not null && mode.GetLeaderboard() is null)
            await _guiService.WithWaitingPopup(mode.RefreshLeaderboard);
        return await _guiService.StartGame(_userService.Me.Settings.SelectedCharacter, mode);
    }

    /// <summary>Ignores the back key while the navigator is hidden: between two screens of a run it is the topmost screen.</summary>
    public override Task OnBack() => IsActive() ? base.OnBack() : Task.CompletedTask;

    /// <summary>Replaces the tasks and deals whose time is over, which updates the badges and the open page.</summary>
    public void IntervalTick(float dt)
    {
        _dailyTaskService.CheckActualDate();
        _dailyDealService.CheckActualDeals();
    }

    public override Task Destroy()
    {
        _scheduler.UnscheduleInterval(this);
        return base.Destroy();
    }

    protected override void InitializeEx()
    {
        InitButtons();
        InitDisplayedValues();
        _scheduler.ScheduleInterval(DateCheckSeconds, this, isRealTimeUpdateable: true);
    }
}

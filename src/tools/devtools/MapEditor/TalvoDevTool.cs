/*
 * Starts test runs of a level from the developer menu. Initialize has to run first: it resolves
 * the services and adds a command for each TalvoDevObject that the scene holds at that moment.
 * Such a command passes through OnMapEditorPreset and OnStartLevel to OnStartLevelAsync, which
 * waits, closes the tool, leaves the menus and hands the level from CreateLevel to the game
 * service. Preset is the state they share: the environment and character methods edit it in place.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.Logging;
using Korvat.Utils;
using Stage;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.GameMode;
using Talvo.GUI;
using Talvo.Objectives;

namespace Talvo.DevTools;

/// <summary>
/// Registers a test run for each map-editor preset in the scene, and blocks the game's GUI while the developer menu is open.
/// </summary>
public sealed class TalvoDevTool : IService
{
    private const float StartDelay = 0.5f;

    private DevTool _devTool = null!;
    private GameService _gameService = null!;
    private GUIService _guiService = null!;
    private GUIManager _guiManager = null!;
    /// <summary>
    /// True from an accepted start until its end, so a second request in that time is dropped, not
    /// queued.
    /// </summary>
    private bool _isStarting;

    /// <summary>The preset of the next test run.</summary>
    public TalvoDevPreset Preset { get; private set; } = new();

    public void Initialize()
    {
        _gameService = ServiceLocator.Get<GameService>();
        _guiService = ServiceLocator.Get<GUIService>();
        _guiManager = ServiceLocator.Get<GUIManager>();
        _devTool = ServiceLocator.Get<DevTool>();
        List<TalvoDevObject> sources = [];
        Objects.FindAll(sources);
        // The lambda reads source.Preset when the command runs, so a preset assigned after
        // registration is the one used.
        foreach (var source in sources)
            _devTool.AddCommand(
                () => OnMapEditorPreset(source.Preset),
                source.Name,
                "MapEditor >",
                CommandVisibility.Both,
                order: 1,
                help: ""
            );
        _devTool.Opened.AddListener(OnOpenDevTool);
        _devTool.Closed.AddListener(OnCloseDevTool);
    }

    /// <summary>
    /// Writes into the current Preset object. After OnMapEditorPreset that is the scene object's
    /// own preset, so later runs of its command see the change too.
    /// </summary>
    public void OnMapEditorEnvironment(EnvironmentData environment) => Preset.MapSettings.Environment = environment.ID;

    public void OnMapEditorCharacter(CharacterSkinData skin) => Preset.MapSettings.Character = skin.ID;

    public void OnMapEditorPreset(TalvoDevPreset preset)
    {
        Preset = preset;
        OnStartLevel();
    }

    public void OnStartLevel() => TaskRunner.Run(OnStartLevelAsync());

    /// <summary>Completes when the runner starts. It does nothing if the preset is invalid or another test run is starting.</summary>
    public async Task OnStartLevelAsync()
    {
        // Held across the delay: replacing Preset meanwhile does not affect this run, but editing
        // this same object does.
        var settings = Preset.MapSettings;
        if (!settings.IsValid() || _isStarting)
            return;
        _isStarting = true;
        try
        {
            await Wait.Seconds(StartDelay);
            _devTool.Close();
            if (await TryLeaveMenus())
                await _gameService.StartGame(settings.Character, new GmTest(CreateLevel(settings)), tutorialService: null);
        }
        finally
        {
            // Also reached after a refusal or an exception; otherwise every later start would be
            // ignored.
            _isStarting = false;
        }
    }

    /// <summary>Closes the open tab through the navigator, which would otherwise not open it again after the run.</summary>
    private async Task<bool> TryLeaveMenus()
    {
        if (_guiService.MainNavigator is not { GuiTabChanger: { ActualTab: { } tab } tabs } navigator)
        {
            const string refusal = "A test run can only be started from the menus.";
            Log.Warn(refusal);
            _devTool.WriteLine(refusal);
            return false;
        }
        // Closes a screen that is neither the tab nor the navigator. The tab is left to the tab
        // changer below.
        if (_guiManager.ActualGuiScreen?.Controller is { } top && top != tab && top != navigator)
            await _guiManager.CloseActualScreenAsync();
        await tabs.CloseActualTabAsync();
        return true;
    }

    /// <summary>
    /// Takes only the environment and mood from the settings. Both objective grids are 2 by 3 with
    /// null in every cell.
    /// </summary>
    private static LevelData CreateLevel(MapEditor settings) =>
        new(
            id: 0,
            subKind: 0,
            type: 0,
            subId: 0,
            desc: "",
            reference: 0,
            order: 0,
            objectives: new Objective?[2, 3],
            hardObjectives: new Objective?[2, 3],
            bossReference: 0,
            settings.Environment,
            settings.Mood,
            startSpeedMultiplier: 1,
            SetType.Common
        );

    private void OnOpenDevTool() => _guiManager.SetAllInputEnabled(false);

    private void OnCloseDevTool() => _guiManager.SetAllInputEnabled(true);
}

/*
 * Uses the developer overlay on top of the whole game, started as a debug build. The constructor
 * waits until the game is idle; the tests then start runs through the menu, the console or the
 * tool itself and follow them in GameState. Click taps the overlay's buttons through the driver's
 * input.
 */
using Korvat.GUIEngine;
using Korvat.UI;
using Talvo.DevTools;
using Talvo.GameLogic;

namespace Talvo.Game.Tests.DevTools;

public sealed class DebugBuildTests : GameTest
{
    private const string CornerButton = "DevTool - Button";

    public DebugBuildTests()
        : base(new GameDriver { IsDebugBuild = true }) => WaitUntilIdle();

    [Fact]
    public void Every_preset_starts_its_run_and_the_hub_returns_after_it()
    {
        List<TalvoDevObject> presets = [];
        Objects.FindAll(presets);
        // Also keeps the loop below from passing on an empty list.
        Assert.Equal(3, presets.DistinctBy(source => source.Preset.MapSettings.Environment).Count());

        foreach (var source in presets)
        {
            var settings = source.Preset.MapSettings;
            Click(CornerButton, "MapEditor >", source.Name, source.Name);
            WaitFor(() => GameState.IsRunning);

            var data = GameState.Run!._gameData;
            Assert.Equal(
                (settings.Character, settings.Environment, settings.Mood),
                (data.CharacterSkin.ID, (uint)data.LevelData.Environment, data.LevelData.MoodIndex)
            );
            // The hub must be back before the next preset, because a preset starts no run while
            // another is in progress.
            GameState.Run.EndGame(GameEnd.Aborted);
            WaitFor(() => GameState.IsAtHub);
        }
    }

    [Fact]
    public void A_test_run_from_the_console_ends_at_the_hub_when_the_runner_dies()
    {
        Click(CornerButton, "Show Console");
        Driver.Input.Type("lagoon_noon");
        Press(KeyCode.Return);
        WaitFor(() => GameState.IsRunning);
        Assert.True(Objects.Find<CommandConsole>()!.IsOpen);

        // No input steers the runner from here on, so the run ends without help from the test.
        WaitFor(() => GameState.IsAtHub);

        Assert.Null(GameState.Run);
    }

    [Fact]
    public void A_preset_does_not_start_a_second_run_or_one_without_a_scheme()
    {
        var tool = ServiceLocator.Get<TalvoDevTool>();
        tool.OnMapEditorPreset(
            new() { MapSettings = { Character = (uint)CharacterSkinType.Rennik1, Environment = (uint)GameEnvironmentType.Venice } }
        );
        // The preset has no scheme. The 60 frames give a run the time to start if it were
        // accepted.
        Run(60);
        Assert.True(GameState.IsAtHub);

        PlayCampaign();
        var run = GameState.Run;
        // With a scheme set, the run in progress is what remains to refuse the start.
        tool.Preset.MapSettings.Scheme = 1;
        Finish(tool.OnStartLevelAsync());

        Assert.Same(run, GameState.Run);
        Assert.Contains("only be started from the menus", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void The_game_takes_no_taps_while_the_menu_is_open_nor_those_that_hit_the_overlay()
    {
        var gui = ServiceLocator.Get<GUIManager>();
        List<SceneObject> tapped = [];
        gui.OnComponentTapped.AddListener(tapped.Add);

        Click(CornerButton);
        Assert.Equal(gui.AllInputEater!.SceneObject, gui.GetInputMgr().FindTopHit(new(400, 100)));
        Click("header");

        Assert.False(gui.AllInputEater.SceneObject.IsActive);
        Assert.Empty(tapped);
    }

    [Fact]
    public void A_restarted_game_has_one_working_overlay()
    {
        Bootstrapper.RestartGame();
        // Without this wait, the next one could be satisfied by the old game before it goes down.
        WaitFor(() => !GameState.IsReady);
        WaitUntilIdle();

        Click(CornerButton, "MapEditor >");

        Assert.Equal(1, Count<UIRaycaster>());
    }

    private void Click(params string[] names)
    {
        foreach (var name in names)
        {
            // The position is looked up just before each tap, since a button may appear only after
            // the tap before it.
            Driver.Input.Tap(OverlayActions.PositionOf(name));
            Run(6);
        }
    }
}

using Talvo.Balance;
using Talvo.Data;
using Talvo.GameLogic;
using Talvo.GameMode;

namespace Talvo.Game.Tests.Runs;

/// <summary>The roads that introduce a gadget in the first run with it.</summary>
public sealed class GadgetTutorialTests : GameTest
{
    [Fact]
    public void Every_gadget_but_the_umbrella_is_taught_in_every_environment()
    {
        WaitUntilIdle();
        var balance = ServiceLocator.Get<BalanceService>();
        var environments = balance.Environments.Rows.Keys.Select(id => (GameEnvironmentType)id).ToArray();
        SetType[] sets = [SetType.Common, SetType.Campaign, SetType.FieldTraining];
        var skills = balance.CharacterSkinAbilities.Rows.Values.Where(skill => balance.GadgetSkins[skill.AbilityReference] is not null);
        var taught = skills.Where(skill => AbilityTutorialsData.HasAbilityTutorial(skill.ID)).ToArray();
        Assert.Equal((uint)CharacterSkinType.Dravel1, Assert.Single(skills.Except(taught)).Reference);

        foreach (var environment in environments)
        foreach (var (index, skill) in taught.Index())
        {
            FreeRuns.SelectEquippedAgent((CharacterSkinType)skill.Reference);
            GameState.Me.Settings.SelectedCharacter.GetAbilityById(skill.ID)!.SetLevel(0);
            GameState.Me.Settings.AbilityTutorialsFinished.Clear();
            var mode = FreeRuns.Endless(environment);
            var level = mode.LevelData!;
            mode.LevelData = new(
                0,
                0,
                0,
                0,
                "",
                0,
                0,
                level.Objectives,
                level.Objectives,
                0,
                (uint)environment,
                0,
                1,
                sets[index % sets.Length]
            );
            PlayTutorial(skill.Reference, mode);
        }
    }

    [Fact]
    public void A_tutorial_is_played_once()
    {
        PlayCampaign();
        Assert.True(GameState.Run!.FreeRevive);
        GameState.Run.EndGame(GameEnd.Normal);
        WaitForResult();

        RestartProgram();
        PlayCampaign();
        Assert.False(GameState.Run!.FreeRevive);
    }

    /// <summary>Activates the gadget at the first text, as the player is told to, and does not steer.</summary>
    private static void PlayTutorial(uint agent, GmBase mode)
    {
        Finish(ServiceLocator.Get<GameService>().StartGame(agent, mode, tutorialService: null));
        var run = GameState.Run!;
        List<string> texts = [];
        run._abilityTutorialManager.ShowTextBubble = bubble => texts.Add(bubble.LocalizationId);

        WaitFor(() => texts.Count == 1);
        Run(50);
        Assert.True(run._abilityManager.Gadget.Activate());
        WaitFor(() => !run.FreeRevive);

        Assert.Equal("AbilityTutorial_Done", Assert.Single(texts.Skip(1)));
        Assert.Equal(RoadType.First, run._character.GetCurrentRoad()!.Type);
        run.EndGame(GameEnd.Aborted);
        WaitFor(() => GameState.Run is null);
    }
}

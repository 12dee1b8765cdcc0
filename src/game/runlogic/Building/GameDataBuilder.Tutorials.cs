/*
 * Changes run data that Build has already filled in. AddAbilityTutorial is called for each run and
 * does nothing without a matching tutorial, while SetupTutorial is called only for the tutorial
 * run.
 */
using Talvo.Data;
using Talvo.Track;

namespace Talvo.GameLogic;

/// <content>Adjusts the run data for tutorials.</content>
public partial class GameDataBuilder
{
    private const float TutorialGadgetDuration = 9.5f;
    private const float TutorialRideDuration = 10;

    /// <summary>Prepends the roads of the ability's tutorial to the track.</summary>
    private void AddAbilityTutorial(InGameData data)
    {
        if (AbilityTutorialsData.GetTutorial(_tutorialAbilityId) is not { } tutorial)
            return;
        var segments = tutorial.SegmentToAddAtLvlStart;
        data.LevelData.AbilityTutorialSegments = segments;
        data.AbilityTutorial = new()
        {
            HasAbilityTutorial = true,
            TutorialLenght = segments.Length,
            popupData = tutorial.PopupData,
        };
        // Only the start segments grow; the loop and end segments are carried over.
        data.LevelData.LevelSetup = AddSegmentsToMainFront(
            data.LevelData.LevelSetup,
            [.. segments.Select(segment => segment.GetSegmentSetup())]
        );
    }

    /// <summary>Sets a constant difficulty, a single-use gadget and a short ride.</summary>
    private void SetupTutorial(InGameData data)
    {
        data.LevelData.StartDifficulty = data.LevelData.MaxDifficulty = 1;
        data.LevelData.DifficultyPerMinute = 0;

        // The gadget built from the skin may have HasGadget false, so the flag is forced along
        // with the two times.
        var gadget = data.AbilityData.Gadget ?? throw new InvalidDataException("The agent of the tutorial has no gadget.");
        gadget.Duration = TutorialGadgetDuration;
        gadget.CoolDown = float.MaxValue;
        gadget.HasGadget = true;

        // The duration is set first because SetVehicleModeData then repeats the environment check,
        // which can reset it to 0, and loads the assets if the mode is enabled.
        data.VehicleGameModeData.Duration = TutorialRideDuration;
        SetVehicleModeData(data.VehicleGameModeData);
    }

    /// <summary>
    /// Builds a new setup and leaves the given one unchanged. Added segments come first: [T1, T2]
    /// before [A, B] gives [T1, T2, A, B]. A null array adds nothing.
    /// </summary>
    private static StandardLevelSetup AddSegmentsToMainFront(
        LevelSetup levelSetup,
        SegmentSetup[]? startSetup = null,
        SegmentSetup[]? loopSetup = null,
        SegmentSetup[]? endSetups = null
    )
    {
        var main = levelSetup.MainPart;
        return new()
        {
            LevelKinds = levelSetup.GetLevelPartSetups(),
            MainPart = new StandardLevelPartSetup
            {
                HasEndPosition = main.HasEndPosition,
                EndPosition = main.EndPosition,
                StartSegments = [.. startSetup ?? [], .. main.StartSegments],
                LoopSegments = [.. loopSetup ?? [], .. main.LoopSegments],
                EndSegments = [.. endSetups ?? [], .. main.EndSegments],
            },
        };
    }
}

/*
 * Runs a whole ability tutorial on the roads of RunnerTest and checks what it changes while active
 * and what it restores afterwards. The runner hits placed triggers, the tutorial manager reacts,
 * and the fake difficulty and the bubble callback write to the same _raised list. That shared list
 * is what proves the order of the calls.
 */
using System.Numerics;
using Talvo.GameLogic;
using Talvo.Track;
using Talvo.Tutorials;

namespace Talvo.Tests.Run;

public class AbilityTutorialTests : RunnerTest
{
    [Fact]
    public void As_long_as_it_lasts_nothing_gets_harder_and_the_road_explains_itself()
    {
        _data.AbilityTutorial = new()
        {
            HasAbilityTutorial = true,
            TutorialLenght = 1,
            popupData = [new() { LocalizationId = "Hello" }],
        };
        StartRun();
        var difficulty = new Difficulty(_raised);
        var tutorial = new AbilityTutorialManager
        {
            _gamedata = _data,
            _characterManager = _runner,
            _difficultyManager = difficulty,
            _gameLogic = _run,
            _gameSpeedManager = _speed,
            ShowTextBubble = bubble => _raised.Add(bubble.LocalizationId),
        };
        tutorial.Init();
        // There are two bubble triggers but only one popup, so the second trigger must add nothing
        // to _raised.
        Put(20, AbilityTutorialTriggerType.TextBubble);
        Put(30, AbilityTutorialTriggerType.TextBubble);
        var changer = Put(40, AbilityTutorialTriggerType.ProtectionChanger);
        RunTo(50);
        Assert.True(_run.FreeRevive);
        Assert.True(changer.NeedDespawn);
        Assert.Equal(1, _runner.CharacterControl!.DefaultProtectionTime);

        // Six seconds at 10 m/s lead from 50 m to about 110 m, beyond the first road, where the
        // tutorial is over and protection is back at 4 seconds.
        RunFor(6);
        Assert.False(_run.FreeRevive);
        Assert.Equal(4, _runner.CharacterControl!.DefaultProtectionTime);
        Assert.Equal(["reset", "pause", "Hello", "start"], _raised);

        LaneObjectAbilityTutorialTrigger Put(float distance, AbilityTutorialTriggerType type)
        {
            var trigger = Put<LaneObjectAbilityTutorialTrigger>(Lane.Middle, distance, "LaneObject", Vector3.One, 1);
            trigger.TriggerType = type;
            return trigger;
        }
    }

    private sealed class Difficulty(List<string> calls) : DifficultyManager
    {
        /// <summary>
        /// Implemented explicitly because a C# class cannot have a member with its own name.
        /// </summary>
        float DifficultyManager.Difficulty => 0;

        public void Pause() => calls.Add("pause");

        public void Start() => calls.Add("start");

        public void Reset() => calls.Add("reset");
    }
}

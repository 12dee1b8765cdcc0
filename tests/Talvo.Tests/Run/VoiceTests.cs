/*
 * Checks when a voice line may start, be ignored or be replaced. Each test fires events at one
 * SpeechEventHandler and reads the result from the AudioSource they share. Both clips last one
 * second, 8000 samples at 8000 per second, so the outcome depends on how many frames of 0.1
 * seconds pass between events.
 */
using Talvo.Character;

namespace Talvo.Tests.Run;

public class VoiceTests : StageTest
{
    private readonly AudioClip _hello = new(8000, 1, new short[8000]) { Name = "Hello" };
    private readonly AudioClip _jump = new(8000, 1, new short[8000]) { Name = "Jump" };
    private readonly AudioSource _source;
    private readonly SpeechEventHandler _voice;

    public VoiceTests()
    {
        _voice = new SceneObject("Voice").Add<SpeechEventHandler>();
        _source = _voice._audioSource = _voice.SceneObject.Add<AudioSource>();
        // The three entries differ in what the tests need: a line with a delay, one that starts at
        // once, and one whose chance of -1 can never be met.
        _voice._events =
        [
            Line(ActionType.GAMESTART, _hello, chance: 100, delay: 0.5f),
            Line(ActionType.JUMP, _jump, chance: 100, delay: 0),
            Line(ActionType.REVIVE, _jump, chance: -1, delay: 0),
        ];
        Run(2);
    }

    [Fact]
    public void New_lines_are_ignored_during_a_line_and_its_cooldown()
    {
        _voice.FireSpeechEvent(ActionType.JUMP);
        Run(1, 0.1f);
        _voice.FireSpeechEvent(ActionType.GAMESTART);
        // 1.2 seconds after the jump line began, its clip is over. Had the event at 0.1 been
        // accepted, its line would play from 0.6 to 1.6 and the source would still be busy.
        Run(11, 0.1f);
        Assert.False(_source.IsPlaying);
        _voice.FireSpeechEvent(ActionType.GAMESTART);
        Assert.False(_source.IsPlaying);
        Run(3, 0.1f);
        _voice.FireSpeechEvent(ActionType.GAMESTART);
        // A line counts as playing as soon as it is scheduled, before its delay of 0.5 has passed.
        // That is why the check at 1.2 seconds proves a cooldown, which is over at 1.5.
        Assert.Equal((true, _hello), (_source.IsPlaying, _source.Clip));
    }

    [Fact]
    public void A_scheduled_line_can_be_replaced_and_a_line_without_chance_never_plays()
    {
        _voice.FireSpeechEvent(ActionType.REVIVE);
        // No entry exists for CARMODE, so the event has to pass without a line and without an
        // exception.
        _voice.FireSpeechEvent(ActionType.CARMODE);
        Assert.False(_source.IsPlaying);
        _voice.FireSpeechEvent(ActionType.GAMESTART);
        // After 0.3 of the 0.5 seconds of delay the line is only scheduled, not yet heard, so
        // another may take its place.
        Run(3, 0.1f);
        _voice.FireSpeechEvent(ActionType.JUMP);
        Assert.Equal(_jump, _source.Clip);
    }

    [Fact]
    public void An_event_with_several_lines_never_plays_the_last_line_again()
    {
        _voice._events = [Line(ActionType.JUMP, _jump, chance: 100, delay: 1)];
        _voice._events[0]._sounds!.Add(_hello);
        // No frame runs in the loop, so each line is still waiting out its delay of 1 and can be
        // replaced. With two clips the rule means strict alternation, which a purely random choice
        // would hardly keep up for 20 rounds.
        for (var jump = 0; jump < 20; jump++)
        {
            var last = _source.Clip;
            _voice.FireSpeechEvent(ActionType.JUMP);
            Assert.NotSame(last, _source.Clip);
        }
    }

    private static SpeechEvent Line(ActionType type, AudioClip clip, int chance, float delay) =>
        new()
        {
            _eventType = type,
            _sounds = [clip],
            _chanceToPlay = chance,
            _delay = delay,
        };
}

/*
 * Tests the order in which a world navigator hands out segments, each reduced to a one-letter
 * name. A part has a start, a loop and an end sequence. Play records Current and then steps with
 * Next, so afterwards the navigator stands on the first segment not yet recorded. Entering a
 * subway part interrupts the main part, which later resumes at the position given to
 * ChangeWorldPart unless the subway part sets one itself.
 */
using Talvo.Data;
using Talvo.Track;

namespace Talvo.Tests.Track;

public class NavigatorTests
{
    private static readonly TalvoWorldPartType Subway = new(SubEnvironment.Subway);

    /// <summary>
    /// A loop with segments repeats and does not reach the end on its own, so e is not played in
    /// the first two cases. With an empty loop the end follows the start and the part then begins
    /// again.
    /// </summary>
    [Theory]
    [InlineData("ab", "cd", "e", "a b c d c d c")]
    [InlineData("", "cd", "e", "c d c d c d c")]
    [InlineData("a", "", "ef", "a e f a e f a")]
    public void A_part_plays_its_start_and_then_its_loop(string start, string loop, string end, string played) =>
        Assert.Equal(played, Play(new BaseWorldNavigator(Part(start, loop, end)), 7));

    [Fact]
    public void The_main_part_resumes_after_the_position_where_it_was_left()
    {
        var navigator = new BaseWorldNavigator(Part("", "abc", "z"));
        navigator.SetGameModeKind(
            new TalvoWorldPartType(SubEnvironment.Subway),
            new([Part("s", "", "t"), Part("u", "", "")], [Part("v", "", "")]),
            false
        );
        // The parts were set for the subway, so asking for a boss fight leaves the main part
        // playing.
        navigator.ChangeWorldPart(new TalvoWorldPartType(SubEnvironment.BossFightMode), default);
        Assert.Equal("a b", Play(navigator, 2));

        // After a and b the main part stands on c, and the position after c wraps round to a.
        Enter();
        Assert.Equal("s t a b", Play(navigator, 4));
        Enter();
        Assert.Equal("u a", Play(navigator, 2));
        // The main part stands on b here. Entering twice without playing does not skip a second
        // segment: it still resumes at c.
        Enter();
        Enter();
        Assert.Equal("v c", Play(navigator, 2));

        void Enter()
        {
            var position = navigator.GetCurrentMainPosition();
            navigator.ChangeWorldPart(Subway, ++position);
        }
    }

    [Fact]
    public void A_part_can_set_where_the_main_part_resumes()
    {
        var navigator = new BaseWorldNavigator(Part("", "abc", "z"));
        var part = Part("", "s", "t");
        (part.HasEndPosition, part.EndPosition) = (true, new(WorldPartSequence.End, 0));
        navigator.SetGameModeKind(Subway, new([], [part]), false);
        // The default position passed here gives way to the part's EndPosition, so the main part
        // goes on with z, the first segment of its end sequence.
        navigator.ChangeWorldPart(Subway, default);
        Assert.Equal("s s", Play(navigator, 2));
        // The loop would go on repeating s; EndWorldPart is what lets the part move on to t.
        navigator.EndWorldPart();
        Assert.Equal("t z", Play(navigator, 2));
    }

    private static string Play(WorldNavigator navigator, int count)
    {
        var names = new List<string>();
        for (var i = 0; i < count; i++)
        {
            names.Add(navigator.Current!.ToString()!);
            navigator.Next();
        }
        return string.Join(' ', names);
    }

    private static WorldPart Part(string start, string loop, string end) =>
        new()
        {
            StartSequence = Sequence(start),
            LoopSequence = Sequence(loop),
            EndSequence = Sequence(end),
        };

    private static ProviderSequence Sequence(string names) => new() { Providers = [.. names.Select(name => new NamedProvider(name))] };

    private sealed class NamedProvider(char name) : SegmentProvider
    {
        public void SetManager(SegmentProviderManager manager) { }

        public Segment? GetSegment() => null;

        public override string ToString() => name.ToString();
    }
}

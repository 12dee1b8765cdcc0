/*
 * Checks that lane object schemes read from text sort their spawners, link them through the parent
 * id in the second field, and refuse malformed text.
 */
using Talvo.Definitions;
using Talvo.Track;

namespace Talvo.Tests.Track;

public class LaneObjectSchemeTests
{
    [Fact]
    public void A_scheme_is_read_in_the_order_of_the_road_and_written_back()
    {
        // Spawner 2 lies at 3 and its parent 1 at 5, so 2 comes first although it is written
        // later. The missing last field is written back as 40, while an explicit 0 stays 0.
        var scheme = Parse("1|0|0|A|0;0;5;0;0;0;1\n2|1|-4.5|B|1.4;0;3;0;0;0;1|0");
        Assert.Equal("2|1|-4.5|B|1.4;0;3;0;0;0;1|0\n1|0|0|A|0;0;5;0;0;0;1|40", scheme.ToString());
        var (b, a) = (scheme.Spawners[0], scheme.Spawners[1]);
        Assert.Equal([b], scheme.GetChildSpawners(a)!);
        Assert.Null(scheme.GetChildSpawners(b));
        Assert.Equal((a, null), (scheme.GetParentSpawner(b), scheme.GetParentSpawner(a)));
    }

    /// <summary>
    /// A trailing line break is refused too, because it leaves an empty last line.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("1|0|0|A")]
    [InlineData("1|0|fast|A|0;0;5;0;0;0;1")]
    [InlineData("1|0|0|A|0;0;5;0;0;0;1\n")]
    [InlineData("1|0|0|A|0;0;5;0;0;0;1\n1|0|0|B|0;0;5;0;0;0;1")]
    public void A_scheme_with_a_broken_line_or_a_double_id_is_refused(string text) => Assert.Throws<FormatException>(() => Parse(text));

    private static LaneObjectScheme Parse(string text) => LaneObjectScheme.Parse(RoadType.StraightNormal3Lanes, text);
}

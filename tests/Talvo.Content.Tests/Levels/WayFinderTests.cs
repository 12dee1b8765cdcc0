/*
 * Checks that WayFinder gets a runner through a scheme exactly when there is a way. Draw expands a
 * short string to a full picture, SchemeLayout places its objects by the signs of the real scheme
 * table, and the finder then searches the course for the normal character class. Make runs frames
 * until the content that this needs is ready.
 */
using Talvo.Content.Balance;
using Talvo.Content.Building;
using Talvo.Content.Catalogs;
using Talvo.Content.Environments;
using Talvo.Content.Levels;

namespace Talvo.Content.Tests.Levels;

public sealed class WayFinderTests : StageTest
{
    private const float Length = 70;

    /// <summary>
    /// Each word is one grid line, in the order in which the runner reaches them. A number stands for that many empty lines.
    /// </summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("8 XX.", true)]
    [InlineData("8 XXX", false)]
    [InlineData("8 JJJ", true)]
    [InlineData("8 SSS", true)]
    [InlineData("8 XXX 3 JJJ", false)]
    [InlineData("8 JJJ 7 SSS 7 EEE", true)]
    [InlineData("8 JJJ 1 SSS", false)]
    [InlineData("8 XX. 5 .XX", true)]
    [InlineData("8 XX. ... .XX", false)]
    [InlineData("0 XX.", false)]
    [InlineData("8 RRR DDD DDD DDD DDD", true)]
    [InlineData("8 RXX DXX DXX", true)]
    [InlineData("22 RRR DDD DDD DDD DDD", true)]
    [InlineData("8 .XX DXX DXX", true)]
    [InlineData("8 BBB 4 XXX", true)]
    [InlineData("8 VVV 4 XXX 1 XXX", true)]
    [InlineData("8 BBB 4 XXX 5 XXX", false)]
    public void A_way_is_found_where_there_is_one(string lines, bool isPassable)
    {
        var objects = Make<LaneObjects>();
        var faults = new FaultList();
        var things = SchemeLayout.Lay(Draw(lines), Schemes.Read(TableFile.In("Levels/Schemes"), faults).Signs, objects.Shapes, [], faults);
        // A sign that cannot be read must fail here, before the finder judges an incomplete
        // course.
        faults.ThrowIfAny();
        var agent = Make<CharacterClassCatalog>().All.Single(agent => agent.Type == Definitions.CharacterClassType.Normal);

        var reach = new WayFinder(new LaneCourse(things, objects.Shapes), new(agent, 1.5f), Length).ReachFrom(0);

        // Passable means that the reach is exactly Length. "8 XX. 5 .XX" gets there, but with one
        // empty line instead of five there is no room to change lanes.
        Assert.True(isPassable == (reach == Length), $"The runner reaches {reach} m.");
    }

    private static SchemePicture Draw(string lines)
    {
        var picture = new List<string>();
        foreach (var part in lines.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            if (int.TryParse(part, out var free))
                picture.AddRange(Enumerable.Repeat("...", free));
            else
                picture.Add(part);
        // "22 RRR DDD DDD DDD DDD" fills 27 lines and gets one more. Beyond 28 lines Repeat would
        // throw for a negative count.
        picture.AddRange(Enumerable.Repeat("...", 28 - picture.Count));
        return new(default, "Test", 1, false, [.. picture], "");
    }

    private static T Make<T>()
        where T : IContent
    {
        var making = new ContentBuilder().Of<T>();
        while (!making.IsCompleted)
            Run();
        return making.Result;
    }
}

using Talvo.GameLogic;

namespace Talvo.Tests.RunLogic;

public class GameLogicTests : StreetRunTest
{
    [Fact]
    public void The_last_star_ends_the_run()
    {
        StartRun();
        RunTo(299);
        Assert.Empty(Results);
        Run(60);

        var result = Assert.IsType<GameResult>(Assert.Single(Results));
        Assert.Equal((GameEnd.Normal, 3, 0), (result.GameEnd, result.Stars, result.LastStars));
        Assert.Equal(300, result.Score);
    }
}

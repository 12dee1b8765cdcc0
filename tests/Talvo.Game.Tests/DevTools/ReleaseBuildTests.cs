/*
 * Calls the tool's entry points in a game that did not ask for a debug build, and expects no
 * overlay and no properties, though console commands are still registered.
 */
using Korvat.UI;
using Talvo.DevTools;

namespace Talvo.Game.Tests.DevTools;

public sealed class ReleaseBuildTests : GameTest
{
    [Fact]
    public void Nothing_opens_the_developer_tools()
    {
        WaitUntilIdle();
        var tool = ServiceLocator.Get<DevTool>();

        tool.OnDevMenuButtonClick();
        tool.ShowConsole();
        tool.ShowLogs();
        tool.ShowLog("root");
        DevConsole.WriteLine("hello");

        Assert.Equal((0, 0), (Count<UIElement>(), Count<EventSystem>()));
        Assert.Empty(tool.PropertyNames);
        Assert.Contains("lagoon_noon", tool.ConsoleCommandNames);
    }
}

/*
 * Answers the rating prompt in the four possible orders of yes and no, then checks the saved flag,
 * the opened store page and the play count together.
 */
using Talvo.Events;

namespace Talvo.Game.Tests.Meta;

public sealed class RateMePopupTests : MetaScreenTest
{
    private static RateMeService Service => ServiceLocator.Get<RateMeService>();

    [Theory]
    [InlineData("OnYes", "OnYes", true)]
    [InlineData("OnYes", "OnNo", false)]
    [InlineData("OnNo", "OnYes", false)]
    [InlineData("OnNo", "OnNo", false)]
    public void With_a_store_page_two_yeses_rate_the_game_and_any_no_postpones_the_prompt(string first, string second, bool rates)
    {
        Finish(GameState.Me.Settings.SetRatedAsync(false));
        Restart();
        Service.PlayCount.SetValue(5);
        // No store address is set yet, so this prompt has to finish without a tap. It must also
        // leave the count at 5, which the rated case still expects at the end.
        Finish(EventLocator.Find<GUIEvents>().ShowRateMe.RaiseAsync(RateMeSwitch.WinningSpree));

        Framework.Config![ServerFields.CONFIGURATION_STORE_PAGE_URL] = "https://store.example/talvo";
        var prompt = EventLocator.Find<GUIEvents>().ShowRateMe.RaiseAsync(RateMeSwitch.WinningSpree);

        TapAll(first, second);
        Finish(prompt);

        // A no resets the count to 0, while rating keeps 5.
        Assert.Equal((rates, rates ? 1 : 0, rates ? 5 : 0), (GameState.Me.Settings.Rated, Driver.OpenedUrls.Count, Service.PlayCount.Get));
        Service.PlayCount.SetValue(5);
        Assert.False(Service.IsRateMeEnabled(RateMeSwitch.WinningSpree));
    }
}

/*
 * Checks that PlayerProfileService turns the server's answer into a profile, and that failed
 * requests show an error without touching local data.
 */
namespace Talvo.Tests.App;

public sealed class PlayerProfileTests : LoggedInTest
{
    /// <summary>
    /// The second answer has no "pled" object, as for a player without an event rank; the profile
    /// then holds zeros instead of failing.
    /// </summary>
    [Theory]
    [InlineData("""{"pln": "Ada", "pled": {"groupID": 4, "leagueID": 2, "score": 9.5, "position": 7}}""", 4, 2, 9.5f, 7)]
    [InlineData("""{"pln": "Ada"}""", 0, 0, 0, 0)]
    public void A_profile_has_the_name_and_the_event_rank(string response, long group, long league, float score, int rank)
    {
        Server.Responses["player_data/get_player_data"] = response;

        var profile = Finish(Start(new PlayerProfileService()).GetUserDataAsync(5))!;

        Assert.Equal(["""player_data/get_player_data {"pldtid":5}"""], Server.TakeRequests());
        Assert.Equal(
            ("Ada", group, league, score, rank),
            (profile.Name, profile.GroupId, profile.EndlessLeagueId, profile.Score, profile.Rank)
        );
    }

    [Fact]
    public void Failed_requests_show_an_error_and_change_nothing()
    {
        var profiles = Start(new PlayerProfileService());
        // Sets a name while the server still accepts it, so that the rejected change below has
        // something to leave intact.
        Finish(profiles.SetMyNameAsync("Ada"));
        Server.Rejected.UnionWith(["player_data/set_my_player_data", "player_data/get_player_data"]);

        Finish(profiles.SetMyNameAsync("Bob"));

        Assert.Null(Finish(profiles.GetUserDataAsync(5)));
        // One message belongs to the failed renaming and one to the failed profile request, which
        // returns null.
        Assert.Equal(("Ada", 2), (Me.Name, Gui.TakeMessages().Length));
    }
}

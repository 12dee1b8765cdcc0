/*
 * Checks the progress within a level, the score bonus that levels add up to, and the claiming of a
 * new level. The three levels in the constructor start at 0, 100 and 300 experience, and the
 * expected numbers follow from these rows. Claims go through the scripted server, whose answer
 * decides the player's level.
 */
using static Talvo.Testing.BalanceDocuments;

namespace Talvo.Tests.App;

public sealed class ExperienceTests : AppTest
{
    private readonly XPSystemService _experience;
    private readonly UserService _user;

    public ExperienceTests()
        : base(
            """
            {"Ability": {"kind": 11, "prototypes": [{"id": 11.1.1.5}, {"id": 11.1.1.2}]},
             "XPSystem": {"kind": 45, "prototypes": [
                {"id": 45.1.1.1, "xplevel": 1, "refability": 11.1.1.5, "abilityvalue": 0.5},
                {"id": 45.1.1.2, "xplevel": 2, "xp": 100, "refability": 11.1.1.5, "abilityvalue": 0.75},
                {"id": 45.1.1.3, "xplevel": 3, "xp": 300, "refability": 11.1.1.2}]}}
            """
        )
    {
        _user = Service<UserService>();
        // The user and the inventory must exist before a test can refresh the player with items.
        _user.Init(1001);
        _user.InitInventory();
        _experience = Service<XPSystemService>();
    }

    /// <summary>
    /// Progress runs from a level's own threshold to the next: level 2 at 200 is (200 - 100) / (300
    /// - 100) = 0.5, and it is capped at 1. The last level has no next one, so it is 0 below its
    /// 300 and 1 above.
    /// </summary>
    [Theory]
    [InlineData(1, 25, 0.25f)]
    [InlineData(2, 200, 0.5f)]
    [InlineData(1, 200, 1)]
    [InlineData(3, 200, 0)]
    [InlineData(3, 900, 1)]
    public void A_level_is_full_once_the_next_one_is_reached(int level, int xp, float progress) =>
        Assert.Equal(progress, _experience.GetProgressOnLevel(Balance.XPSystem.GetBySubId(level)!, xp));

    [Fact]
    public void A_level_gives_all_that_the_levels_below_it_give()
    {
        Texts.DefaultTexts = new() { [Texts.GetLocalizationNameId(Id("11.1.1.5"))] = "Score", ["Label_Value"] = "{0}: {1}" };
        Assert.Equal("Score: 0.5x", _experience.GetLevelScoreMultiplierText(1));
        // Level 3 gives 0.5 + 0.75 from the levels below; its own row refers to another ability
        // and adds nothing.
        Assert.Equal("Score: 1.25x", _experience.GetLevelScoreMultiplierText(3));
        Assert.Equal("Score: 0.0x", _experience.GetLevelScoreMultiplierText(0));
    }

    [Fact]
    public void A_level_counts_once_the_server_has_confirmed_it()
    {
        // 350 experience is enough for level 3, but the level changes only with the response to
        // the claim.
        Finish(_user.Me.Refresh(Read("""{"i": [{"kind": 12, "subkind": 7, "type": 1, "subid": 1, "am": 350}]}""")));
        Assert.True(_user.CanLevelUp());
        Server.Responses["account/level_up"] = """{"xpLevel": 3}""";

        Finish(_experience.LevelUp());

        Assert.Equal(3, _user.Me.UserLevel);
        Assert.False(_user.CanLevelUp());
    }

    [Fact]
    public void One_claim_ends_before_the_next_one_begins()
    {
        Server.Rejected.Add("account/level_up");
        // The refused claim opens a message, and the callback claims again while it is open. A
        // single request shows that the inner call returned without sending one.
        Gui.OnMessage = () => Finish(_experience.LevelUp());

        Finish(_experience.LevelUp());

        Assert.Single(Server.TakeRequests());
    }
}

/*
 * Exercises the popup in which a player chooses between two accounts, once refused by the server
 * and once supplied with the other account's data. Open starts the choice and returns a pending
 * task. The tests then wait for the popup's content, tap a button by its action name and only then
 * call Finish, since the task's result depends on that tap.
 */
using Korvat.Client.Network;
using Korvat.Security;
using Talvo.Game.Tests.Screens;
using Talvo.GUI;

namespace Talvo.Game.Tests.Shell;

public sealed class AccountSelectorTests : ScreenTest
{
    private const string OtherAccount = """
        {"name": "<b>Mole", "oguid": "other-guid", "i": [{"kind": 12, "subkind": 1, "type": 1, "subid": 1, "am": 1234}]}
        """;

    private static GUIAccountSelector View => Objects.Find<GUIAccountSelector>()!;

    [Fact]
    public void If_the_server_refuses_the_other_account_cannot_be_chosen_and_keeping_this_one_is_no_success()
    {
        // Read before the popup opens, so that the later comparison shows that tapping the other
        // account left the stored login as it was.
        var guid = StoredGuid();
        var selection = Open();
        Assert.EndsWith("The other player's file could not be opened.", WaitForMessage());
        Tap("OnOk");
        // Sorted by id, so the order of the cards on screen does not matter, but the expected ids
        // have to be in ascending order.
        Assert.Equal([(uint)CharacterSkinType.Dravel1, (uint)CharacterSkinType.Rennik1], ShownAgents().Order());

        Tap("OnChooseOther");
        Assert.Equal(guid, StoredGuid());
        Tap("OnChooseThis");

        Assert.False(Finish(selection));
        Assert.All(TakeErrors(), error => Assert.Contains("BadRequest", error));
    }

    [Theory]
    [InlineData("OnChooseThis", true)]
    [InlineData("OnCloseClick", false)]
    public void The_other_account_is_shown_and_only_keeping_this_one_is_a_success(string button, bool succeeds)
    {
        using TestServer server = new();
        server.AlwaysSend(TestResponse.Json(OtherAccount));
        ServiceLocator.Get<IHttpService>().HostName = server.Address;
        var gems = GameState.Me.Inventory.GetHardCurrency();

        var selection = Open();
        // The markup in the name has to come through as plain characters.
        WaitFor(() => View.Fields.DataRow.OtherName.AsString() == "<b>Mole");
        Assert.Equal("1,234", View.Fields.DataRow.OtherHardCurrency.AsString());
        Tap(button);

        // The gems equal the amount read before opening, so the 1234 of the other account is
        // displayed without being credited to this player.
        Assert.Equal((succeeds, gems), (Finish(selection), GameState.Me.Inventory.GetHardCurrency()));
        Assert.Equal(succeeds, server.Requests.Any(request => request.Line.Contains("swap_social_accounts")));
    }

    private static Task<bool> Open() => ServiceLocator.Get<GUIService>().ShowAccountSelector(GameState.Me, "token");

    private static IEnumerable<uint> ShownAgents()
    {
        List<GUICharacterDisplay> cards = [];
        View.SceneObject.GetAllInChildren(cards);
        return cards.Select(card => ((CharacterDisplayModel)card.Fields.DataRow.Model!).Id);
    }

    private static string? StoredGuid() => SecuredPlayerPrefs.GetString(AccountService.PlayerPrefKeys.LOGIN_GUID, "");
}

/*
 * Runs the account service against scripted responses and checks which requests a login sends and
 * which account it ends up with. A login may register a new player, reuse a stored account or
 * adopt the one that belongs to a social identity. The nested Identity plays the social service,
 * and Gui.Confirms answers the question whether to keep an existing account. Most tests compare
 * the order of the endpoints called, which they read from the server's request log.
 */
using Korvat.Core;
using Korvat.Localization;
using Korvat.Model;
using Korvat.Security;

namespace Talvo.Tests.App;

public sealed class AccountTests : AppTest
{
    private readonly Identity _identity = new SceneObject("Identity").Add<Identity>();
    private readonly AccountService _account = new();

    public AccountTests()
    {
        ServiceLocator.Bind<TalvoSocialService>(_identity);
        ServiceLocator.Bind(_account);
        // The listener has to be in place before a login, since logins here are judged by what the
        // service takes from the responses.
        _account.SetupListenerToHTTPResponse();
        Server.Responses["account/register"] = """{"guid": "new", "uid": 1001, "tkn": "t1"}""";
        Server.Responses["account/login"] = """{"uid": 1001, "age": 18, "filePath": "balance_7", "s": 2}""";
    }

    [Fact]
    public void A_new_player_is_registered_once_and_signed_in_from_then_on()
    {
        Finish(_account.LoginAsync());
        Assert.Equal(["account/register", "account/login"], Endpoints());
        Assert.Equal(("new", 1001L, "balance_7", true), (_account.Guid, _account.UserID, _account.BalanceFilePath, _account.IsTestAccount));
        Assert.Equal((1001L, 18), (Service<UserService>().Me.ID, Service<UserService>().Me.Age));

        // The second login sends the guid and token that the registration returned, which shows
        // that both were kept.
        Finish(_account.LoginAsync());
        Assert.Equal("""account/login {"guid":"new","tkn":"t1"}""", Assert.Single(Server.TakeRequests()));
    }

    [Fact]
    public void A_refused_login_is_a_failed_step_and_the_next_one_does_not_register_again()
    {
        Server.Rejected.Add("account/login");
        Assert.Throws<DataLoaderException>(() => Finish(_account.LoginAsync()));
        Server.Rejected.Clear();
        // Empties the log, so that the check below sees only the second attempt. Registration had
        // already succeeded when the login was refused, so it is not repeated.
        Server.TakeRequests();

        Finish(_account.LoginAsync());
        Assert.Equal(["account/login"], Endpoints());
    }

    /// <summary>
    /// The check reports an existing account, "old". Keeping it goes straight to the login;
    /// starting over registers "new" and swaps the identity to it, but only after the login.
    /// </summary>
    [Theory]
    [InlineData(true, new[] { "account/registration_check", "account/login" })]
    [InlineData(false, new[] { "account/registration_check", "account/register", "account/login", "account/swap_social_accounts" })]
    public void A_player_with_an_existing_account_may_keep_it_or_start_over(bool keepsIt, string[] requests)
    {
        _identity.Token = "me";
        Server.Responses["account/registration_check"] = """{"oguid": "old"}""";
        Gui.Confirms = keepsIt;

        Finish(_account.LoginAsync());

        Assert.Equal(requests, Endpoints());
        Assert.Equal(keepsIt ? "old" : "new", _account.Guid);
    }

    [Fact]
    public void A_pending_identity_swap_survives_a_failed_login()
    {
        _identity.Token = "me";
        Server.Responses["account/registration_check"] = """{"oguid": "old"}""";
        // The refused login stops the first attempt before its swap, which comes after the login.
        // The log is not emptied in between, so the final check covers both attempts.
        Server.Rejected.Add("account/login");
        Assert.Throws<DataLoaderException>(() => Finish(_account.LoginAsync()));
        Server.Rejected.Clear();

        Finish(_account.LoginAsync());

        Assert.Contains("account/swap_social_accounts", Endpoints());
    }

    [Fact]
    public void A_stored_account_gives_way_to_that_of_the_identity_but_not_right_after_a_change()
    {
        SecuredPlayerPrefs.SetString("PRODUCTION_Login_GUID", "mine");
        _identity.Token = "me";
        _identity.SetSocialSynchronizedPlayerPref(true);
        Server.Responses["account/registration_check"] = """{"oguid": "other"}""";

        Finish(_account.LoginAsync());
        Assert.Equal("other", _account.Guid);

        // The identity still reports "other", yet the account just chosen explicitly is kept at
        // the next login.
        _account.ChangeUser("mine");
        Finish(_account.LoginAsync());
        Assert.Equal("mine", _account.Guid);
    }

    [Fact]
    public void Progress_is_requested_in_the_players_language_before_the_login_event()
    {
        Finish(_account.LoginAsync());
        Texts.SetCurrentLocalization(new(1, LocalizationService.DEFAULT_LOCALIZATION, 1, 1, "", true, "EN"), new());
        Server.Responses["account/get_user_progress"] = """{"xpLevel": 3, "set": [], "purchase_amount": 2}""";
        Server.TakeRequests();
        var levelAtLogin = 0;
        // Reads the level while the event is being raised. Getting 3 rather than 0 proves that the
        // progress had been applied by then.
        _account.OnUserLoggedIn.AddListener(() => levelAtLogin = Service<UserService>().Me.UserLevel);

        Finish(_account.LoadUserData());

        Assert.StartsWith("""account/get_user_progress {"l":"english",""", Server.TakeRequests()[0]);
        Assert.Equal((3, 2), (levelAtLogin, Service<UserService>().Me.PurchaseCount));
    }

    /// <summary>
    /// Reduces each logged request to the part before its first space, the endpoint. Reading also
    /// empties the log, so a second call returns only newer requests.
    /// </summary>
    private IEnumerable<string> Endpoints() => Server.TakeRequests().Select(request => request.Split(' ')[0]);

    private sealed class Identity : TalvoSocialService
    {
        public string Token
        {
            set => UserAuthToken = value;
        }

        /// <summary>
        /// Succeeds only with a token that is not empty, so a test chooses between a guest and a
        /// linked player by setting Token.
        /// </summary>
        public override Task<bool> SignIn() => Task.FromResult(UserAuthToken.Length > 0);
    }
}

/*
 * Runs the push, deep link and sign-in services against a local suite and a fake login platform,
 * with no real backend. The constructor binds the suite, starts the services and finishes
 * StartBackend, so each test begins with a running backend. Tests then raise the suite's events or
 * call the services directly, and check the requests sent and the state that remains.
 */
using Korvat.Core;
using Talvo.Definitions;

namespace Talvo.Tests.App;

/// <summary>The services behind the backend suite: push messages, deep links and sign-in.</summary>
public sealed class BackendTests : LoggedInTest
{
    private readonly FakeSuite _suite = new();
    private readonly TalvoPushNotificationService _push;
    private readonly DeepLinkService _links;

    /// <summary>
    /// The suite goes into the locator first, so that it is there when the services start and
    /// StartBackend runs.
    /// </summary>
    public BackendTests()
    {
        ServiceLocator.Bind(_suite);
        Start(new CrashReportService());
        _push = Start(new TalvoPushNotificationService { Helper = new SceneObject("Backend").Add<BackendHelper>() });
        _links = Start(new DeepLinkService());
        Finish(_push.Helper.StartBackend());
    }

    [Fact]
    public void A_token_is_registered_and_subscribes_the_topics_of_the_servers_filter()
    {
        Server.Responses["pn/r"] = """{"f": 24}""";
        _push.Helper.SetupNotifications();
        // Setting up twice must not subscribe twice: the single token below may cause just one
        // registration and one set of topics.
        _push.Helper.SetupNotifications();

        _suite.TokenReceived.Raise(_suite, "token");
        // The event handler works asynchronously, so it needs time to run before the log is read.
        Run();

        // The filter sent is int.MaxValue; afterwards the player's filter is the 24 from the
        // server's answer.
        Assert.Equal(["""pn/r {"t":"token","f":2147483647}"""], Server.TakeRequests());
        Assert.Equal(["ALL", "None", "MessageReceived", "News"], _suite.Topics);
        Assert.Equal((true, 24), (_push.Enabled, Me.NotificationFilter));

        // An answer without "f" is an error and not an empty filter, so registration throws.
        Server.Responses["pn/r"] = "{}";
        Assert.Equal("missing filter", Assert.Throws<TalvoException>(() => Finish(_push.RegisterToken())).Message);
    }

    [Fact]
    public void A_link_waits_for_the_end_of_the_tutorials_and_is_redeemed_once()
    {
        _suite.DynamicLinkReceived.Raise(_suite, "early");
        // Checking does not release the link yet: before TutorialCompleted it is kept and nothing
        // is sent.
        _links.CheckPendingDeeplink();
        Assert.Empty(Server.TakeRequests());

        _links.TutorialCompleted();
        _suite.DynamicLinkReceived.Raise(_suite, "late");
        _links.CheckPendingDeeplink();
        Finish(_links.GetDeepLinkTarget(""));

        // The early link was kept and goes first, the late one follows, and the repeated check
        // sends neither of them again.
        Assert.Equal(["""dl/view {"url":"early"}""", """dl/view {"url":"late"}"""], Server.TakeRequests());
    }

    /// <summary>
    /// In the first row the server already knows a short link, so one request is enough. In the
    /// second the link is built with the player's id 1001, shortened by the fake suite, and
    /// registered with a second request.
    /// </summary>
    [Theory]
    [InlineData("""{"url": "long", "dyna_link": "short"}""", "short", 1)]
    [InlineData("""{"url": "long"}""", "short:talvo://deeplink?code=1001", 2)]
    public void The_invite_link_is_built_and_registered_only_if_the_server_has_none(string response, string link, int requests)
    {
        Server.Responses["dl/refcode"] = response;

        Finish(_links.RequestInviteURL());

        Assert.Equal((link, requests), (_links.DynamicLink, Server.TakeRequests().Length));
    }

    [Fact]
    public void A_platform_timeout_keeps_the_signed_in_user_and_a_backend_failure_signs_out()
    {
        var social = Start(new SceneObject("Social").Add<TalvoSocialService>());
        // Without an account manager there is nothing to sign in with, so the result is false.
        Assert.False(Finish(social.SignIn()));
        var platform = social.SceneObject.Add<FakePlatform>();
        social.SocialAccountManager = platform;

        Assert.True(Finish(social.SignIn()));
        // Without a credential the fake platform never answers, so only the timeout can end the
        // next sign-in.
        platform.Credential = null;
        var silent = social.SignIn();
        Run(59, 1);
        Assert.False(silent.IsCompleted);
        Assert.False(Finish(silent));
        // The timeout says nothing about the account, so the token and name from the earlier
        // sign-in stay.
        Assert.Equal(("id-token", "Ada"), (social.UserAuthToken, social.GetUserName()));

        // The platform accepts this credential but the fake suite returns no user for it, and that
        // failure clears the stored user.
        platform.Credential = "expired";
        Assert.False(Finish(social.SignIn()));
        Assert.Equal(("", ""), (social.UserAuthToken, social.GetUserName()));
    }

    private sealed class FakeSuite : LocalBackendSuite
    {
        public List<string> Topics { get; } = [];

        public override Task SubscribeAsync(string topic)
        {
            Topics.Add(topic);
            return Task.CompletedTask;
        }

        /// <summary>
        /// The prefix lets a test tell a link that went through the shortener from one that did
        /// not.
        /// </summary>
        public override Task<(string Url, string[] Warnings)> GetShortLinkAsync(string link) => base.GetShortLinkAsync($"short:{link}");

        public override Task<AuthUser?> SignInWithCredentialAsync(string credential) =>
            Task.FromResult(credential == "valid" ? new AuthUser("7", "Ada", "id-token") : null);
    }

    /// <summary>Never calls back while it has no credential.</summary>
    private sealed class FakePlatform : BaseSocialAccountManager
    {
        public string? Credential { get; set; } = "valid";

        public override Task<bool> SignIn() => AttemptLogin(result => _ = Credential is not null && result.TrySet(true));

        public override void SignOut() { }

        public override Task<string> GetCredentials() => Task.FromResult(Credential!);
    }
}

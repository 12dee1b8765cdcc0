using Korvat.Analytics;
using Korvat.Localization;
using Talvo.GUI;
using Talvo.Notifications;
using Talvo.Player;
using Talvo.Sounds;

namespace Talvo.Game.Tests.Screens.Desk;

public sealed class OptionsTests : DeskTest
{
    public OptionsTests() => Tap("OnOptions");

    private static long Diamonds => GameState.Me.Inventory.GetHardCurrency();

    private static (bool Music, bool Sound, bool Notifications, UserSettings.ControlPosition Side) Settings =>
        (
            !ServiceLocator.Get<SoundManager>().IsMusicMuted,
            !ServiceLocator.Get<SoundManager>().IsSoundMuted,
            ServiceLocator.Get<TalvoLocalNotificationService>().CanSendLocalNotifications,
            GameState.Me.Settings.ControlType
        );

    [Fact]
    public void Every_option_takes_effect_at_once_and_survives_a_restart()
    {
        var changed = (false, false, false, UserSettings.ControlPosition.LeftSide);
        TapAll("OnMusicClick", "OnSoundClick", "OnLocalNotificationClick", "OnControlRightClick", "OnLanguageClick");
        ChooseLanguage("Deutsch");
        Assert.Equal(changed, Settings);

        Restart();
        Assert.Equal(changed, Settings);
        TapAll("OnOptions", "OnMusicOffClick", "OnSoundOffClick", "OnLocalNotificationOffClick", "OnControlLeftClick");
        Assert.Equal((true, true, true, UserSettings.ControlPosition.RightSide), Settings);
        Assert.Contains("Sprache", TextsOf(Find<GUIOptions>()!));
    }

    [Fact]
    public void A_side_that_the_server_did_not_store_is_not_shown()
    {
        Driver.Server.Stop();
        Tap("OnControlRightClick");
        Driver.Server.Start();
        if (GameState.Message != null)
            ConfirmMessage();
        AssertOnlyConnectionErrors();

        Assert.Contains("Right", TextsOf(Find<GUIOptions>()!));
        Assert.DoesNotContain("Left", TextsOf(Find<GUIOptions>()!));
    }

    [Fact]
    public void A_new_language_reaches_every_label_on_screen_at_once()
    {
        Tap("OnLanguageClick");
        var languageNames = ServiceLocator.Get<LocalizationService>().SelectableLanguages.Select(language => language.Name);
        foreach (var name in (string[])["日本語", "한국어", "English"])
        {
            var words = TextsOf(Gui.SafeArea)
                .Where(text => text.Any(char.IsLetter) && !text.Any(char.IsDigit))
                .Except(languageNames)
                .ToList();
            ChooseLanguage(name);

            Assert.InRange(words.Count, 20, 100);
            Assert.Empty(words.Intersect(TextsOf(Gui.SafeArea)));
            Assert.Equal(name, Find<GUILanguagePopup>()!.Languages.Single(row => row.ActualBg.IsVisible()).LocalizationInfo.Name);
        }
    }

    [Theory]
    [InlineData("OnLocalNotificationClick", null)]
    [InlineData("OnMusicClick", false)]
    [InlineData("OnControlRightClick", true)]
    public void Leaving_the_tab_reports_changed_settings_once(string control, bool? reportedMusic)
    {
        SettingsRecorder recorder = new();
        ServiceLocator.Get<AnalyticsService>().AddProvider(recorder);
        TapAll(control, "ButtonAgency");

        Assert.Equal(reportedMusic, recorder.Events.SingleOrDefault()?["MusicEnabled"].AsBool(false));
    }

    [Fact]
    public void The_links_open_the_addresses_of_the_texts_and_an_invitation_opens_a_mail()
    {
        TapAll(
            "OnTermsOfServiceClick",
            "OnPrivacyPolicyClick",
            "OnPrivacyPolicyClickIronSrc",
            "OnPrivacyPolicyClickTapjoy",
            "OnInviteFriends"
        );

        Assert.Equal(["/terms", "/privacy", "/privacy/videos", "/privacy/offers"], Driver.OpenedUrls[..4].Select(url => url.AbsolutePath));
        var mail = Uri.UnescapeDataString(Driver.OpenedUrls[4].AbsoluteUri);
        Assert.Matches($@"^mailto:\?subject=The agency needs you&body=.*code={GameState.Me.ID}$", mail);
        Assert.Null(Find<GUIWaitingPopup>());
    }

    [Fact]
    public void A_code_pays_out_once_and_a_wrong_one_is_refused()
    {
        var before = Diamonds;
        Redeem("", message: null);
        Redeem("SPARROW", "We do not know this code.");
        Assert.Equal(before, Diamonds);

        Redeem("pigeon", "The code is valid.");
        Assert.Equal(before + 25, Diamonds);
        Redeem("PIGEON", "You have already used this code.");
        Assert.Equal(before + 25, Diamonds);
        Assert.All(TakeErrors(), error => Assert.Contains("BadRequest", error));
    }

    [Fact]
    public void A_code_is_still_valid_after_the_server_was_unreachable()
    {
        Driver.Server.Stop();
        Enter("PIGEON");
        Reconnect<GUIOptions>();
        Redeem("PIGEON", "The code is valid.");
    }

    [Fact]
    public void The_credits_start_to_roll_after_a_delay_and_return_from_below()
    {
        Tap("OnCreditsClick");
        var roll = Find<GUICredits>()!.CreditsText;
        var start = roll.GetScrollablePosition().Y;
        Run(10);
        Assert.Equal(start, roll.GetScrollablePosition().Y);

        WaitFor(() => roll.GetScrollablePosition().Y > roll.maxContainerPos - 10);
        WaitFor(() => roll.GetScrollablePosition().Y < start);
    }

    private void ChooseLanguage(string name)
    {
        var row = Find<GUILanguagePopup>()!.Languages.Single(row => row.LocalizationInfo.Name == name);
        Tap("OnChange", within: row.OnChange.SceneObject);
        WaitFor(() => Find<GUIWaitingPopup>() == null);
    }

    /// <summary>Types at once, and clicks the button while the text field still has the keyboard.</summary>
    private void Enter(string code)
    {
        Tap("OnReedemClick");
        Driver.Input.Type(code);
        Run(2);
        var button = Find<GUIRedeemPopup>()!.RedeemMethods.DataRow.OnRedeem.SceneObject!.Transform.Position;
        var pixel = Gui.GUICamera.WorldToScreen(button);
        Driver.Input.Tap(new(pixel.X, pixel.Y));
        Run(20);
    }

    private void Redeem(string code, string? message)
    {
        Enter(code);
        if (message != null)
        {
            Assert.Contains(message, WaitForMessage());
            ConfirmMessage();
        }
        WaitFor(() => Gui.OpenAllGUIs.Last() is GUIOptions);
    }

    private sealed class SettingsRecorder : IAnalyticsProvider
    {
        public List<JObject> Events { get; } = [];
        public string? CustomUserId { get; set; }
        public bool NeedsCustomDataForInternalEvents => false;

        public void TrackEvent(string ev, JObject data)
        {
            if (ev == "SettingsChanged")
                Events.Add(data);
        }

        public void Init() { }

        public string? GetAnalyticsIdentifier() => null;

        public void SetCurrency(string isoCurrencyCode) { }

        public void SetCustomDataForInternalEvents(string key, string? value) { }
    }
}

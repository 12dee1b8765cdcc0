/*
 * Tests the options tab and what is reached from it: languages, credits, codes, links and
 * invitations. The constructor opens the tab, and the tests then tap controls or await the click
 * handlers of the bound fields, and compare the services and the player's settings with the
 * screen. Enter and Redeem operate the code popup, ChooseLanguage the language popup, and
 * SettingsRecorder collects the analytics event about changed settings.
 */
using Korvat.Analytics;
using Korvat.GUIEngine;
using Korvat.Localization;
using Talvo.GUI;
using Talvo.Notifications;
using Talvo.Player;
using Talvo.Sounds;

namespace Talvo.Game.Tests.Meta;

public sealed class OptionsTests : MetaScreenTest
{
    public OptionsTests() => Tap("OnOptions");

    private static OptionsFields Fields => View<GUIOptions>().Fields.DataRow;
    private static long Diamonds => GameState.Me.Inventory.GetHardCurrency();

    /// <summary>
    /// Collects the four options from three places for a single comparison. The mute flags are
    /// inverted so that true means switched on for music and sound, as it does for notifications.
    /// </summary>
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
        // A control is named after the state it shows, and a click switches away from it.
        // OnControlRightClick therefore leads to LeftSide, and OnControlLeftClick below leads back
        // to RightSide.
        var changed = (false, false, false, UserSettings.ControlPosition.LeftSide);
        TapAll("OnMusicClick", "OnSoundClick", "OnControlRightClick", "OnLanguageClick");
        Finish(Fields.OnLocalNotificationClick.OnClick(this));
        ChooseLanguage("Deutsch");
        Assert.Equal(changed, Settings);

        Restart();
        Assert.Equal(changed, Settings);
        TapAll("OnOptions", "OnMusicOffClick", "OnSoundOffClick", "OnControlLeftClick");
        Finish(Fields.OnLocalNotificationOffClick.OnClick(this));
        Assert.Equal((true, true, true, UserSettings.ControlPosition.RightSide), Settings);
        // The German word shows that the language survived the restart too, which the Settings
        // tuple does not cover.
        Assert.Contains("Sprache", TextsOf(View<GUIOptions>()));
    }

    [Fact]
    public void A_side_that_the_server_did_not_store_is_not_shown()
    {
        Driver.Connection.DisturbNext("account/update_settings", UnreliableConnection.Outcome.Refused);
        Tap("OnControlRightClick");
        // Null is the sign that the disturbance was used up. Without this check, the unchanged
        // label could also mean that the tap sent no request.
        Assert.Null(Driver.Connection.ChooseOutcome);

        Assert.Contains("Right", TextsOf(View<GUIOptions>()));
        Assert.DoesNotContain("Left", TextsOf(View<GUIOptions>()));
    }

    [Fact]
    public void A_new_language_reaches_every_label_on_screen_at_once()
    {
        Tap("OnLanguageClick");
        var languageNames = ServiceLocator.Get<LocalizationService>().SelectableLanguages.Select(language => language.Name);
        foreach (var name in (string[])["日本語", "한국어", "English"])
        {
            // Texts with digits are left out because they can be equal in two languages, and
            // language names because they are not translated. On the second pass, for example,
            // this holds the Japanese texts, none of which may remain after the switch to Korean.
            var words = TextsOf(Gui.SafeArea)
                .Where(text => text.Any(char.IsLetter) && !text.Any(char.IsDigit))
                .Except(languageNames)
                .ToList();
            ChooseLanguage(name);

            // Without a lower bound the next check could pass on an empty list and prove nothing.
            Assert.InRange(words.Count, 15, 100);
            Assert.Empty(words.Intersect(TextsOf(Gui.SafeArea)));
            Assert.Equal(name, View<GUILanguagePopup>().Languages.Single(row => row.ActualBg.IsVisible()).LocalizationInfo.Name);
        }
    }

    /// <summary>
    /// A null expectation means that no event is reported, as for notifications. Switching the
    /// music off reports false, and changing the side reports true because the music is still on.
    /// </summary>
    [Theory]
    [InlineData("OnLocalNotificationClick", null)]
    [InlineData("OnMusicClick", false)]
    [InlineData("OnControlRightClick", true)]
    public void Leaving_the_tab_reports_changed_settings_once(string control, bool? reportedMusic)
    {
        SettingsRecorder recorder = new();
        ServiceLocator.Get<AnalyticsService>().AddProvider(recorder);
        // The field is found by its name through reflection, so a misspelled name in the test data
        // fails here with an exception.
        Finish(((EventField)typeof(OptionsFields).GetField(control)!.GetValue(Fields)!).OnClick(this));
        Tap("OnClose");
        WaitFor(() => GameState.IsAtHub);

        // SingleOrDefault throws on a second event and gives null for none, so this line checks
        // the number of reports as well as the value.
        Assert.Equal(reportedMusic, recorder.Events.SingleOrDefault()?["MusicEnabled"].AsBool(false));
    }

    [Fact]
    public void A_link_button_is_shown_only_while_its_string_holds_a_url()
    {
        Assert.Empty(TextsOf(View<GUIOptions>()).Intersect(["Terms", "Privacy"], StringComparer.OrdinalIgnoreCase));

        var localization = ServiceLocator.Get<LocalizationService>();
        localization.Texts![LocalizationKeys.TERMSOFSERVICE_LINK] = "https://talvo.example/terms";
        localization.Texts[LocalizationKeys.PRIVACYPOLICY_LINK] = "https://talvo.example/privacy";
        // The strings were changed directly in the table, so the event is raised by hand to make
        // the open screen read them again.
        localization.RefreshLocalization.Raise();
        TapAll("OnTermsOfServiceClick", "OnPrivacyPolicyClick");

        Assert.Equal(["/terms", "/privacy"], Driver.OpenedUrls.Select(url => url.AbsolutePath));

        // The task is not awaited, because the dialog has to stay open while the test taps its
        // link.
        _ = GdprAgeSelectController.ShowGdprAndAgeSelect();
        Run(30);
        Tap("OnTermsOfUseClick");
        Assert.Contains("I accept the terms of service and the privacy policy.", TextsOf(View<GUIGdprAgeSelect>()));
        Assert.Equal(["/terms", "/privacy", "/terms"], Driver.OpenedUrls.Select(url => url.AbsolutePath));
    }

    [Fact]
    public void An_invitation_opens_a_mail_with_the_players_code()
    {
        Finish(((OptionsController)View<GUIOptions>().Controller!).OnInviteFriends(this));

        var mail = Uri.UnescapeDataString(Assert.Single(Driver.OpenedUrls).AbsoluteUri);
        // A dot does not match a line break, so the pattern also requires the body to stay on one
        // line up to the code.
        Assert.Matches($@"^mailto:\?subject=The agency needs you&body=.*code={GameState.Me.ID}$", mail);
        Assert.False(IsOpen<GUIWaitingPopup>());
    }

    [Fact]
    public void A_code_pays_out_once_and_a_wrong_one_is_refused()
    {
        var before = Diamonds;
        // An empty code brings no message and leads back to the options, hence the null.
        Redeem("", message: null);
        Redeem("SPARROW", "We do not know this code.");
        Assert.Equal(before, Diamonds);

        // The code is typed in lower case here and in upper case below. The refusal of the second
        // shows that both count as the same code.
        Redeem("pigeon", "The code is valid.");
        Assert.Equal(before + 25, Diamonds);
        Redeem("PIGEON", "You have already used this code.");
        Assert.Equal(before + 25, Diamonds);
        Assert.All(TakeErrors(), error => Assert.Matches("BadRequest|errorcode", error));
    }

    [Fact]
    public void Enter_redeems_the_typed_code()
    {
        var before = Diamonds;
        Tap("OnReedemClick");
        Driver.Input.Type("pigeon");
        Run(2);
        Driver.Input.Press(KeyCode.Return);
        WaitFor(() => Diamonds == before + 25);
    }

    [Fact]
    public void A_code_that_meets_a_stopped_server_pays_out_when_it_is_back()
    {
        var before = Diamonds;
        Driver.Server.Stop();
        Enter("PIGEON");
        Reconnect();
        WaitFor(() => Diamonds == before + 25);
    }

    [Fact]
    public void The_credits_start_to_roll_after_a_delay_and_return_from_below()
    {
        Tap("OnCreditsClick");
        var roll = View<GUICredits>().CreditsText;
        var start = roll.GetScrollablePosition().Y;
        Run(10);
        Assert.Equal(start, roll.GetScrollablePosition().Y);

        // The roll has to come within 10 units of its end first. Only then can a position below
        // the start mean that the text has come round and is entering from below.
        WaitFor(() => roll.GetScrollablePosition().Y > roll.maxContainerPos - 10);
        WaitFor(() => roll.GetScrollablePosition().Y < start);
    }

    private void ChooseLanguage(string name)
    {
        var row = View<GUILanguagePopup>().Languages.Single(row => row.LocalizationInfo.Name == name);
        // The rows share the control name OnChange, so the tap is confined to the chosen row.
        Tap("OnChange", within: row.OnChange.SceneObject);
        WaitFor(() => !IsOpen<GUIWaitingPopup>());
    }

    /// <summary>Types the code immediately, and clicks the button while the text field still has the keyboard focus.</summary>
    private void Enter(string code)
    {
        Tap("OnReedemClick");
        Driver.Input.Type(code);
        Run(2);
        // The simulated pointer takes pixels, so the button's world position is converted with the
        // GUI camera.
        var button = View<GUIRedeemPopup>().RedeemMethods.DataRow.OnRedeem.SceneObject!.Transform.Position;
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
        // The options must be on top again before the next call can tap the button that opens the
        // code popup.
        WaitFor(() => Gui.OpenAllGUIs.Last() is GUIOptions);
    }

    private sealed class SettingsRecorder : IAnalyticsProvider
    {
        public List<JObject> Events { get; } = [];
        public string? CustomUserId { get; set; }
        public bool NeedsCustomDataForInternalEvents => false;

        public void TrackEvent(string ev, JObject data)
        {
            // Other events are dropped, so the number of entries equals the number of settings
            // reports.
            if (ev == "SettingsChanged")
                Events.Add(data);
        }

        public void Init() { }

        public string? GetAnalyticsIdentifier() => null;

        public void SetCurrency(string isoCurrencyCode) { }

        public void SetCustomDataForInternalEvents(string key, string? value) { }
    }
}

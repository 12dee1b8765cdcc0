/*
 * Tests the player profile: choosing icons and name tags, tooltips of locked entries, statistics,
 * achievements and the sign-in switch. A chosen icon appears in the tab bar at once but is stored
 * only when the player leaves the collection, and several tests examine the time between these
 * steps or a save that fails. ChooseIcon leads from the hub to a tapped icon, and AssertShows
 * checks which item's sprite a field displays.
 */
using Korvat.GUIEngine;
using Talvo.GUI;
using Talvo.Player;

namespace Talvo.Game.Tests.Meta;

public sealed class ProfileTests : MetaScreenTest
{
    private const uint FirstIcon = (uint)CurrencyType.PlayerIcon1Currency;
    private const uint SecondIcon = (uint)CurrencyType.PlayerIcon2Currency;
    private const uint ThirdNameTag = (uint)CurrencyType.PlayerNametag3Currency;

    private static UserSettings Settings => GameState.Me.Settings;
    private static PlayerProfileFields Profile => View<GUIPlayerProfile>().Fields.DataRow;
    private static DataField TabIcon => View<GUIMainNavigator>().Bottombar.Fields.DataRow.PlayerIcon;

    [Fact]
    public void A_chosen_icon_and_name_tag_appear_on_the_profile_and_survive_a_restart()
    {
        ChooseIcon(index: 1);
        AssertShows(SecondIcon, TabIcon);
        // The tab bar already previews the second icon while the stored setting still holds the
        // first.
        Assert.Equal(FirstIcon, Settings.SelectedIcon);
        Assert.Equal(
            [SecondIcon],
            View<GUICollectionIcon>().CollectionIconDataList.Where(row => row.SelectedComponent.IsVisible()).Select(row => row.ID)
        );

        Tap("ButtonNametags");
        Tap("OnSelect", View<GUICollectionNametag>().Container.Entries[2]);
        Tap("ProfileClicked");
        // Leaving the collection starts the save, which goes through the server, so the new
        // setting is awaited before the profile is checked.
        WaitFor(() => Settings.SelectedNameTag == ThirdNameTag);
        AssertShows(SecondIcon, Profile.Icon);
        AssertShows(ThirdNameTag, Profile.NameTag);

        Restart();
        Assert.Equal((SecondIcon, ThirdNameTag), (Settings.SelectedIcon, Settings.SelectedNameTag));
    }

    [Fact]
    public void An_icon_that_could_not_be_saved_leaves_the_tab_bar_again()
    {
        ChooseIcon(index: 1);
        // The disturbance hits the save that the next tap triggers, since choosing the icon has
        // not sent anything yet.
        Driver.Connection.DisturbNext("account/update_settings", UnreliableConnection.Outcome.Refused);

        Tap("ProfileClicked");

        // The two fields differ while the preview stands and agree once it is withdrawn. The next
        // line makes sure that they agree on the first icon and not on the second.
        WaitFor(() => TabIcon.Get()![0] == Profile.Icon.Get()![0]);
        AssertShows(FirstIcon, TabIcon);
    }

    [Fact]
    public void A_connection_lost_on_leaving_the_name_tags_does_not_trap_the_player()
    {
        Tap("ButtonPlayerProfile");
        Tap("ButtonNametags");
        Tap("OnSelect", View<GUICollectionNametag>().Container.Entries[2]);
        // The selection is made but not yet saved, so the save on leaving the tab meets the
        // stopped server. After the reconnection both the way to the hub and the save have to
        // complete.
        Driver.Server.Stop();
        Tap("ButtonAgency");

        Reconnect();

        WaitFor(() => GameState.IsAtHub && Settings.SelectedNameTag == ThirdNameTag);
    }

    [Fact]
    public void Owned_items_come_first_and_the_others_only_show_a_tooltip()
    {
        GameState.Me.Inventory.GetItem(SecondIcon)!.Amount = 0;

        ChooseIcon(index: 2);

        Assert.Equal("The glasses", View<GUITooltip>().Fields.DataRow.Name.AsString());
        // A tap on an entry that is not owned opens its tooltip and must leave the selection as it
        // was.
        Assert.Equal(FirstIcon, ((CollectionIconController)View<GUICollectionIcon>().Controller!).CurrentIconId);
    }

    [Fact]
    public void The_hint_on_how_to_unlock_more_icons_goes_with_the_last_locked_one()
    {
        ChooseIcon(index: 0);
        Assert.True(View<GUICollectionIcon>().Fields.DataRow.Hint.IsVisible());

        foreach (var icon in Balance.Currencies.Rows.Values.Where(item => item.IsPlayerIcon()))
            GameState.Me.Inventory.AddDefaultBalanceData(icon, amount: 1);
        // The icons were granted while the collection was open, so it is left and opened again to
        // work out the hint anew.
        TapAll("ProfileClicked", "ButtonIcons");
        Assert.False(View<GUICollectionIcon>().Fields.DataRow.Hint.IsVisible());
    }

    [Fact]
    public void The_tooltip_of_a_locked_item_says_how_to_get_it()
    {
        ChooseIcon(index: 3);
        Assert.Equal("Unlocks at level 10", View<GUITooltip>().Fields.DataRow.Description.AsString());

        Press(KeyCode.Escape);
        Tap("ButtonNametags");
        Tap("OnSelect", View<GUICollectionNametag>().Container.Entries[^1]);
        Assert.Contains("1,000,000", View<GUITooltip>().Fields.DataRow.Description.AsString());
    }

    [Fact]
    public void The_favourites_are_the_most_used_entries_and_ties_go_to_the_later_one()
    {
        var (first, second) = ((uint)CurrencyType.SoftCurrency, (uint)CurrencyType.HardCurrency);
        (float[] Uses, string Agent, string Vehicle, string Pigeon)[] cases =
        [
            ([], "Classified", "Classified", "Classified"),
            ([0], "Coins", "Classified", "Classified"),
            ([3, 3], "Diamonds", "Diamonds", "Diamonds"),
            ([4, 3], "Coins", "Coins", "Coins"),
            ([5, 0.5f], "Coins", "Diamonds", "Coins"),
        ];

        foreach (var (uses, agent, vehicle, pigeon) in cases)
        {
            // Zip stops at the shorter sequence, so [0] gives an entry for the coins only, and []
            // gives an empty dictionary. An agent with zero uses still counts as a favourite, but
            // a vehicle or pigeon with zero time does not.
            var times = new[] { first, second }.Zip(uses).ToDictionary();
            GameState.Me.PlayerStats = new()
            {
                MaxRunLength = 59.9f,
                CharacterSkinUseCount = times.ToDictionary(entry => entry.Key, entry => (int)entry.Value),
                VehicleTimes = times,
                PigeonTimes = times,
            };
            Tap("ButtonPlayerProfile");

            // Each line of the statistics has the form "label: value", and only the value is kept.
            // The run of 59.9 s must read 59 s, as seconds are cut off and not rounded.
            var values = Profile.StatisticsBlob.AsString().Split('\n').Select(line => line.Split(": ")[1]);
            Assert.Equal(["0 m", "59 s", "0", "Classified", agent, vehicle, pigeon], values);
            // The profile is left after each case, so that the next one opens it with its own
            // statistics.
            Press(KeyCode.Escape);
            WaitFor(() => GameState.IsAtHub);
        }
    }

    [Fact]
    public void The_achievements_button_opens_the_achievements_and_back_returns_to_the_profile()
    {
        Tap("ButtonPlayerProfile");
        Tap("AchievementsClicked");
        Assert.True(IsOpen<GUIAchievements>());

        Tap("OnClose");
        Assert.True(IsOpen<GUIPlayerProfile>());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Without_a_games_service_the_sign_in_switch_ends_up_signed_out(bool isSignedIn)
    {
        var social = ServiceLocator.Get<TalvoSocialService>();
        social.IsLoggedIn = isSignedIn;
        Tap("ButtonPlayerProfile");
        Assert.Equal(isSignedIn, View<GUIPlayerProfile>().SocialOnlineButton.IsActive);

        // The click signs out a player who is signed in. For one who is not, it attempts a sign-in
        // that fails without a service, so both cases end in the same state.
        Finish(Profile.OnSocialClick.OnClick(this));

        Assert.Equal(
            (false, false, false),
            (social.IsLoggedIn, View<GUIPlayerProfile>().SocialOnlineButton.IsActive, IsOpen<GUIWaitingPopup>())
        );
    }

    /// <summary>
    /// Compares references, so it relies on LoadSpriteAsset returning the same sprite object for
    /// the same item each time.
    /// </summary>
    private static void AssertShows(uint item, DataField field) =>
        Assert.Same(ServiceLocator.Get<GUIService>().LoadSpriteAsset(item), field.Get()![0]);

    /// <summary>
    /// The index counts the entries as displayed, not the item IDs, and a locked entry opens a
    /// tooltip instead of being selected.
    /// </summary>
    private void ChooseIcon(int index)
    {
        Tap("ButtonPlayerProfile");
        Tap("ButtonIcons");
        Tap("OnSelect", View<GUICollectionIcon>().Container.Entries[index]);
    }
}

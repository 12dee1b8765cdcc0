using Korvat.GUIEngine;
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Meta;

/// <summary>It has no buttons for the support chat and its FAQ, which the desktop does not have.</summary>
internal sealed class OptionsTemplate : ViewTemplate<GUIOptions>
{
    private const float RowHeight = 132;
    private const float RowStep = 150;
    private const float ButtonWidth = 504;

    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var page = Page("Menu_Options");
        Settings(page, fields);

        page.SectionHeader("Options_Rewards", Color.Hex("22A558"), Places.PageRows(top: 111, bottom: 15));
        page.Button(ButtonColor.Blue, "Redeem_Title", fields.OnReedemClick, Left(6, -74, ButtonWidth, 130), ScreenIcon.Code);
        page.Button(ButtonColor.Blue, "Options_Invite", fields.OnInviteFriends, Right(6, -74, ButtonWidth, 130), ScreenIcon.Share);

        page.SectionHeader("Options_About", ScreenColors.Ink6, Places.PageRows(top: -187, bottom: -283));
        page.Button(ButtonColor.Blue, "Credits_Title", fields.OnCreditsClick, Left(6, -372, ButtonWidth, 130), ScreenIcon.Star);
        page.Button(ButtonColor.Blue, "Options_Terms", fields.OnTermsOfServiceClick, Right(6, -372, ButtonWidth, 130), ScreenIcon.List);
        Privacy(page.Well(Places.PageRows(top: -461, bottom: -725)), fields);
        page.Small(fields.BuildData, Center(0, -790, Places.ColumnWidth, 48), HorizontalAlign.Center).WithoutMarkup();
    }

    private static void Settings(Widget page, OptionsFields fields)
    {
        Toggle(0, ScreenIcon.Music, "Options_Music", fields.Music, fields.OnMusicClick, fields.OnMusicOffClick);
        Toggle(1, ScreenIcon.Sound, "Options_Sound", fields.Sound, fields.OnSoundClick, fields.OnSoundOffClick);
        Toggle(
            2,
            ScreenIcon.Bell,
            "Options_Notifications",
            fields.LocalNotification,
            fields.OnLocalNotificationClick,
            fields.OnLocalNotificationOffClick
        );

        var side = page.SettingRow(ScreenIcon.Hand, "Options_GadgetSide", RowAt(3));
        side.Button(ButtonColor.Blue, "Options_Right", fields.OnControlRightClick, Right(24, 0, 240, 100));
        side.Button(ButtonColor.Blue, "Options_Left", fields.OnControlLeftClick, Right(24, 0, 240, 100)).Hidden();

        page.SettingRow(ScreenIcon.Language, "Options_Language", RowAt(4), fields.OnLanguageClick)
            .Title(fields.Language, Right(120, 0, 132, 72), HorizontalAlign.Right)
            .Tinted(ScreenColors.Gold);

        void Toggle(int index, ScreenIcon icon, string name, DataField state, EventField whileOn, EventField whileOff)
        {
            var row = page.SettingRow(icon, name, RowAt(index));
            row.Small(state, Right(264, 0, 168, 48), HorizontalAlign.Right).UpperCase();
            row.Switch(whileOn, whileOff, Places.SettingSwitch);
        }
    }

    private static void Privacy(Widget well, OptionsFields fields)
    {
        const float width = 304;
        well.Image(ScreenIcon.Lock, TopLeft(30, 24, 84, 84));
        well.Value("Options_Privacy", TopLeft(144, 30, 840, 72)).Sized(48);
        well.Button(ButtonColor.Blue, "Options_PrivacyGame", fields.OnPrivacyPolicyClick, BottomLeft(36, 30, width, 100));
        well.Button(ButtonColor.Blue, "Options_PrivacyVideos", fields.OnPrivacyPolicyClickIronSrc, Bottom(0, 30, width, 100));
        well.Button(ButtonColor.Blue, "Options_PrivacyOffers", fields.OnPrivacyPolicyClickTapjoy, BottomRight(36, 30, width, 100));
    }

    private static Placement RowAt(int index) => Places.PageRows(top: 891 - index * RowStep, bottom: 891 - index * RowStep - RowHeight);
}

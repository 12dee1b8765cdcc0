/*
 * Builds the options page: five setting rows at the top, an about section below them, and two
 * buttons for the legal texts at the bottom. Build places the lower part itself and leaves the
 * rows to Settings, which gets each position from RowAt. The rows and the lower part share one
 * fixed column of coordinates, so a change in one has to leave room for the other.
 */
using Korvat.GUIEngine;
using Talvo.Art.Screen;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Meta;

/// <summary>
/// The desktop has no notifications, support chat, ad network or offerwall, so the template has no controls for them. There are no invites
/// either, because each installation has its own server, which knows no other players.
/// </summary>
internal sealed class OptionsTemplate : ViewTemplate<GUIOptions>
{
    private const float RowHeight = 144;
    /// <summary>
    /// The row height plus a gap of 18 units.
    /// </summary>
    private const float RowStep = 162;
    private const float ButtonWidth = 504;

    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var page = Page("Menu_Options", fields.OnClose);
        Settings(page, fields);

        page.SectionHeader("Options_About", ScreenColors.Ink6, Places.PageRows(top: 63, bottom: -33));
        var about = page.Well(Places.PageRows(top: -57, bottom: -781));
        about.Image(ScreenIllustration.Logo, Top(0, 36, 960, 420));
        about.Small(fields.BuildData, Top(0, 478, 960, 52), HorizontalAlign.Center).Sized(42).WithoutMarkup();
        about.Button(ButtonColor.Blue, "Credits_Title", fields.OnCreditsClick, Bottom(0, 36, ButtonWidth, 130), ScreenIcon.Star);
        page.Button(ButtonColor.Blue, "Options_Terms", fields.OnTermsOfServiceClick, Left(6, -852, ButtonWidth, 100), ScreenIcon.List);
        page.Button(ButtonColor.Blue, "Options_Privacy", fields.OnPrivacyPolicyClick, Right(6, -852, ButtonWidth, 100), ScreenIcon.Lock);
    }

    private static void Settings(Widget page, OptionsFields fields)
    {
        Toggle(0, ScreenIcon.Music, "Options_Music", fields.Music, fields.OnMusicClick, fields.OnMusicOffClick);
        Toggle(1, ScreenIcon.Sound, "Options_Sound", fields.Sound, fields.OnSoundClick, fields.OnSoundOffClick);

        var side = page.SettingRow(ScreenIcon.Hand, "Options_GadgetSide", RowAt(2));
        // Both buttons have the same rectangle and the second starts hidden, so they must be
        // switched as a pair.
        side.Button(ButtonColor.Blue, "Options_Right", fields.OnControlRightClick, Right(24, 0, 240, 100));
        side.Button(ButtonColor.Blue, "Options_Left", fields.OnControlLeftClick, Right(24, 0, 240, 100)).Hidden();

        // A localized label follows a change of language; the field "Language" is written only once.
        page.SettingRow(ScreenIcon.Language, "Options_Language", RowAt(3), fields.OnLanguageClick)
            .Title("Language_abbreviation", Right(120, 0, 132, 72), HorizontalAlign.Right)
            .Tinted(ScreenColors.Gold);
        page.SettingRow(ScreenIcon.Code, "Redeem_Title", RowAt(4), fields.OnReedemClick);

        // Adds a row with the state as text next to a switch. The switch gets two events, first
        // the one for the on state, so swapping the arguments would reverse its effect.
        void Toggle(int index, ScreenIcon icon, string name, DataField state, EventField whileOn, EventField whileOff)
        {
            var row = page.SettingRow(icon, name, RowAt(index));
            row.Small(state, Right(264, 0, 168, 52), HorizontalAlign.Right).Sized(42).UpperCase();
            row.Switch(whileOn, whileOff, Places.SettingSwitch);
        }
    }

    /// <summary>
    /// Row 0 spans 891 to 747 and row 4 spans 243 to 99, which leaves 36 units above the header at
    /// 63. A row 5 would span 81 to -63 and cover that header, so another row means moving the
    /// about section.
    /// </summary>
    private static Placement RowAt(int index) => Places.PageRows(top: 891 - index * RowStep, bottom: 891 - index * RowStep - RowHeight);
}

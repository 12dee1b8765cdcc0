/*
 * Builds a gallery page with the input controls: setting rows, a slider, a text field, a tick box
 * and two wide buttons. All of them bind to a single row, so the view receives every event through
 * Fields.
 */
using Korvat.GUIEngine.Components;
using Talvo.Art.Screen;
using Talvo.DevTools.Gallery;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Gallery;

internal sealed class GalleryControlsTemplate : ViewTemplate<GUIGalleryControls>
{
    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var page = Page("Menu_Options");
        page.SettingRow(ScreenIcon.Music, "Options_Music", Places.PageRows(top: 891, bottom: 759))
            .Switch(fields.OnMusicOn, fields.OnMusicOff, Places.SettingSwitch);
        page.SettingRow(ScreenIcon.Language, "Options_Language", Places.PageRows(top: 735, bottom: 603), fields.OnLanguage);
        var panel = page.Panel(Places.PageRows(top: 567, bottom: -660));
        panel.Image(ScreenIllustration.Pass, Top(0, 48, 360, 360));
        // The headline comes first because the slider takes it as an argument. The slider runs
        // from 1 to 99 and starts at 30.
        var number = panel.Headline(fields.Number, Top(0, 420, 600, 200)).Sized(160);
        panel.Slider<GUISlider_new>(number, min: 1, max: 99, start: 30, Top(0, 636, 912, 100));
        panel.TextField(fields.Code, Top(0, 804, 912, 130), maxCharacters: 12);
        panel.TickBox("NotificationQuestion", fields.Tick, fields.OnTick, Top(0, 996, 912, 156));
        // The two buttons share a line below the panel, with widths of 600 and 420, so together
        // they need 1020.
        page.Button(ButtonColor.Violet, "Watch_Video", fields.OnVideo, Left(0, -790, 600, 130), ScreenIcon.Video);
        page.PriceButton(fields.Price, fields.OnBuy, Right(0, -790, 420, 130));
    }
}

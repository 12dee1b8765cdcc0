/*
 * Runs the options tab: a tap changes a service or the user's settings, and an Update method then
 * redraws the control from the state stored there. InitializeEx binds the handlers and draws
 * everything once; later language changes arrive through RefreshLocalization and redraw the
 * switches and web links. Handlers record in _settingsChanged that there is something to report,
 * and Destroy sends a single event with the values of that moment.
 */
using Korvat.Analytics;
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.Utils;
using Stage;
using Talvo.Definitions;
using Talvo.Notifications;
using Talvo.Player;
using Talvo.Sounds;

namespace Talvo.GUI;

public sealed record OptionsModel(UserData UserData) : IGUIModel;

/// <summary>
/// The options tab. Every change takes effect and is stored at once; closing the tab reports the changes to the analytics.
/// </summary>
public partial class OptionsController(OptionsModel model) : GUIBaseTabScreenController<OptionsModel, GUIOptions>(model)
{
    private readonly SupportChatService _hsService = ServiceLocator.Get<SupportChatService>();
    private readonly SoundManager _soundManager = ServiceLocator.Get<SoundManager>();
    private readonly LocalNotificationService _localNotificationService = ServiceLocator.Get<LocalNotificationService>();
    /// <summary>
    /// Remembers until Destroy that a change is to be reported.
    /// </summary>
    private bool _settingsChanged;

    private OptionsFields Fields => _gui.Fields.DataRow;

    public void UpdateLocalNotificationStatus() =>
        ShowSwitch(
            _localNotificationService.CanSendLocalNotifications,
            Fields.LocalNotification,
            Fields.OnLocalNotificationClick,
            Fields.OnLocalNotificationOffClick
        );

    /// <summary>
    /// The manager stores the muted state while the switch shows the enabled one, hence the
    /// negation: IsSoundMuted true gives the "off" text and shows OnSoundOffClick.
    /// </summary>
    public void UpdateSoundStatus() => ShowSwitch(!_soundManager.IsSoundMuted, Fields.Sound, Fields.OnSoundClick, Fields.OnSoundOffClick);

    public void UpdateMusicStatus() => ShowSwitch(!_soundManager.IsMusicMuted, Fields.Music, Fields.OnMusicClick, Fields.OnMusicOffClick);

    /// <summary>
    /// Shows the button of the given side and hides the other. A value that is neither side would
    /// hide both.
    /// </summary>
    public void UpdateControlStatus(UserSettings.ControlPosition controlType)
    {
        Fields.OnControlLeftClick.SetVisible(controlType == UserSettings.ControlPosition.LeftSide);
        Fields.OnControlRightClick.SetVisible(controlType == UserSettings.ControlPosition.RightSide);
    }

    public string OnOffString(bool on) => Localize(on ? LocalizationKeys.OPTIONS_ON : LocalizationKeys.OPTIONS_OFF);

    /// <summary>
    /// The "on" and "off" words and the web links depend on the language, so they are set again
    /// here.
    /// </summary>
    public void OnLocalizationChanged()
    {
        _settingsChanged = true;
        UpdateTexts();
    }

    /// <summary>
    /// Flips the current state instead of setting a fixed one, so both buttons of the pair can
    /// share it. The display is updated after the change because it reads the manager.
    /// </summary>
    public void OnMusicClick(object sender)
    {
        _soundManager.SetMuteMusic(!_soundManager.IsMusicMuted);
        UpdateMusicStatus();
        _settingsChanged = true;
    }

    public void OnSoundClick(object sender)
    {
        _soundManager.SetMuteSound(!_soundManager.IsSoundMuted);
        UpdateSoundStatus();
        _settingsChanged = true;
    }

    public void OnLocalNotificationClick(object sender)
    {
        _localNotificationService.CanSendLocalNotifications = !_localNotificationService.CanSendLocalNotifications;
        UpdateLocalNotificationStatus();
    }

    /// <summary>
    /// The visible button names the current side, so a tap on the right one requests the left one.
    /// </summary>
    public Task OnControlRightClick(object sender) => SetControlType(UserSettings.ControlPosition.LeftSide);

    public Task OnControlLeftClick(object sender) => SetControlType(UserSettings.ControlPosition.RightSide);

    public Task OnLanguageClick(object sender) => ShowScreen<LanguagePopupController>(new LanguagePopupModel(), alignZpos: true);

    public override Task Destroy()
    {
        // Music switched off and on again still sends one event, with music enabled, since the
        // values are read only now.
        if (_settingsChanged)
            TrackSettings();
        // Cleared so that another call does not report the same changes again.
        _settingsChanged = false;
        return base.Destroy();
    }

    protected override void InitializeEx()
    {
        Fields.OnClose.SetOnClickTask(_ => OnBack());
        Fields.OnMusicClick.SetOnClick(OnMusicClick);
        Fields.OnMusicOffClick.SetOnClick(OnMusicClick);
        Fields.OnSoundClick.SetOnClick(OnSoundClick);
        Fields.OnSoundOffClick.SetOnClick(OnSoundClick);
        Fields.OnLocalNotificationClick.SetOnClick(OnLocalNotificationClick);
        Fields.OnLocalNotificationOffClick.SetOnClick(OnLocalNotificationClick);
        Fields.OnControlRightClick.SetOnClickTask(OnControlRightClick);
        Fields.OnControlLeftClick.SetOnClickTask(OnControlLeftClick);
        Fields.OnLanguageClick.SetOnClickTask(OnLanguageClick);
        InitLinks();

        Fields.BuildData.Set(ServiceLocator.Get<ClientInfoService>().GetBuildInfo().buildIdString);
        Fields.Language.Set(Localize(LocalizationKeys.LANGUAGE_ABBREVIATION));
        _gui.TestToolButton?.SceneObject.IsActive = false;
        // Counts the languages before any font check, so the popup can still find fewer to offer
        // and close itself.
        if (_localizationService.SelectableLanguages.Length <= 1)
            _gui.HideLanguageChooser();
        PrepareLanguageNames();
        // Called directly and not through OnLocalizationChanged, so that merely opening the tab
        // does not count as a change.
        UpdateTexts();
        UpdateControlStatus(_userService.Me.Settings.ControlType);
        Listen(_localizationService.RefreshLocalization, OnLocalizationChanged);
    }

    private string Localize(string key) => _localizationService.Localize(key);

    /// <summary>Loads the glyphs of the language names from the system fonts, so that the language popup opens without a stall.</summary>
    private void PrepareLanguageNames()
    {
        var names = string.Concat(_localizationService.SelectableLanguages.Select(language => language.Name));
        // Not awaited: the tab finishes its initialization while the glyphs load.
        TaskRunner.Run(Font.Default.PrepareFallback(names));
    }

    private void UpdateTexts()
    {
        UpdateWebLinks();
        UpdateLocalNotificationStatus();
        UpdateSoundStatus();
        UpdateMusicStatus();
    }

    /// <summary>
    /// Exactly one button of the pair is visible afterwards. With isOn false, the text reads "off",
    /// whileOn is hidden and whileOff is shown.
    /// </summary>
    private void ShowSwitch(bool isOn, DataField text, EventField whileOn, EventField whileOff)
    {
        text.Set(OnOffString(isOn));
        whileOn.SetVisible(isOn);
        whileOff.SetVisible(!isOn);
    }

    /// <summary>Shows the stored side, not the requested one, because the server can refuse the change.</summary>
    private async Task SetControlType(UserSettings.ControlPosition side)
    {
        var settings = _userService.Me.Settings;
        await settings.SetControlType(side);
        UpdateControlStatus(settings.ControlType);
        // Only an accepted change counts. If left is stored and right is refused, the comparison
        // is false, and |= keeps a flag that an earlier change has set.
        _settingsChanged |= settings.ControlType == side;
    }

    private void TrackSettings() =>
        _analyticsService.TrackEvent(
            "SettingsChanged",
            new()
            {
                [AnalyticsKeys.MUSICENABLED] = !_soundManager.IsMusicMuted,
                [AnalyticsKeys.SOUNDENABLED] = !_soundManager.IsSoundMuted,
                [AnalyticsKeys.LANGUAGE] = _localizationService.SelectedLanguage.Name,
                [AnalyticsKeys.NOTIFICATIONSENABLED] = _localNotificationService.CanSendLocalNotifications,
            }
        );
}

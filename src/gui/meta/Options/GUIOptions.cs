/*
 * Declares the view of the options tab, a single row of fields that OptionsController fills and
 * binds to its handlers.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

public class GUIOptions : GUITabScreen
{
    public DataModel<OptionsFields> Fields = new();

    /// <summary>A test control, which the controller deactivates.</summary>
    public GUIInputComponent? TestToolButton;

    /// <summary>
    /// Called when there is at most one selectable language, so that the language popup cannot be
    /// opened from this button.
    /// </summary>
    public void HideLanguageChooser() => Fields.DataRow.OnLanguageClick.SetVisible(false);
}

/// <summary>Each switch is a pair of buttons. The visible one shows the current state, and a tap on it flips the state.</summary>
public class OptionsFields : DataRow
{
    public EventField OnClose = null!;
    public EventField OnCreditsClick = null!;
    public EventField OnPrivacyPolicyClick = null!;
    public EventField OnPrivacyPolicyClickTapjoy = null!;
    public EventField OnPrivacyPolicyClickIronSrc = null!;
    public EventField OnSupportClick = null!;
    public EventField OnFAQClick = null!;
    public EventField OnTermsOfServiceClick = null!;
    public EventField OnReedemClick = null!;
    public EventField OnInviteFriends = null!;
    public DataField LocalNotification = null!;
    /// <summary>
    /// Visible while notifications are on, and its Off partner while they are off. Both are bound
    /// to one handler that flips the state; music and sound work the same way.
    /// </summary>
    public EventField OnLocalNotificationClick = null!;
    public EventField OnLocalNotificationOffClick = null!;
    public DataField Music = null!;
    public EventField OnMusicClick = null!;
    public EventField OnMusicOffClick = null!;
    public DataField Sound = null!;
    public EventField OnSoundClick = null!;
    public EventField OnSoundOffClick = null!;
    public DataField Language = null!;
    public EventField OnLanguageClick = null!;
    public DataField BuildData = null!;
    /// <summary>
    /// Visible while the stored side is right; a tap requests the left side. OnControlLeftClick
    /// mirrors this.
    /// </summary>
    public EventField OnControlRightClick = null!;
    public EventField OnControlLeftClick = null!;
}

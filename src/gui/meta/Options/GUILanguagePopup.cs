/*
 * Holds the view of the language popup: one row with the close event, and a list with one row per
 * language. LanguagePopupController fills the list and refreshes its rows, each of which shows at
 * most one of its button and its highlight.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Korvat.Localization;

namespace Talvo.GUI;

public class GUILanguagePopup : GUIScreen
{
    public DataModel<LanguagePopupFields> Fields = new();
    public DataModel<LanguagePopupButton> Languages = new();
}

public class LanguagePopupFields : DataRow
{
    public EventField OnClose = null!;
}

public class LanguagePopupButton : DataRow
{
    public LocalizationInfo LocalizationInfo = null!;
    public DataField LanguageName = null!;
    public EventField OnChange = null!;

    /// <summary>The highlight of the current language.</summary>
    public EventField ActualBg = null!;

    /// <param name="localizationInfo">The current language; null hides both the button and the highlight.</param>
    public void RefreshButtons(LocalizationInfo? localizationInfo)
    {
        // LocalizationInfo must be assigned before this runs, since its Id is read even when the
        // argument is null.
        var isCurrent = localizationInfo?.Id == LocalizationInfo.Id;
        OnChange.SetVisible(localizationInfo != null && !isCurrent);
        ActualBg.SetVisible(isCurrent);
    }
}

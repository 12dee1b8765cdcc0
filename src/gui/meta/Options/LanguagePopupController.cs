/*
 * Builds the language popup when it is initialized: one row per displayable language, each with
 * its name and a tap handler. A tap finds its language through the row and asks the localization
 * service to change to it. The rows are not updated by the tap itself but by RefreshLocalization,
 * which runs RefreshButtons.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;

namespace Talvo.GUI;

public sealed record LanguagePopupModel : IGUIModel;

/// <summary>Lists the languages that this machine has fonts for, and switches to the tapped one. It stays open after a change.</summary>
public class LanguagePopupController(LanguagePopupModel model) : GUIBaseScreenController<LanguagePopupModel, GUILanguagePopup>(model)
{
    public void RefreshButtons()
    {
        foreach (var row in _gui.Languages)
            row.RefreshButtons(_localizationService.SelectedLanguage);
    }

    public Task OnChangeLanguage(object sender)
    {
        var language = ((GUIButtonBase)sender).GetRow<LanguagePopupButton>().LocalizationInfo;
        return _guiService.WithWaitingPopup(() => _localizationService.ChangeLocalization(language));
    }

    protected override void InitializeEx()
    {
        Listen(_localizationService.RefreshLocalization, RefreshButtons);
        _gui.Fields.DataRow.OnClose.SetOnClickTask(OnClose);
        _gui.Languages.Clear();
        foreach (var language in _localizationService.SelectableLanguages.Where(language => Font.Default.CanShow(language.Name)))
        {
            // The language must be stored in the row before RefreshButtons runs below, because the
            // row compares its Id with the selected one.
            var row = _gui.Languages.Append(0);
            row.LocalizationInfo = language;
            row.LanguageName.Set(language.Name);
            row.OnChange.SetOnClickTask(OnChangeLanguage);
        }
        RefreshButtons();
        // Counts the rows left after the font filter: with three selectable languages of which the
        // font can show one, there is nothing to choose and the popup closes itself.
        if (_gui.Languages.Count <= 1)
            Close();
    }
}

using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.Localization;
using Stage;

namespace Talvo.GUI;

/// <summary>Buttons that open a web page. The URL is a localized string, so that each language can have its own page.</summary>
internal static class LinkButtons
{
    /// <summary>Hides the button if the string holds no URL.</summary>
    public static void SetLink(this EventField button, string textId)
    {
        var url = ServiceLocator.Get<LocalizationService>().Localize(textId);
        button.SetVisible(Application.CanOpenUrl(url));
        button.SetOnClick(_ => Application.OpenUrl(url));
    }
}

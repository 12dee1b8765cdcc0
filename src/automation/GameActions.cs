using Korvat.Core;
using Korvat.Localization;

namespace Talvo.Automation;

/// <summary>Shortcuts for tests and scripts that change the game without going through its menus.</summary>
internal static class GameActions
{
    /// <param name="code">A two-letter language code, such as "de".</param>
    /// <exception cref="InvalidOperationException">The game has no such language, or has not loaded its languages yet.</exception>
    public static Task SetLanguage(string code)
    {
        var localization = ServiceLocator.Get<LocalizationService>();
        return localization.ChangeLocalization(
            Array.Find(localization.SelectableLanguages, language => language.LanguageCode.Equals(code, StringComparison.OrdinalIgnoreCase))
                ?? throw new InvalidOperationException($"There is no language '{code}'.")
        );
    }
}

using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.Localization;
using Korvat.Util;
using Talvo.Definitions;

namespace Talvo.GUI;

/// <summary>Writes a remaining time into a field. It can be called every frame, because it builds the string only once a second.</summary>
/// <param name="endedTextId">Localization key of the text for a negative time.</param>
internal sealed class Countdown(string endedTextId = LocalizationKeys.ENDLESS_EVENTENDED)
{
    private const long Ended = -1;

    private long? _shownSeconds;

    /// <summary>Returns true if the displayed text has changed.</summary>
    public bool Show(DataField field, TimeSpan left)
    {
        var seconds = left < TimeSpan.Zero ? Ended : (long)left.TotalSeconds;
        if (seconds == _shownSeconds)
            return false;

        _shownSeconds = seconds;
        field.Set(seconds == Ended ? ServiceLocator.Get<LocalizationService>().Localize(endedTextId) : FormatUtil.FormatTimeSpan(left));
        return true;
    }
}

using System.Globalization;
using Korvat.Json;

namespace Talvo.Definitions;

/// <summary>Reads what the server writes in a form of its own.</summary>
internal static class AnswerValues
{
    /// <summary>In UTC, as all dates of the server are. Null for what is no date.</summary>
    public static DateTime? AsDate(this JValue value) =>
        DateTime.TryParse(
            value.AsString(),
            CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal,
            out var date
        )
            ? date
            : null;
}

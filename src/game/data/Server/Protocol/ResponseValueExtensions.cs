using System.Globalization;
using Korvat.Json;

namespace Talvo.Definitions;

/// <summary>Parses values in the server's formats.</summary>
internal static class ResponseValueExtensions
{
    /// <summary>Parses a server date as UTC; returns null if it is invalid.</summary>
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

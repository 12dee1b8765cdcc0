/*
 * Writes one debug line per call, with the file, method and line number that the compiler fills in
 * at the call site. Leave those three arguments out, because a passed value replaces the real
 * location. A helper that wraps these calls shows up as the caller unless it forwards its own
 * caller's values.
 */
using System.Runtime.CompilerServices;
using Korvat.Logging;

namespace Korvat.GUIEngine;

/// <summary>Debug traces with the caller's source location. They do nothing unless <c>needLog</c> is true.</summary>
public static class LogExtension
{
    public static void DebugFormatted(
        this ILog log,
        bool needLog,
        string formattedString,
        [CallerFilePath] string callerFile = "",
        [CallerMemberName] string callerMethod = "",
        [CallerLineNumber] int callerLineNumber = 0
    )
    {
        // The message is passed as an argument, not as the format. The caller builds it before
        // this check, so an interpolated string costs time even when needLog is false.
        if (needLog)
            log.Debug(
                "msg: {0}, caller: {1}, method: {2}, line: {3}",
                formattedString,
                Path.GetFileName(callerFile),
                callerMethod,
                callerLineNumber
            );
    }

    public static void DebugStartMethod(
        this ILog log,
        bool needLog,
        string formattedString,
        [CallerFilePath] string callerFile = "",
        [CallerMemberName] string callerMethod = "",
        [CallerLineNumber] int callerLineNumber = 0
    )
    {
        if (needLog)
            log.Debug(
                "Method started: {0}, msg: {1}, caller: {2}, line: {3}",
                callerMethod,
                formattedString,
                Path.GetFileName(callerFile),
                callerLineNumber
            );
    }

    public static void DebugEndMethod(
        this ILog log,
        bool needLog,
        string formattedString,
        [CallerFilePath] string callerFile = "",
        [CallerMemberName] string callerMethod = "",
        [CallerLineNumber] int callerLineNumber = 0
    )
    {
        // Nothing pairs this with the start line: a return or exception before the call leaves the
        // end line out.
        if (needLog)
            log.Debug(
                "Method ended: {0}, msg: {1}, caller: {2}, line: {3}",
                callerMethod,
                formattedString,
                Path.GetFileName(callerFile),
                callerLineNumber
            );
    }
}

/*
 * Brackets a method in the log: a using declaration at its top writes the start line, and Dispose
 * writes the end line, even when an exception leaves the method.
 */
using System.Runtime.CompilerServices;
using Korvat.Logging;

namespace Korvat.GUIEngine.Components;

/// <summary>Logs the start of a list's method when created, and its end when disposed.</summary>
internal readonly struct MethodTrace : IDisposable
{
    private static readonly ILog _log = LogSystem.GetLogger<GUIScrollListNew>();
    private readonly (bool NeedLog, string Name, string File, string Method, int Line) _call;

    public MethodTrace(
        bool needLog,
        string objectName,
        [CallerFilePath] string file = "",
        [CallerMemberName] string method = "",
        [CallerLineNumber] int line = 0
    )
    {
        // The caller attributes are resolved at the constructor call, so Dispose needs the values
        // kept.
        _call = (needLog, objectName, file, method, line);
        _log.DebugStartMethod(needLog, objectName, file, method, line);
    }

    public void Dispose() => _log.DebugEndMethod(_call.NeedLog, _call.Name, _call.File, _call.Method, _call.Line);
}

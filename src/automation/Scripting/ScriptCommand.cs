namespace Talvo.Automation;

/// <summary>One timed line of a play script.</summary>
/// <param name="Frame">The frame of script time after which the command runs.</param>
/// <param name="Source">File, line number and text, for error messages.</param>
/// <param name="TryRun">Returns false to stop script time and be called again after the next frame.</param>
internal sealed record ScriptCommand(int Frame, string Source, Func<ScriptPlayer, bool> TryRun);

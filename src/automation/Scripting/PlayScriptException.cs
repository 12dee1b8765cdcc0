namespace Talvo.Automation;

/// <summary>A line of a play script is invalid or has failed. The message names the file and the line.</summary>
public sealed class PlayScriptException(string message, Exception? cause = null) : Exception(message, cause);

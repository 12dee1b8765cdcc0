using Korvat.Core;

namespace Talvo.DevTools;

public static class DevConsole
{
    /// <summary>Writes to the developer console without opening it. It does nothing in a release build.</summary>
    public static void WriteLine(string text) => ServiceLocator.Find<DevTool>()?.WriteLine(text);
}

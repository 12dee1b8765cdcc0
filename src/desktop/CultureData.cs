using System.Runtime.InteropServices;

namespace Talvo.Desktop;

/// <summary>The library that contains the formats of all cultures. Some Linux installations lack it.</summary>
internal static partial class CultureData
{
    /// <summary>Without the library, .NET would end the program at its first use of a culture.</summary>
    public static void MakeOptional()
    {
        if (OperatingSystem.IsLinux() && Load() == 0)
            AppContext.SetSwitch("System.Globalization.Invariant", true);
    }

    /// <summary>The runtime's own check.</summary>
    [LibraryImport("libSystem.Globalization.Native", EntryPoint = "GlobalizationNative_LoadICU")]
    private static partial int Load();
}

using System.Runtime.InteropServices;

namespace Talvo.Play.Tests;

/// <summary>A test that uses an X server and its tools.</summary>
internal sealed class LinuxFactAttribute : FactAttribute
{
    /// <param name="library">A shared library without which the test is skipped.</param>
    public LinuxFactAttribute(string? library = null) =>
        Skip =
            !OperatingSystem.IsLinux() ? "Only Linux has an X server."
            : library != null && !NativeLibrary.TryLoad(library, out _) ? $"{library} is not installed."
            : null;
}

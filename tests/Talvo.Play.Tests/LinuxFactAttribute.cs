namespace Talvo.Play.Tests;

/// <summary>A test that uses an X server and its tools.</summary>
internal sealed class LinuxFactAttribute : FactAttribute
{
    public LinuxFactAttribute() => Skip = OperatingSystem.IsLinux() ? null : "Only Linux has an X server.";
}

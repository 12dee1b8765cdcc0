using Talvo.Server;

namespace Talvo.Automation.Tours;

/// <summary>The input, server and screenshot callback that a play script or a test provides to a <see cref="ScreenTour"/>.</summary>
internal sealed record TourHost(VirtualInput Input, AutoPlayerInput AutoPlay, EmbeddedServer Server, Func<string, Task> SaveScreenshot)
{
    /// <summary>Whether tours check each view's layout. Benchmarks turn this off to keep it out of the frame times.</summary>
    public bool ChecksLayout { get; init; } = true;
}

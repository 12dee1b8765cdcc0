using Talvo.Server;

namespace Talvo.Automation.Tours;

/// <summary>What a play script or a test lends to a <see cref="ScreenTour"/>.</summary>
internal sealed record TourHost(VirtualInput Input, AutoPlayerInput AutoPlay, EmbeddedServer Server, Func<string, Task> SaveScreenshot)
{
    /// <summary>A benchmark turns the check off, so that it does not count towards a frame.</summary>
    public bool ChecksLayout { get; init; } = true;
}

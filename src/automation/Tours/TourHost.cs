namespace Talvo.Automation.Tours;

/// <summary>The input and the screenshot callback that a play script or a test provides to a <see cref="ScreenTour"/>.</summary>
internal sealed record TourHost(VirtualInput Input, Func<string, Task> SaveScreenshot)
{
    /// <summary>Whether tours check each view's layout. Benchmarks turn this off to keep it out of the frame times.</summary>
    public bool ChecksLayout { get; init; } = true;
}

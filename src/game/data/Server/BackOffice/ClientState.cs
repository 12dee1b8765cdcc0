namespace Talvo.Definitions;

/// <summary>Test status of a client build.</summary>
public enum ClientState
{
    AutoTestRunning = 1,
    AutoTestFailed = 2,
    ManualTestRunning = 3,
    ManualTestFailed = 4,
    Ready = 5,
}

namespace Talvo.Definitions;

/// <summary>How far the tests of a client build are.</summary>
public enum ClientState
{
    AutoTestRunning = 1,
    AutoTestFailed = 2,
    ManualTestRunning = 3,
    ManualTestFailed = 4,
    Ready = 5,
}

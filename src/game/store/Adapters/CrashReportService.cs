using Korvat.Core;
using Korvat.Logging;
using GlobalLog = Korvat.Logging.Log;

namespace Talvo;

/// <summary>Collects the data for crash reports. The desktop build has no crash reporter, so everything goes to the log file.</summary>
public class CrashReportService : IService
{
    private static readonly ILog Logger = LogSystem.GetLogger<CrashReportService>();

    public void Initialize() { }

    /// <summary>Forwards every Error and Fatal log line from now on. Repeated calls, also after a restart, subscribe only once.</summary>
    public void InitializeCrashReporting()
    {
        Logger.Debug("Crash reporting has started.");
        GlobalLog.ErrorAction -= WriteInfo;
        GlobalLog.ErrorAction += WriteInfo;
    }

    /// <summary>Logs details of an error as a warning, because log lines at the Error level are forwarded to this service.</summary>
    public void Log(string text) => Logger.Warn("Crash report: {0}", text);

    /// <summary>Records a non-fatal exception.</summary>
    public void LogException(Exception exception) => Log($"{exception}");

    /// <summary>Identifies the player by the numeric id; the GUID is the login credential and is never logged.</summary>
    public void OnLoggedin() =>
        WriteInfo($"UserID {ServiceLocator.Get<AccountService>().UserID}, BalanceId {ServiceLocator.Get<ClientInfoService>().BalanceId}");

    /// <summary>Logs at the Info level, because the log already contains the forwarded error lines.</summary>
    private static void WriteInfo(string text) => Logger.Info("Crash report: {0}", text);
}

namespace Talvo.Definitions;

/// <summary>Keys of the options that the server sends to all players.</summary>
public static class GlobalOptionKeys
{
    public const string ENDLESS_GROUP_SIZE = "endless_group_size";
    public const string DAILY_TASK_RESET_TIME = "resetTimeInUTC";
    public const string ASSET_SERVER_URL = "asset_server_url";
    public const string ANALYTICS_SESSION_TIMEOUT_SEC = "session_timeout_sec";
}

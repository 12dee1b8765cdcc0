namespace Talvo;

/// <summary>Server overrides for development builds. The actual address comes from the application config.</summary>
public class NetworkConfiguration
{
    public string ConfigServerUrl { get; set; } = "";
    public int ConfigServerPort { get; set; }
    public string GameServerUrl { get; set; } = "";
    public int GameServerPort { get; set; }
    public bool OverrideHostName { get; set; }
    public bool OverrideServerConfig { get; set; }
    public bool ConnectToLocalConfigServer { get; set; }
    public bool ConnectToLocalGameServer { get; set; }
}

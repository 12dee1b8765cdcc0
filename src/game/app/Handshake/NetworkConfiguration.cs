namespace Talvo;

/// <summary>Servers that a developer's build may be pointed at. The address itself comes from the program's configuration.</summary>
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

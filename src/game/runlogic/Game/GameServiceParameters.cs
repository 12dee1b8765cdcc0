using Stage;

namespace Talvo;

/// <summary>Settings that the main scene passes to the game.</summary>
public class GameServiceParameters
{
    public NetworkConfiguration NetworkConfiguration { get; set; } = new();
    public bool RunAutoTest { get; set; }
    public bool RecordGUIInteractions { get; set; }
    public TextAsset? TestCase { get; set; }
}

using Stage;
using Talvo.Definitions;

namespace Talvo.Data;

/// <summary>An agent's intro cinematics for one environment.</summary>
[Authored]
public class EnvironmentCinematic
{
    public GameEnvironmentType Environment;
    public AssetData ShortIntro = new();
    public AssetData LongIntro = new();
}

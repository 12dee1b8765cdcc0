using Stage;
using Talvo.Definitions;

namespace Talvo.Data;

/// <summary>How an agent enters an environment.</summary>
[Authored]
public class EnvironmentCinematic
{
    public GameEnvironmentType Environment;
    public AssetData ShortIntro = new();
    public AssetData LongIntro = new();
}

using Stage;
using Talvo.Definitions;

namespace Talvo.Data;

/// <summary>Where and how often roads of a type spawn.</summary>
[Authored]
public class RoadTypeData
{
    public RoadType roadType;
    public SubEnvironment startSubEnvironment = SubEnvironment.Normal;
    public SubEnvironment endSubEnvironment = SubEnvironment.Normal;

    /// <summary>True if the road leads into <see cref="TriggeredSubEnvironment"/>.</summary>
    public bool IsSubEnvironmentTrigger;
    public SubEnvironment TriggeredSubEnvironment = SubEnvironment.Normal;
    public int SpawnChance = 10;
    public int RepeatCooldown;
    public int ForceSpawnCooldown;
}

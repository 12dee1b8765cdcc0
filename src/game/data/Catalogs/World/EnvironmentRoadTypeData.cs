/*
 * Pairs an environment with its road types; RoadTypeSettings searches these pairs by environment.
 */
using Stage;
using Talvo.Definitions;

namespace Talvo.Data;

[Authored]
public class EnvironmentRoadTypeData
{
    public GameEnvironmentType environment;
    public RoadTypeData[] roadTypes = [];
}

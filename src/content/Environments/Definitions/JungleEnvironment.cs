using Talvo.Art.Jungle;
using Talvo.Art.Lagoon.Roads;
using Talvo.Art.Sounds;
using Talvo.Definitions;

namespace Talvo.Content.Environments;

internal static class JungleEnvironment
{
    public static readonly EnvironmentDefinition Definition = LagoonEnvironment.Definition with
    {
        Type = GameEnvironmentType.Mayan,
        Name = "Jungle",
        Moods = JungleMoods.All,
        Ambience = GameSound.JungleAmbience,
        Roads = [new(RoadFamilies.Straight, CanalSide.Build, Square.Build), new(RoadFamilies.Start, Landing.Build)],
    };
}

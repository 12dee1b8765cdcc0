using Talvo.Art.Capital;
using Talvo.Art.Lagoon.Roads;
using Talvo.Art.Sounds;
using Talvo.Definitions;

namespace Talvo.Content.Environments;

/// <summary>The capital hosts the tutorial run and the car rides.</summary>
internal static class CapitalEnvironment
{
    public static readonly EnvironmentDefinition Definition = LagoonEnvironment.Definition with
    {
        Type = GameEnvironmentType.Washington,
        Name = "Capital",
        Moods = CapitalMoods.All,
        Ambience = GameSound.CapitalAmbience,
        Roads =
        [
            new(RoadFamilies.Straight, CanalSide.Build, Square.Build, Colonnade.Build),
            new(RoadFamilies.Start, Landing.Build),
            new(RoadFamilies.Platform, Boathouse.Build),
            new(RoadFamilies.Ride, Causeway.BuildOpen, Causeway.BuildPlanted),
            new(RoadFamilies.RideBend, Causeway.BuildBend),
        ],
        TutorialRoads = ["Landing", "CanalSide", "Square", "Colonnade", "Boathouse", "Causeway"],
    };
}

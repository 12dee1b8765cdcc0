/*
 * Supplies the lagoon's art, moods and road models as one EnvironmentDefinition, from which
 * EnvironmentAssets builds templates for the bundle "lagoon" and EnvironmentImages renders one
 * poster and one backdrop per mood.
 */
using Talvo.Art.Lagoon;
using Talvo.Art.Lagoon.Roads;
using Talvo.Art.Sounds;
using Talvo.Art.Vistas;
using Talvo.Definitions;

namespace Talvo.Content.Environments;

/// <summary>
/// Replaces no obstacles, so LocalName returns each lane object's shared name here.
/// </summary>
internal static class LagoonEnvironment
{
    /// <summary>
    /// A road family may list several models, and each becomes a template of its own: the four
    /// Straight entries give four roads of that family. TutorialRoads stays empty, which keeps the
    /// tutorial type out of this definition's RoadTypes.
    /// </summary>
    public static readonly EnvironmentDefinition Definition = new(GameEnvironmentType.Venice, "Lagoon")
    {
        Atlas = LagoonAtlas.Image,
        Ground = LagoonGround.Image,
        FarSet = FarSet.Build,
        Vista = EnvironmentVistas.Lagoon,
        Moods = LagoonMoods.All,
        Ambience = GameSound.LagoonAmbience,
        Roads =
        [
            new(RoadFamilies.Straight, CanalSide.Build, Crossing.Build, Square.Build, Boathouse.Build),
            new(RoadFamilies.StraightMirrored, Colonnade.Build),
            new(RoadFamilies.Start, Landing.Build),
            new(RoadFamilies.Alley, Backstreet.Build, GardenLane.Build),
            new(RoadFamilies.LeftBend, QuayBend.BuildLeft),
            new(RoadFamilies.RightBend, QuayBend.BuildRight),
            new(RoadFamilies.Hill, GreatBridge.Build, RoofWalk.Build),
            new(RoadFamilies.Gap, Flood.BuildAtCanal, Flood.BuildAtArcade),
            new(RoadFamilies.Fork, Fork.Build),
            new(RoadFamilies.TunnelEntrance, Passage.BuildPortal),
            new(RoadFamilies.Tunnel, Passage.BuildVaults, Passage.BuildCellars),
            new(RoadFamilies.TunnelExit, Passage.BuildExit),
            new(RoadFamilies.OpenSky, Regatta.Build),
        ],
    };
}

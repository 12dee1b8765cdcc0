/*
 * Supplies the data from which EnvironmentAssets builds the capital's roads, mood setter and far
 * set, and EnvironmentImages its posters and backdrops. Images, meshes and road models are passed
 * as functions, so the definition holds recipes that the providers run later. The name "Capital"
 * prefixes the template names and, in lower case, names the bundle. It also ends the names of
 * replaced obstacles: LocalName turns LO_CargoStack into LO_CargoStack_Capital.
 */
using Talvo.Art.Capital;
using Talvo.Art.Capital.Obstacles;
using Talvo.Art.Capital.Roads;
using Talvo.Art.LaneObjects;
using Talvo.Art.Sounds;
using Talvo.Art.Vistas;
using Talvo.Definitions;

namespace Talvo.Content.Environments;

/// <summary>The capital hosts the tutorial run and the car rides.</summary>
internal static class CapitalEnvironment
{
    /// <summary>
    /// Each entry of TutorialRoads must match exactly one road built from Roads. "Forecourt" is
    /// looked up as Capital_Forecourt and copied as Tutorial_Forecourt, and a missing or doubled
    /// name makes the build throw. Because the list is not empty, RoadTypes also includes the
    /// tutorial type. TunnelFog keeps the record's default.
    /// </summary>
    public static readonly EnvironmentDefinition Definition = new(GameEnvironmentType.Washington, "Capital")
    {
        Atlas = CapitalAtlas.Image,
        Ground = CapitalGround.Image,
        FarSet = CapitalFarSet.Build,
        Vista = EnvironmentVistas.Capital,
        Moods = CapitalMoods.All,
        Ambience = GameSound.CapitalAmbience,
        Roads =
        [
            new(RoadFamilies.Straight, Avenues.BuildPromenade, Avenues.BuildOldTown, Avenues.BuildFountainSquare),
            new(RoadFamilies.StraightMirrored, Avenues.BuildMuseum, Avenues.BuildTriumphalArch),
            new(RoadFamilies.Start, Avenues.BuildForecourt),
            new(RoadFamilies.Alley, Alleys.BuildMews, Alleys.BuildPergola),
            new(RoadFamilies.LeftBend, Bends.BuildLakeside),
            new(RoadFamilies.RightBend, Bends.BuildCrescent),
            new(RoadFamilies.Hill, Hills.BuildRiverBridge, Hills.BuildTerrace),
            new(RoadFamilies.Gap, Gaps.BuildRoadworks, Gaps.BuildWaterGarden),
            new(RoadFamilies.Fork, MemorialFork.Build),
            new(RoadFamilies.TunnelEntrance, Metro.BuildEntrance),
            new(RoadFamilies.Tunnel, Metro.BuildStation, Metro.BuildGallery),
            new(RoadFamilies.TunnelExit, Metro.BuildExit),
            new(RoadFamilies.OpenSky, Avenues.BuildKiteLawn),
            new(RoadFamilies.Platform, MotorPool.Build),
            new(RoadFamilies.Ride, Boulevards.BuildParade, Boulevards.BuildParkway),
            new(RoadFamilies.RideBend, Boulevards.BuildEmbankment),
        ],
        TutorialRoads = ["Forecourt", "Promenade", "Museum", "TriumphalArch", "FountainSquare", "OldTown", "MotorPool", "Parkway"],
        LocalObstacles = new()
        {
            ["LO_FruitCrates"] = CapitalObstacles.Planter,
            ["LO_CargoStack"] = CapitalObstacles.SentryBox,
            // The shared model under a name of its own, because a destroyer pigeon must turn it into the capital's cargo stack.
            ["LO_StonePillar"] = StonePillar.Build,
            ["LO_PorterCart"] = CapitalObstacles.IceCreamCart,
            ["LO_BoatTrolley"] = CapitalObstacles.Tram,
        },
    };
}

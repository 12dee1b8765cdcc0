/*
 * Supplies the jungle's art, moods, road models and obstacle replacements as one
 * EnvironmentDefinition, which reaches the content providers through EnvironmentDefinition.All.
 * The providers call the functions listed here to paint images and build meshes, then derive names
 * from "Jungle", such as the bundle "jungle" and the mood setter Jungle_Moods.
 */
using Talvo.Art;
using Talvo.Art.Jungle;
using Talvo.Art.Jungle.Obstacles;
using Talvo.Art.Jungle.Roads;
using Talvo.Art.Jungle.Textures;
using Talvo.Art.Sounds;
using Talvo.Art.Vistas;
using Talvo.Definitions;

namespace Talvo.Content.Environments;

/// <summary>
/// Lists no platform or ride families and no tutorial roads, so EnvironmentAssets makes no tutorial
/// copies for it.
/// </summary>
internal static class JungleEnvironment
{
    /// <summary>
    /// The keys of LocalObstacles must be the shared template names, because LocalName looks them
    /// up as they are: LO_StonePillar becomes LO_StonePillar_Jungle, while a name without an entry
    /// stays unchanged.
    /// </summary>
    public static readonly EnvironmentDefinition Definition = new(GameEnvironmentType.Mayan, "Jungle")
    {
        Atlas = JungleAtlas.Image,
        Ground = JungleGround.Image,
        FarSet = JungleFarSet.Build,
        Vista = EnvironmentVistas.Jungle,
        Moods = JungleMoods.All,
        TunnelFog = Color.Hex("1E3A5C"),
        Ambience = GameSound.JungleAmbience,
        Roads =
        [
            new(RoadFamilies.Straight, Terraces.Build, Falls.Build, Camp.Build, Bridges.BuildRopeBridge),
            new(RoadFamilies.StraightMirrored, GuardianAvenue.Build),
            new(RoadFamilies.Start, Trailhead.Build),
            new(RoadFamilies.Alley, Narrows.BuildGorge, Narrows.BuildPillaredHall),
            new(RoadFamilies.LeftBend, Bends.BuildGrove),
            new(RoadFamilies.RightBend, Bends.BuildVillage),
            new(RoadFamilies.Hill, TempleSteps.Build, Bridges.BuildBoardwalk),
            new(RoadFamilies.Gap, Collapse.BuildAtRuins, Collapse.BuildAtRoots),
            new(RoadFamilies.Fork, IdolFork.Build),
            new(RoadFamilies.TunnelEntrance, Tomb.BuildEntrance),
            new(RoadFamilies.Tunnel, Tomb.BuildGallery, Tomb.BuildTreasury),
            new(RoadFamilies.TunnelExit, Tomb.BuildExit),
            new(RoadFamilies.OpenSky, Lake.Build),
        ],
        LocalObstacles = new()
        {
            ["LO_FruitCrates"] = JungleObstacles.FallenLog,
            ["LO_CargoStack"] = JungleObstacles.ExpeditionCrates,
            ["LO_StonePillar"] = JungleObstacles.Idol,
            ["LO_PorterCart"] = JungleObstacles.TreasureCart,
            ["LO_BoatTrolley"] = JungleObstacles.TimberWagon,
        },
    };
}

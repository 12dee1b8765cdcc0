/*
 * Renders one preview image per environment and mood by handing a Vista the environment's atlas,
 * ground texture, far scenery, mood settings and two roads. Each method passes ArtCache a name,
 * the mood as text and a delegate that does the building and rendering. The order of the two roads
 * matters: the first starts at the origin, just behind the camera, and fills the foreground, while
 * the second continues 70 m further on.
 */
using Talvo.Art.Capital;
using Talvo.Art.Capital.Roads;
using Talvo.Art.Jungle;
using Talvo.Art.Jungle.Roads;
using Talvo.Art.Jungle.Textures;
using Talvo.Art.Lagoon;
using Talvo.Art.Lagoon.Roads;

namespace Talvo.Art.Vistas;

/// <summary>A typical view of each environment in each of its moods, as a square PNG file for <see cref="VistaImages"/>.</summary>
public static class EnvironmentVistas
{
    /// <summary>
    /// The mood's settings are looked up before the switch runs, so the last arm only serves
    /// indexes which that lookup has accepted.
    /// </summary>
    public static byte[] Lagoon(int mood) =>
        ArtCache.Get(
            "vista/lagoon",
            $"{mood}",
            () =>
                new Vista(
                    LagoonAtlas.Image(),
                    LagoonGround.Image(),
                    FarSet.Build(),
                    LagoonMoods.All[mood],
                    mood switch
                    {
                        0 => [CanalSide.Build(), Crossing.Build()],
                        1 => [Regatta.Build(), Crossing.Build()],
                        2 => [Crossing.Build(), CanalSide.Build()],
                        _ => [GardenLane.Build(), CanalSide.Build()],
                    }
                ).Render()
        );

    /// <summary>
    /// Mood 0 has its own pair of roads, and every other mood shares the second pair.
    /// </summary>
    public static byte[] Capital(int mood) =>
        ArtCache.Get(
            "vista/capital",
            $"{mood}",
            () =>
                new Vista(
                    CapitalAtlas.Image(),
                    CapitalGround.Image(),
                    CapitalFarSet.Build(),
                    CapitalMoods.All[mood],
                    mood == 0 ? [Avenues.BuildPromenade(), Avenues.BuildFountainSquare()] : [Avenues.BuildMuseum(), Avenues.BuildKiteLawn()]
                ).Render()
        );

    public static byte[] Jungle(int mood) =>
        ArtCache.Get(
            "vista/jungle",
            $"{mood}",
            () =>
                new Vista(
                    JungleAtlas.Image(),
                    JungleGround.Image(),
                    JungleFarSet.Build(),
                    JungleMoods.All[mood],
                    mood == 0 ? [Terraces.Build(), Falls.Build()] : [GuardianAvenue.Build(), Terraces.Build()]
                ).Render()
        );
}

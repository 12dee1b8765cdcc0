using Talvo.Art.Capital;
using Talvo.Art.Capital.Roads;
using Talvo.Art.Jungle;
using Talvo.Art.Jungle.Roads;
using Talvo.Art.Jungle.Textures;
using Talvo.Art.Lagoon;
using Talvo.Art.Lagoon.Roads;

namespace Talvo.Art.Vistas;

/// <summary>The most typical view of each environment, as a square PNG file for <see cref="VistaImages"/>.</summary>
public static class EnvironmentVistas
{
    public static byte[] Lagoon() =>
        ArtCache.Get(
            "vista/lagoon",
            () =>
                new Vista(
                    LagoonAtlas.Image(),
                    LagoonGround.Image(),
                    FarSet.Build(),
                    LagoonMoods.All[0],
                    [CanalSide.Build(), Crossing.Build()],
                    Eye: new(0, 3, 2)
                ).Render()
        );

    public static byte[] Capital() =>
        ArtCache.Get(
            "vista/capital",
            () =>
                new Vista(
                    CapitalAtlas.Image(),
                    CapitalGround.Image(),
                    CapitalFarSet.Build(),
                    CapitalMoods.All[0],
                    [Avenues.BuildPromenade(), Avenues.BuildFountainSquare()],
                    Eye: new(0, 3, 2)
                ).Render()
        );

    public static byte[] Jungle() =>
        ArtCache.Get(
            "vista/jungle",
            () =>
                new Vista(
                    JungleAtlas.Image(),
                    JungleGround.Image(),
                    JungleFarSet.Build(),
                    JungleMoods.All[0],
                    [Terraces.Build(), Falls.Build()],
                    Eye: new(0, 3, 2)
                ).Render()
        );
}

using Talvo.Art.Modelling;
using Talvo.Art.Streets;
using Talvo.Art.Streets.Props;

namespace Talvo.Art.Capital.Props;

/// <summary>Cloth on poles. Flags and banners face the runner and extend towards +x.</summary>
public static class Flags
{
    public static MeshBuilder BannerLamp(int banner) =>
        StreetLamp.Build().Add(Cloth(CapitalAtlas.Banner(banner), width: 0.52f, height: 1.04f, flutter: 0.04f), Pose.At(0.09f, 2.65f, 0));

    public static MeshBuilder Flagpole(float height) => Pole(height).Add(WavingFlag(), Pose.At(0.05f, height - 0.2f, 0));

    /// <summary>A large banner on a bracket, with the origin at the bracket's wall end.</summary>
    public static MeshBuilder WallBanner(int banner)
    {
        const float width = 1.1f;
        var cloth = Cloth(CapitalAtlas.Banner(banner), width, height: 2.5f, flutter: 0.05f);
        cloth.AddBlock(width + 0.2f, depth: 0.08f, bottom: 0, top: 0.08f, StreetColors.Gold, x: width / 2);
        return cloth;
    }

    /// <summary>Pennants across the road between two poles, centred on the origin.</summary>
    public static MeshBuilder Bunting(float halfSpan)
    {
        const float height = 8.4f;
        return Pennants
            .Build(new(new(-halfSpan, height - 0.2f, 0), new(halfSpan, height - 0.2f, 0), Sag: 0.7f))
            .Add(Pole(height), Pose.At(-halfSpan, 0, 0))
            .Add(Pole(height), Pose.At(halfSpan, 0, 0));
    }

    private static MeshBuilder Pole(float height)
    {
        var pole = new MeshBuilder();
        pole.AddLathe([new(0.09f, 0), new(0.05f, height)], segments: 4, Color.White.Emissive(0.4f));
        pole.AddBall(new(0, height, 0), new(0.14f), StreetColors.Gold, segments: 5, rings: 3);
        pole.AddBlock(width: 0.44f, depth: 0.44f, bottom: 0, top: 0.2f, CapitalColors.Stone);
        return pole;
    }

    /// <summary>
    /// Builds a waving flag. The amplitude of its waves increases with the distance from the pole. The origin is the top left corner.
    /// </summary>
    private static MeshBuilder WavingFlag()
    {
        const float width = 1.7f;
        const float height = 1.15f;
        const float waves = 1.6f;
        const int columns = 10;
        var flag = new MeshBuilder();
        for (var column = 0; column <= columns; column++)
        {
            var share = column / (float)columns;
            var (sin, cos) = MathF.SinCos(share * waves * MathF.Tau);
            var normal = new Vector3(1.5f * cos * MathF.Sqrt(share), 0.1f, -1);
            foreach (var row in (ReadOnlySpan<int>)[0, 1])
                flag.AddVertex(
                    new(share * width, -row * height - 0.06f * sin * share, 0.16f * sin * share),
                    normal,
                    Color.White.Emissive(0.1f),
                    CapitalAtlas.Flag.At(share, 1 - row)
                );
        }
        flag.AddGrid(0, columns: 1, rows: columns);
        return flag.Sway(position => new(0.2f * position.X / width, 0, 0));
    }

    /// <summary>The origin is the top left corner.</summary>
    private static MeshBuilder Cloth(UvArea area, float width, float height, float flutter)
    {
        var cloth = new MeshBuilder();
        cloth.AddPanel(
            new(0, -height, 0),
            new(width, -height, 0),
            new(width, 0, 0),
            Vector3.Zero,
            Color.White.Emissive(0.15f),
            area,
            columns: 3
        );
        return cloth.Sway(position => new(flutter * position.X / width, 0, 0));
    }
}

using Talvo.Art.Modelling;

namespace Talvo.Art.Capital.Buildings;

/// <summary>A classical column with a flared base and capital, centred on the origin.</summary>
public static class Column
{
    public static MeshBuilder Build(float height, float radius, int segments = 6)
    {
        var column = new MeshBuilder();
        var (flare, neck) = (radius * 1.4f, radius * 0.85f);
        column.AddLathe(
            [new(flare, 0), new(radius, radius), new(neck, height - radius), new(flare, height)],
            segments,
            CapitalColors.Stone
        );
        return column;
    }
}

using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon.Buildings;

/// <summary>A brick wall with a tiled coping. It runs along z from the origin and faces +x.</summary>
public static class GardenWall
{
    private const float SectionLength = 2.6f;
    private const float Thickness = 0.35f;
    private const float PlinthHeight = 0.7f;
    private const float PlinthDepth = 0.04f;

    /// <summary>Length of the stone piers at both ends. The wall does not reach into them, because its corners there would be dark.</summary>
    private const float PierLength = 0.3f;

    /// <summary>The coping shades this much of the wall.</summary>
    private const float ShadeHeight = 0.3f;

    public static MeshBuilder Build(float length, float height)
    {
        var wall = new MeshBuilder();
        var shadeFrom = height - ShadeHeight;
        var sunny = (shadeFrom - PlinthHeight) / (height - PlinthHeight);
        foreach (var (section, (near, far)) in AxisAlignedShapes.Sections(0, length, SectionLength).Index())
        {
            var (start, end) = (MathF.Max(near, PierLength), MathF.Min(far, length - PierLength));
            wall.AddPanel(
                new(PlinthDepth, 0, start),
                new(PlinthDepth, 0, end),
                new(0, PlinthHeight, end),
                new(0, PlinthHeight, start),
                Color.White,
                LagoonAtlas.Masonry.Part(0, 0, 1, 0.4f)
            );
            wall.AddSide(start, end, PlinthHeight, shadeFrom, x: 0, Color.White, LagoonAtlas.Bricks.Part(0, 0, 1, sunny));
            wall.AddSide(start, end, shadeFrom, height, x: 0, Color.White, LagoonAtlas.Bricks.Part(0, sunny, 1, 1));
            wall.AddPanel(
                new(0.16f, height - 0.06f, near),
                new(0.16f, height - 0.06f, far),
                new(-Thickness / 2, height + 0.28f, far),
                new(-Thickness / 2, height + 0.28f, near),
                Color.White,
                LagoonAtlas.RoofTiles.Part(section % 2 * 0.5f, 0, section % 2 * 0.5f + 0.5f, 0.3f)
            );
        }
        wall.AddBox(new(-Thickness, 0, -0.05f), new(0.1f, height + 0.2f, PierLength), StreetColors.PaleStone);
        wall.AddBox(new(-Thickness, 0, length - PierLength), new(0.1f, height + 0.2f, length + 0.05f), StreetColors.PaleStone);
        return wall;
    }
}

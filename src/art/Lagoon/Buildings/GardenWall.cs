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

    /// <summary>The coping shades this much of the wall.</summary>
    private const float ShadeHeight = 0.3f;

    public static MeshBuilder Build(float length, float height)
    {
        var wall = new MeshBuilder();
        var shade = ShadeHeight / (height - PlinthHeight);
        foreach (var (section, (near, far)) in AxisAlignedShapes.Sections(0, length, SectionLength).Index())
        {
            wall.AddPanel(
                new(PlinthDepth, 0, near),
                new(PlinthDepth, 0, far),
                new(0, PlinthHeight, far),
                new(0, PlinthHeight, near),
                Color.White,
                LagoonAtlas.Masonry.Part(0, 0, 1, 0.4f)
            );
            wall.AddPanel(
                new(0, PlinthHeight, near),
                new(0, PlinthHeight, far),
                new(0, height - ShadeHeight, far),
                new(0, height - ShadeHeight, near),
                Color.White,
                LagoonAtlas.Bricks.Part(0, 0, 1, 1 - shade)
            );
            wall.AddPanel(
                new(0, height - ShadeHeight, near),
                new(0, height - ShadeHeight, far),
                new(0, height, far),
                new(0, height, near),
                Color.White,
                LagoonAtlas.Bricks.Part(0, 1 - shade, 1, 1)
            );
            wall.AddPanel(
                new(0.16f, height - 0.06f, near),
                new(0.16f, height - 0.06f, far),
                new(-Thickness / 2, height + 0.28f, far),
                new(-Thickness / 2, height + 0.28f, near),
                Color.White,
                LagoonAtlas.RoofTiles.Part(section % 2 * 0.5f, 0, section % 2 * 0.5f + 0.5f, 0.3f)
            );
        }
        wall.AddBox(new(-Thickness, 0, -0.05f), new(0.1f, height + 0.2f, 0.3f), StreetColors.PaleStone);
        wall.AddBox(new(-Thickness, 0, length - 0.3f), new(0.1f, height + 0.2f, length + 0.05f), StreetColors.PaleStone);
        return wall;
    }
}

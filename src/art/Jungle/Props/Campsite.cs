using Talvo.Art.Jungle.Textures;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Jungle.Props;

/// <summary>The explorers' equipment.</summary>
public static class Campsite
{
    /// <summary>A ridge tent, 2.6 m wide, whose lit entrance faces the runner.</summary>
    public static MeshBuilder BuildTent(Color canvas)
    {
        var tent = new MeshBuilder();
        tent.AddExtrusion(
            [new(-1.3f, 0), new(1.3f, 0), new(1.2f, 0.9f), new(0, 2.2f), new(-1.2f, 0.9f)],
            near: 0,
            far: 3,
            JungleColors.Coping,
            JungleColors.Coping
        );
        tent.AddExtrusion(
            [new(-0.55f, 0), new(0.55f, 0), new(0, 1.7f)],
            near: -0.05f,
            far: 0,
            JungleColors.Fire.Darker(0.35f).Emissive(0.7f),
            canvas
        );
        tent.AddExtrusion(
            [new(-1.5f, 0.65f), new(0, 2.2f), new(1.5f, 0.65f), new(1.55f, 0.85f), new(0, 2.42f), new(-1.55f, 0.85f)],
            near: -0.35f,
            far: 3.2f,
            canvas.Darker(0.1f),
            canvas
        );
        return tent;
    }

    public static MeshBuilder BuildSupplies()
    {
        var crate = new MeshBuilder();
        crate.AddBox(new(-0.4f, 0, -0.4f), new(0.4f, 0.7f, 0.4f), Color.White.Times(0.9f), JungleAtlas.Planks);
        var (drum, paint) = (new MeshBuilder(), Color.Hex("3C78BC"));
        drum.AddLathe([new(0.3f, 0), new(0.3f, 0.9f), new(0, 0.9f)], segments: 8, paint, isFaceted: true);
        foreach (var bottom in (ReadOnlySpan<float>)[0, 0.28f, 0.57f, 0.86f])
            drum.AddLathe([new(0.32f, bottom), new(0.32f, bottom + 0.06f)], segments: 8, paint.Darker(0.3f));
        return new MeshBuilder().Add(crate).Add(crate, Pose.At(0.05f, 0.7f, 0, yaw: 25, scale: 0.75f)).Add(drum, Pose.At(0.1f, 0, -0.85f));
    }

    /// <summary>A red and white mast, 8 m high, with a dish and a beacon.</summary>
    public static MeshBuilder BuildRadioMast()
    {
        const int sections = 5;
        const float sectionHeight = 1.6f;
        var mast = new MeshBuilder();
        for (var section = 0; section < sections; section++)
            mast.AddLathe(
                [new(0.3f - section * 0.045f, section * sectionHeight), new(0.255f - section * 0.045f, (section + 1) * sectionHeight)],
                segments: 4,
                section % 2 == 0 ? JungleColors.Terracotta : Color.White
            );
        mast.AddBall(new(0, sections * sectionHeight, 0), new(0.2f), JungleColors.Blossoms[0].Emissive(0.9f), segments: 6, rings: 3);
        var dish = new MeshBuilder();
        dish.AddLathe(
            [new(0, -0.05f), new(0.95f, 0.3f), new(0.5f, 0.08f), new(0.06f, 0.02f), new(0, 0.8f)],
            segments: 10,
            Color.Hex("DCE4F4"),
            isFaceted: true
        );
        return mast.Add(dish, Pose.At(0.2f, 5, -0.35f, yaw: -30, pitch: -65));
    }

    /// <summary>A floatplane, 6.4 m in span, whose nose points to -z. The waterline is at y = 0.</summary>
    public static MeshBuilder BuildFloatplane()
    {
        var (paint, trim) = (Color.Hex("FFC02A"), JungleColors.Terracotta);
        var plane = new MeshBuilder();
        plane.AddBall(new(0, 1.5f, 0), new(0.62f, 0.62f, 2.3f), paint, segments: 10, rings: 6);
        plane.AddBall(new(0, 1.88f, -0.7f), new(0.46f, 0.4f, 0.8f), StreetColors.VehicleGlass, segments: 6, rings: 4);
        plane.AddBeveledBox(new(-3.2f, 2.2f, -0.7f), new(3.2f, 2.38f, 0.5f), bevel: 0.08f, trim);
        plane.AddBox(new(-0.06f, 1.5f, 1.7f), new(0.06f, 2.9f, 2.4f), trim);
        plane.AddBox(new(-1.1f, 1.65f, 1.8f), new(1.1f, 1.75f, 2.4f), trim);
        plane.AddBox(new(-0.08f, 0.7f, -2.38f), new(0.08f, 2.3f, -2.3f), StreetColors.Iron);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            plane.AddBall(new(side, 0.1f, -0.3f), new(0.3f, 0.28f, 1.9f), Color.White, segments: 6, rings: 4);
            plane.AddTube(
                [new(side, 0.2f, -0.4f), new(side * 0.4f, 1.3f, -0.4f), new(side * 2, 2.2f, -0.3f)],
                _ => 0.06f,
                segments: 3,
                StreetColors.Iron
            );
        }
        return plane.Sway(position => new(0, 0.04f, position.X * 0.02f));
    }
}

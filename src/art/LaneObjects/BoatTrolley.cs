using Talvo.Art.Modelling;

namespace Talvo.Art.LaneObjects;

/// <summary>Oncoming obstacle to avoid: a boat on a trolley.</summary>
public static class BoatTrolley
{
    private const float Half = 2;

    private static readonly Vector2[] Rib = [new(-0.6f, 1.05f), new(-0.5f, 0.6f), new(0, 0.42f), new(0.5f, 0.6f), new(0.6f, 1.05f)];

    public static MeshBuilder Build()
    {
        var trolley = new MeshBuilder();
        foreach (var z in (ReadOnlySpan<float>)[-1, 1])
        {
            trolley.AddBox(new(-0.5f, 0.2f, z - 0.09f), new(0.5f, 0.5f, z + 0.09f), LaneObjectColors.Steel);
            foreach (var x in (ReadOnlySpan<float>)[-0.5f, 0.42f])
                trolley.AddBeveledBox(new(x, 0, z - 0.2f), new(x + 0.1f, 0.4f, z + 0.2f), 0.09f, LaneObjectColors.Steel);
        }
        AddHull(trolley);
        trolley.AddBox(new(-0.03f, 0.9f, -0.2f), new(0.03f, 2.1f, -0.14f), Color.Hex("FAD29A"), hasTop: false);
        trolley.AddAvoidBoard(bottom: 0.62f, top: 1.84f, z: -Half - 0.12f);
        return trolley.Add(WarningLamp.Build(0.12f, LaneObjectAtlas.AvoidLamp), Pose.At(0, 1.84f, -Half - 0.08f));
    }

    /// <summary>The hull tapers towards both ends.</summary>
    private static void AddHull(MeshBuilder trolley)
    {
        const int sections = 6;
        for (var section = 0; section < sections; section++)
        for (var plank = 0; plank < Rib.Length - 1; plank++)
        {
            var (color, deep) = (plank is 0 or 3 ? Color.White : Color.Hex("2F9E97"), new Vector3(0, 0.9f, 0));
            trolley.AddPanel(
                PointAt(section, plank),
                PointAt(section + 1, plank),
                PointAt(section + 1, plank + 1),
                PointAt(section, plank + 1),
                color
            );
            if (plank == 1)
                trolley.AddPanel(
                    PointAt(section, 0) - deep * 0.2f,
                    PointAt(section, 4) - deep * 0.2f,
                    PointAt(section + 1, 4) - deep * 0.2f,
                    PointAt(section + 1, 0) - deep * 0.2f,
                    Color.Hex("D08A4E")
                );
        }

        static Vector3 PointAt(int section, int point)
        {
            var t = section / (float)sections * 2 - 1;
            var width = 0.12f + 0.88f * MathF.Sqrt(1 - t * t);
            return new(Rib[point].X * width, Rib[point].Y + 0.3f * t * t, t * Half);
        }
    }
}

/*
 * Assembles a balustrade from bottom and top rails, split into sections, with repeated balusters
 * between them and a pier centred on each end, so the piers reach 0.2 beyond the length.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Streets.Props;

/// <summary>A low stone balustrade along z from the origin, with a pier at each end.</summary>
public static class Balustrade
{
    private const float Height = 0.85f;
    private const float SectionLength = 2.5f;

    public static MeshBuilder Build(float length)
    {
        var balustrade = new MeshBuilder();
        var stone = StreetColors.PaleStone;
        foreach (var (from, to) in AxisAlignedShapes.Sections(0, length, SectionLength))
        {
            balustrade.AddBox(new(-0.13f, 0, from), new(0.13f, 0.12f, to), stone.Times(0.95f));
            balustrade.AddBox(new(-0.14f, Height - 0.14f, from), new(0.14f, Height, to), stone);
        }
        var baluster = new MeshBuilder();
        baluster.AddLathe([new(0.09f, 0.12f), new(0.05f, Height - 0.14f)], 4, stone, firstAngle: 45);
        // The limits keep balusters clear of the piers. A length of 2.5 gives four, at 0.45, 0.95,
        // 1.45 and 1.95; a length of 0.75 or less gives none.
        for (var z = 0.45f; z < length - 0.3f; z += 0.5f)
            balustrade.Add(baluster, Pose.At(0, 0, z));
        foreach (var z in (ReadOnlySpan<float>)[0, length])
            balustrade.AddBeveledBox(new(-0.2f, 0, z - 0.2f), new(0.2f, Height + 0.15f, z + 0.2f), 0.03f, stone);
        return balustrade;
    }
}

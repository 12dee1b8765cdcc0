using Talvo.Art.Modelling;

namespace Talvo.Art.Capital.Props;

/// <summary>Statues and fountains, centred on the origin.</summary>
public static class Monuments
{
    private static readonly Color Spray = Color.Hex("D8F2FF").Emissive(0.5f);

    public static MeshBuilder Statue(float plinthHeight)
    {
        const float width = 1.1f;
        const float slab = 0.25f;
        var statue = new MeshBuilder();
        statue.AddBlock(width + slab, width + slab, bottom: 0, top: 2 * slab, CapitalColors.Stone);
        statue.AddBox(
            new(-width / 2, 0, -width / 2),
            new(width / 2, plinthHeight, width / 2),
            Color.White,
            CapitalAtlas.Masonry.Part(0, 0, 0.4f, 0.75f),
            hasTop: false
        );
        statue.AddBlock(width + slab, width + slab, bottom: plinthHeight - slab, top: plinthHeight, CapitalColors.Stone);
        return statue.Add(WingedStatue.Build(), Pose.At(0, plinthHeight, 0));
    }

    /// <summary>A round basin with a bowl on a stem and jets of water.</summary>
    public static MeshBuilder Fountain(float radius)
    {
        const int segments = 12;
        const float rimHeight = 0.5f;
        const float rimWidth = 0.25f;
        var (bowlRadius, bowlHeight) = (radius * 0.5f, radius * 0.85f);
        var fountain = new MeshBuilder();
        fountain.AddLathe(
            [new(radius, 0), new(radius, rimHeight), new(radius - rimWidth, rimHeight)],
            segments,
            CapitalColors.Stone,
            isFaceted: true
        );
        fountain.AddLathe([new(radius - rimWidth, rimHeight), new(0, rimHeight)], segments, Color.Hex("6FC4E8").Emissive(0.35f));
        fountain.AddLathe(
            [
                new(bowlRadius * 0.4f, rimHeight),
                new(bowlRadius * 0.2f, bowlHeight * 0.75f),
                new(bowlRadius, bowlHeight),
                new(0, bowlHeight),
            ],
            segments: 8,
            CapitalColors.Stone
        );
        fountain.Add(Jet(height: radius), Pose.At(0, bowlHeight, 0));
        for (var arc = 0; arc < 6; arc++)
        {
            var stream = new MeshBuilder();
            stream.AddTube(
                [new(bowlRadius * 0.9f, bowlHeight, 0), new(radius * 0.68f, bowlHeight * 0.82f, 0), new(radius * 0.78f, rimHeight, 0)],
                t => 0.05f + 0.05f * t,
                segments: 3,
                Spray
            );
            fountain.Add(stream.Sway(_ => new(0.04f, 0, 0)), Pose.Turned(yaw: arc * 60));
        }
        return fountain;
    }

    /// <summary>A swaying plume of water.</summary>
    public static MeshBuilder Jet(float height)
    {
        var jet = new MeshBuilder();
        jet.AddLathe(
            [new(height * 0.16f, 0), new(height * 0.03f, height * 0.12f), new(height * 0.1f, height * 0.85f), new(0, height)],
            segments: 5,
            Spray
        );
        return jet.Sway(position => new(position.Y * 0.05f, position.Y * 0.08f, 0));
    }
}

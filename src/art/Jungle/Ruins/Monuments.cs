using Talvo.Art.Jungle.Textures;
using Talvo.Art.Modelling;

namespace Talvo.Art.Jungle.Ruins;

/// <summary>Free-standing stonework. Each piece stands on the origin and faces the runner.</summary>
public static class Monuments
{
    /// <summary>Height of a gate's opening; a flying agent and the camera pass below it.</summary>
    public const float GateClearance = 7;

    /// <summary>A glyph pillar, 1.5 m high, with a fire bowl.</summary>
    public static MeshBuilder BuildBrazier() => BuildPillar(width: 0.5f, height: 1.5f).Add(BuildFireBowl(), Pose.At(0, 1.5f, 0));

    public static MeshBuilder BuildFireBowl()
    {
        var flame = new MeshBuilder();
        flame.AddLathe([new(0.2f, 0.2f), new(0.25f, 0.38f), new(0.12f, 0.68f), new(0, 0.95f)], segments: 6, Color.White);
        for (var i = 0; i < flame.Vertices.Count; i++)
        {
            var height = (flame.Vertices[i].Position.Y - 0.2f) / 0.75f;
            flame.Vertices[i] = flame.Vertices[i] with { Color = Color.Hex("FFE27A").Mix(Color.Hex("FF5A1C"), height).Emissive(1) };
        }
        var bowl = flame.Sway(position => new((position.Y - 0.2f) * 0.16f, 0, 0));
        bowl.AddLathe([new(0.14f, 0), new(0.34f, 0.24f), new(0, 0.24f)], segments: 6, JungleColors.DarkJade, isFaceted: true);
        return bowl;
    }

    /// <summary>A square pillar with glyphs on its sides and a capstone.</summary>
    public static MeshBuilder BuildPillar(float width, float height)
    {
        var pillar = new MeshBuilder();
        var (half, cap) = (width / 2, width * 0.22f);
        var drums = Math.Max(1, (int)MathF.Round(height / (3 * width)));
        var drumHeight = (height - cap) / drums;
        for (var drum = 0; drum < drums; drum++)
            pillar.AddBox(
                new(-half, drum * drumHeight, -half),
                new(half, (drum + 1) * drumHeight, half),
                Color.White,
                JungleAtlas.Glyphs,
                hasTop: false
            );
        pillar.AddBox(new(-half * 1.25f, height - cap, -half * 1.25f), new(half * 1.25f, height, half * 1.25f), JungleColors.Coping);
        return pillar;
    }

    /// <summary>A guardian's head on a plinth, 2 m wide and 2.9 m high.</summary>
    public static MeshBuilder BuildHead()
    {
        const float chin = 0.4f;
        const float crown = 2.5f;
        var head = new MeshBuilder();
        head.AddBox(new(-1.1f, 0, -1), new(1.1f, chin, 1), Color.White, JungleAtlas.Masonry.Part(0, 0, 0.5f, 0.125f));
        head.AddBox(new(-0.95f, chin, -0.8f), new(0.95f, crown, 0.8f), Color.White, JungleAtlas.Masonry.Part(0, 0, 0.4f, 0.5f));
        head.Add(BuildMask(width: 2, height: crown - chin), Pose.At(0, chin, -0.85f));
        head.AddBeveledBox(new(-1.1f, crown, -1), new(1.1f, crown + 0.4f, 0.9f), bevel: 0.12f, JungleColors.Moss);
        return head;
    }

    /// <summary>The guardian's face as a relief that bulges towards the runner.</summary>
    public static MeshBuilder BuildMask(float width, float height)
    {
        var mask = new MeshBuilder();
        mask.AddPanel(
            new(-width / 2, 0, 0),
            new(width / 2, 0, 0),
            new(width / 2, height, 0),
            new(-width / 2, height, 0),
            Color.White,
            JungleAtlas.Mask,
            columns: 4
        );
        mask.Displace(position => new(0, 0, (position.X * position.X / width - width / 4) * 0.3f));
        return mask;
    }

    /// <summary>Two pillars beside the road and a lintel with a frieze.</summary>
    public static MeshBuilder BuildGate(float clearance = GateClearance)
    {
        const float pillarX = 3.3f;
        var gate = new MeshBuilder();
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            gate.Add(BuildPillar(width: 1.1f, clearance), Pose.At(side * pillarX, 0, 0));
        return gate.Add(BuildLintel(halfWidth: pillarX + 1), Pose.At(0, clearance, 0));
    }

    /// <summary>A gate with a mask and fire bowls on its lintel.</summary>
    public static MeshBuilder BuildGreatGate()
    {
        const float top = GateClearance + 1.3f;
        var gate = BuildGate().Add(BuildHead(), Pose.At(0, top - 0.4f, 0.3f));
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            gate.Add(BuildFireBowl(), Pose.At(side * 3.5f, top, 0, scale: 1.7f));
        return gate;
    }

    private static MeshBuilder BuildLintel(float halfWidth)
    {
        const float height = 1.05f;
        const float halfDepth = 0.6f;
        var lintel = new MeshBuilder();
        lintel.AddBeveledBox(new(-halfWidth, 0, -halfDepth), new(halfWidth, height, halfDepth), bevel: 0.06f, JungleColors.Stone);
        lintel.Add(
            Walls.BuildFront(-halfWidth, halfWidth, height, JungleAtlas.Frieze, tileLength: halfWidth),
            Pose.At(0, 0, -halfDepth - 0.05f)
        );
        lintel.AddBox(
            new(-halfWidth - 0.2f, height, -halfDepth - 0.2f),
            new(halfWidth + 0.2f, height + 0.25f, halfDepth + 0.2f),
            JungleColors.Moss
        );
        return lintel;
    }
}

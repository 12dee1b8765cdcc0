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
        var flame = BuildFlame();
        var bowl = new MeshBuilder()
            .Add(flame, Pose.Turned(yaw: 35))
            .Add(flame, Pose.Turned(yaw: -35))
            .Sway(position => new((position.Y - 0.2f) * 0.16f, 0, 0));
        bowl.AddLathe([new(0.14f, 0), new(0.34f, 0.24f), new(0, 0.24f)], segments: 6, JungleColors.DarkJade, isFaceted: true);
        return bowl;
    }

    /// <summary>A flat flame that faces the runner, pale in the middle and red at its tips.</summary>
    private static MeshBuilder BuildFlame()
    {
        ReadOnlySpan<Vector2> outline =
        [
            new(-0.12f, 0.16f),
            new(0.12f, 0.16f),
            new(0.25f, 0.38f),
            new(0.21f, 0.68f),
            new(0.1f, 0.54f),
            new(0.03f, 1.1f),
            new(-0.08f, 0.64f),
            new(-0.18f, 0.82f),
            new(-0.25f, 0.4f),
        ];
        var flame = new MeshBuilder();
        var core = AddVertex(new(0, 0.36f), Color.Hex("FFEE9A"));
        foreach (var point in outline)
            AddVertex(point, Color.Hex("FFAE30").Mix(Color.Hex("FF4A14"), point.Y));
        for (var i = 0; i < outline.Length; i++)
            flame.AddTriangle(core, core + 1 + i, core + 1 + (i + 1) % outline.Length);
        return flame;

        int AddVertex(Vector2 position, Color color) => flame.AddVertex(new(position, 0), -Vector3.UnitZ, color.Emissive(1));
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
        head.AddMossyLedge(new(-1.1f, crown, -1), new(1.1f, crown + 0.4f, 0.9f));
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
        lintel.AddMossyLedge(new(-halfWidth - 0.2f, height, -halfDepth - 0.2f), new(halfWidth + 0.2f, height + 0.25f, halfDepth + 0.2f));
        return lintel;
    }
}

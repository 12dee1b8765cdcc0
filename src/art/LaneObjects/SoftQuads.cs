using Talvo.Art.Modelling;

namespace Talvo.Art.LaneObjects;

/// <summary>Transparent quads textured from <see cref="SoftSpriteAtlas"/>. Vertex alpha is opacity.</summary>
public static class SoftQuads
{
    /// <summary>Slightly above the road to avoid z-fighting.</summary>
    private const float ShadowHeight = 0.015f;

    /// <summary>
    /// Offset of a shadow in x and z per metre of height above the ground. It matches the sun direction of the baked street light.
    /// </summary>
    private static readonly Vector2 CastPerMetre = new(-0.49f, 0.47f);

    /// <summary>
    /// Builds a soft contact shadow around the base of a box and, if the box has a height, the shadow that it casts away from the sun.
    /// </summary>
    /// <param name="bottom">Height of the underside, for a box on thin posts.</param>
    public static MeshBuilder BoxShadow(float width, float depth, float height = 0, float bottom = 0)
    {
        var color = LaneObjectColors.Shadow.Fade(0.62f);
        var shadow = Horizontal(-0.10f, 0.14f, width * 1.75f, depth * 1.9f, ShadowHeight, SoftSpriteAtlas.BoxShadow, color);
        if (height > 0)
            AddCastShadow(shadow, width, depth, CastPerMetre * bottom, CastPerMetre * height, color);
        return shadow;
    }

    public static MeshBuilder RoundShadow(float width, float depth, float strength) =>
        Horizontal(-0.04f, 0.05f, width, depth, ShadowHeight, SoftSpriteAtlas.RoundShadow, LaneObjectColors.Shadow.Fade(strength));

    /// <summary>The shadow of a limb between two joints. It gets lighter with the limb's height above the ground.</summary>
    public static MeshBuilder LimbShadow(Vector3 from, Vector3 to, float width)
    {
        var (middle, way) = ((from + to) / 2, new Vector2(to.X - from.X, to.Z - from.Z));
        var color = LaneObjectColors.Shadow.Fade(0.85f / (1 + 2 * middle.Y));
        var quad = Horizontal(0, 0, width, way.Length() + width, ShadowHeight, SoftSpriteAtlas.RoundShadow, color);
        var (x, z) = (middle.X + CastPerMetre.X * middle.Y, middle.Z + CastPerMetre.Y * middle.Y);
        return new MeshBuilder().Add(quad, Pose.At(x, 0, z, yaw: float.RadiansToDegrees(MathF.Atan2(way.X, way.Y))));
    }

    /// <summary>The 2.6 m beam of light around loot, with a ring on the ground.</summary>
    public static MeshBuilder LootBeam()
    {
        var beam = new MeshBuilder();
        beam.Add(Horizontal(0, 0, 1.5f, 1.1f, 0.03f, SoftSpriteAtlas.Ring, Color.Hex("CFFAFF").Fade(0.9f)));
        beam.Add(Vertical(0, 0, 0.06f, 1.25f, 2.6f, SoftSpriteAtlas.Beam, LaneObjectColors.Forward.Fade(0.75f)));
        beam.Add(Vertical(0, 0.02f, 0.05f, 1.9f, 1.9f, SoftSpriteAtlas.Glow, Color.Hex("BFF8FF").Fade(0.65f)));
        beam.Add(Vertical(0.38f, 1.15f, -0.2f, 0.34f, 0.34f, SoftSpriteAtlas.Twinkle, Color.White));
        beam.Add(Vertical(-0.38f, 0.50f, -0.2f, 0.24f, 0.24f, SoftSpriteAtlas.Twinkle, Color.White));
        return beam;
    }

    /// <summary>An upright ink-blue disc with a bright rim, centred on the origin. It sets a pale pickup off against the road.</summary>
    public static MeshBuilder Backing(float size)
    {
        var shade = Vertical(0, -size * 0.62f, 0.01f, size * 1.24f, size * 1.24f, SoftSpriteAtlas.RoundShadow, Color.Hex("13204A"));
        // Two layers of the soft sprite make the disc nearly opaque.
        return new MeshBuilder()
            .Add(shade)
            .Add(shade)
            .Add(Vertical(0, -size / 2, 0, size, size, SoftSpriteAtlas.Ring, LaneObjectColors.Forward));
    }

    /// <summary>Adds a quad that covers the cast shadow of a box, given the shadow offsets of its bottom and its top.</summary>
    private static void AddCastShadow(MeshBuilder mesh, float width, float depth, Vector2 ofBottom, Vector2 ofTop, Color color)
    {
        // Enlarges the quad, because the soft border of the sprite lies outside the shadow's outline.
        const float border = 1.75f;
        var length = ofTop.Y - ofBottom.Y;
        // The deeper the box, the less its shadow is skewed.
        var near = new Vector2(float.Lerp(ofBottom.X, ofTop.X, depth / (depth + length)), ofBottom.Y - depth / 2);
        var far = new Vector2(ofTop.X, ofTop.Y + depth / 2);
        var (center, reach) = ((near + far) / 2, (far - near) / 2 * border);
        var (start, end, side) = (center - reach, center + reach, width / 2 * border);
        mesh.AddPanel(
            new(start.X - side, ShadowHeight, start.Y),
            new(start.X + side, ShadowHeight, start.Y),
            new(end.X + side, ShadowHeight, end.Y),
            new(end.X - side, ShadowHeight, end.Y),
            color,
            SoftSpriteAtlas.BoxShadow
        );
    }

    private static MeshBuilder Horizontal(float x, float z, float width, float depth, float height, UvArea sprite, Color color)
    {
        var mesh = new MeshBuilder();
        var (left, right, near, far) = (x - width / 2, x + width / 2, z - depth / 2, z + depth / 2);
        mesh.AddPanel(new(left, height, near), new(right, height, near), new(right, height, far), new(left, height, far), color, sprite);
        return mesh;
    }

    private static MeshBuilder Vertical(float x, float bottom, float z, float width, float height, UvArea sprite, Color color)
    {
        var mesh = new MeshBuilder();
        var (left, right, top) = (x - width / 2, x + width / 2, bottom + height);
        mesh.AddPanel(new(left, bottom, z), new(right, bottom, z), new(right, top, z), new(left, top, z), color, sprite);
        return mesh;
    }
}

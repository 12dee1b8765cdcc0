/*
 * Pairs a shader with a set of uniform values and stores the main texture, the keywords and each
 * texture's scale and offset as entries in that set. Changing any of these goes through Values and
 * so raises its version. Scale and offset share one vector, so each setter reads the current
 * vector and replaces only its own half.
 */
using System.Numerics;

namespace Stage;

/// <summary>A shader with its uniform values.</summary>
public sealed class Material : StageObject
{
    public static readonly ShaderId MainTextureId = "_MainTex";
    private static readonly Dictionary<ShaderId, ShaderId> ScaleOffsetIds = [];

    public Material(Shader shader) => Shader = shader;

    private Material() => Shader = null!;

    public Shader Shader { get; set; }

    [field: Authored]
    public ShaderValues Values { get; } = new();

    public Texture? MainTexture
    {
        get => Values.GetTexture(MainTextureId);
        set => Values.Set(MainTextureId, value);
    }

    public Vector2 GetOffset(ShaderId texture)
    {
        var scaleOffset = GetScaleOffset(texture);
        return new(scaleOffset.Z, scaleOffset.W);
    }

    public void SetOffset(ShaderId texture, Vector2 offset) =>
        Values.Set(ScaleOffsetIdOf(texture), GetScaleOffset(texture) with { Z = offset.X, W = offset.Y });

    public void SetScale(ShaderId texture, Vector2 scale) =>
        Values.Set(ScaleOffsetIdOf(texture), GetScaleOffset(texture) with { X = scale.X, Y = scale.Y });

    public void SetKeyword(string keyword, bool on) => Values.Set(keyword, on ? 1 : 0);

    /// <summary>
    /// Without an entry the result is scale 1 and offset 0, so SetOffset on a new material does not
    /// collapse the scale.
    /// </summary>
    private Vector4 GetScaleOffset(ShaderId texture) =>
        Values.TryGet(ScaleOffsetIdOf(texture), out var value) ? value.Numbers : new(1, 1, 0, 0);

    /// <summary>Returns the id of the uniform that holds a texture's scale and offset.</summary>
    private static ShaderId ScaleOffsetIdOf(ShaderId texture)
    {
        // The name is built only on the first request for a texture: "_MainTex" gives
        // "_MainTex_ST".
        if (!ScaleOffsetIds.TryGetValue(texture, out var scaleOffset))
            ScaleOffsetIds[texture] = scaleOffset = texture.Name + "_ST";
        return scaleOffset;
    }
}

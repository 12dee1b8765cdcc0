using System.Numerics;

namespace Stage;

/// <summary>A shader with its uniform values.</summary>
public sealed class Material : StageObject
{
    internal static readonly ShaderId MainTextureId = "_MainTex";
    private static readonly Dictionary<ShaderId, ShaderId> Placings = [];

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
        var placing = GetPlacing(texture);
        return new(placing.Z, placing.W);
    }

    public void SetOffset(ShaderId texture, Vector2 offset) =>
        Values.Set(PlacingOf(texture), GetPlacing(texture) with { Z = offset.X, W = offset.Y });

    public Vector2 GetScale(ShaderId texture)
    {
        var placing = GetPlacing(texture);
        return new(placing.X, placing.Y);
    }

    public void SetScale(ShaderId texture, Vector2 scale) =>
        Values.Set(PlacingOf(texture), GetPlacing(texture) with { X = scale.X, Y = scale.Y });

    public void SetKeyword(string keyword, bool on) => Values.Set(keyword, on ? 1 : 0);

    private Vector4 GetPlacing(ShaderId texture) => Values.TryGet(PlacingOf(texture), out var value) ? value.Numbers : new(1, 1, 0, 0);

    /// <summary>Returns the id of the uniform that holds a texture's scale and offset.</summary>
    private static ShaderId PlacingOf(ShaderId texture)
    {
        if (!Placings.TryGetValue(texture, out var placing))
            Placings[texture] = placing = texture.Name + "_ST";
        return placing;
    }
}

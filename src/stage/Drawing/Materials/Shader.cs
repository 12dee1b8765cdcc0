namespace Stage;

/// <summary>How surfaces are drawn: one or more passes. Meshes use the first; <see cref="Graphics.Copy"/> names one.</summary>
public sealed class Shader : StageObject
{
    private bool? _isBent;

    public static ShaderValues Globals { get; } = new();

    [field: Authored]
    public List<ShaderPass> Passes { get; } = [];

    /// <summary>Lower is drawn first, among the solid as among the blended. Where it is equal, the distance decides.</summary>
    public int Order { get; set; }

    internal bool IsBlended => Passes.Count > 0 && Passes[0].Blending != Blending.None;

    /// <summary>Whether it follows the bend of the world.</summary>
    internal bool IsBent => _isBent ??= Passes.Count > 0 && Passes[0].Uniforms.Any(uniform => uniform.Id == WorldBend.OffsetId);

    public static Shader? Find(string name) => PackedResources.Load<Shader>("shaders/" + name);

    internal override void OnReleased() => DrawWorld.Device?.Free(this);
}

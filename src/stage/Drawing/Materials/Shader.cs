namespace Stage;

/// <summary>One or more shader passes. Meshes use the first; <see cref="Graphics.Blit"/> can select another.</summary>
public sealed class Shader : StageObject
{
    private bool? _isBent;
    private bool? _isInstanced;

    public static ShaderValues Globals { get; } = new();

    [field: Authored]
    public List<ShaderPass> Passes { get; } = [];

    /// <summary>
    /// Lower orders are drawn first, within both the opaque and the transparent queue. Equal orders are sorted by distance.
    /// </summary>
    public int Order { get; set; }

    internal bool IsTransparent => Passes.Count > 0 && Passes[0].Blending != Blending.None;

    /// <summary>Whether the shader applies the curved-world offset.</summary>
    internal bool IsBent => _isBent ??= Passes.Count > 0 && Passes[0].Uniforms.Any(uniform => uniform.Id == WorldBend.OffsetId);

    /// <summary>Whether the shader reads <see cref="DrawItem.Copies"/>.</summary>
    internal bool IsInstanced => _isInstanced ??= Passes.Count > 0 && Passes[0].Source.Contains("uCopies");

    public static Shader? Find(string name) => PackedResources.Load<Shader>("shaders/" + name);

    internal override void OnReleased() => RenderWorld.Device?.Free(this);
}

using System.Numerics;

namespace Stage;

/// <summary>One draw call.</summary>
/// <param name="Overrides">Take precedence over the material's values.</param>
/// <param name="World">The local-to-world matrix.</param>
/// <param name="Bones">Skinning matrices, used instead of the world matrix. Null for rigid meshes.</param>
public readonly record struct DrawItem(Mesh Mesh, Material Material, ShaderValues? Overrides, Matrix4x4 World, Matrix4x4[]? Bones)
{
    /// <summary>The size of the uniform array "uCopies" in shaders that support instancing.</summary>
    public const int MaxCopies = 31;

    /// <summary>World matrices of further instances of the mesh. Valid only during the draw call.</summary>
    public ReadOnlyMemory<Matrix4x4> Copies { get; init; }
}

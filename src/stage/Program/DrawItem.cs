using System.Numerics;

namespace Stage;

/// <summary>One thing to draw.</summary>
/// <param name="Overrides">Go before the values of the material.</param>
/// <param name="World">Takes the corners of the mesh into the world.</param>
/// <param name="Bones">The same for each bone of a figure, whose corners follow those instead. Null for all else.</param>
public readonly record struct DrawItem(Mesh Mesh, Material Material, ShaderValues? Overrides, Matrix4x4 World, Matrix4x4[]? Bones);

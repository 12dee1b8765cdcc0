using System.Numerics;

namespace Stage;

/// <summary>One value with its name: a texture, or up to four numbers.</summary>
[Authored]
internal record struct ShaderValue(ShaderId Id, Vector4 Numbers, Texture? Texture);

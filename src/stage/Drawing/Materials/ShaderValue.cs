using System.Numerics;

namespace Stage;

/// <summary>A uniform's value: a texture or up to four numbers.</summary>
[Authored]
internal record struct ShaderValue(ShaderId Id, Vector4 Numbers, Texture? Texture);

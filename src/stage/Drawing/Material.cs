/*
 * Declares the signatures of a material, with no logic behind them: a shader, its uniform values,
 * a main texture, a scale and an offset for each texture id, and keywords switched by name.
 */
#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class Material : StageObject
{
    public Material(Shader shader) { }

    public Shader Shader { get; set; }
    public ShaderValues Values { get; }
    public Texture? MainTexture { get; set; }

    public Vector2 GetOffset(ShaderId texture) => throw null!;

    public void SetKeyword(string keyword, bool on) => throw null!;

    public void SetOffset(ShaderId texture, Vector2 offset) => throw null!;

    public Vector2 GetScale(ShaderId texture) => throw null!;

    public void SetScale(ShaderId texture, Vector2 scale) => throw null!;
}

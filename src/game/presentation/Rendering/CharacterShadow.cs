using System.Numerics;
using Stage;

namespace Talvo.Rendering;

/// <summary>Passes the position and texture of the runner's shadow to the shaders.</summary>
public class CharacterShadow : Script
{
    private static readonly ShaderId PositionId = "_CharacterPos";
    private static readonly ShaderId TextureId = "_CharacterShadowTex";

    public Texture? shadowTex;

    public void SetTexture(Texture? texture) => Shader.Globals.Set(TextureId, shadowTex = texture);

    protected override void OnAwake() => SetTexture(shadowTex);

    protected override void OnLateFrame() => Shader.Globals.Set(PositionId, new Vector4(Transform.Position, 0));
}

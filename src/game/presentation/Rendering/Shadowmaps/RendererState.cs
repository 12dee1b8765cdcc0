using System.Numerics;
using Stage;

namespace Talvo.Rendering;

/// <summary>The shader values that a <see cref="ShadowmapSetter"/> last passed to one of its renderers.</summary>
public sealed class RendererState(Transform? thisTransfrom, Vector4 shadowSetterVars, Vector4 uvProperties, Texture? texture)
{
    /// <summary>Null if the renderer is missing.</summary>
    public readonly Transform? thisTransfrom = thisTransfrom;
    public Vector4 shadowSetterVars = shadowSetterVars;
    public Vector4 UvProperties = uvProperties;
    public Texture? texture = texture;
}

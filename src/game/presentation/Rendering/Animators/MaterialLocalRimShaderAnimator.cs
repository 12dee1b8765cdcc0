using System.Numerics;
using Stage;

namespace Talvo.Rendering;

/// <summary>Turns the rim light of a renderer with its object.</summary>
public sealed class MaterialLocalRimShaderAnimator : Script
{
    private static readonly ShaderId _shaderProperty = "_LightPos";

    /// <summary>In the object's local space.</summary>
    [Authored]
    internal Vector3 _lightDirection;

    private Material _rimShaded = null!;

    protected override void OnAwake() => _rimShaded = SceneObject.Get<Renderer>()!.Material!;

    protected override void OnFrame() =>
        _rimShaded.Values.Set(_shaderProperty, new Vector4(Vector3.Transform(_lightDirection, Transform.Rotation), 0));
}

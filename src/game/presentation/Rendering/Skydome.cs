using System.Numerics;
using Korvat.Core;
using Stage;

namespace Talvo.Rendering;

/// <summary>What stands in the sky. It goes with the camera and turns while the way bends.</summary>
public class Skydome : Script
{
    private const float StepTime = 1 / 60f;

    /// <summary>Degrees for each step of a sixtieth of a second, metre of travel and metre of bend.</summary>
    public float rotationSpeedMultiplier = 0.5f;

    private ShaderCurve? _curve;
    private Vector3 _previousPosition;
    private float _turn;

    public Camera? TargetCamera { get; set; }

    public void SetTexture(Texture? texture)
    {
        if (texture is not null && SceneObject.Get<MeshRenderer>()?.Material is { } material)
            material.MainTexture = texture;
    }

    protected override void OnStart() => _curve = ServiceLocator.Find<ShaderCurve>();

    protected override void OnLateFrame()
    {
        if (!TargetCamera.Exists())
            return;
        Transform.Position = TargetCamera.Transform.Position with { Y = Transform.Position.Y };
        var bend = _curve?.GetOffsets() ?? default;
        _turn -= rotationSpeedMultiplier * Vector3.Distance(Transform.Position, _previousPosition) * StepTime * (bend.X + bend.Z);
        Transform.LocalEulerAngles = new(0, _turn, 0);
        _previousPosition = Transform.Position;
    }
}

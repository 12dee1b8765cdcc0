using System.Numerics;
using Korvat.Core;
using Stage;

namespace Talvo.Rendering;

/// <summary>Follows the camera and rotates the sky with the world curvature, to suggest a long bend.</summary>
public class Skydome : Script
{
    private const float StepTime = 1 / 60f;

    /// <summary>Degrees per second for each metre of travel and of curvature.</summary>
    public float rotationSpeedMultiplier = 0.5f;

    private ShaderCurve? _curve;
    private Vector3 _previousPosition;

    public Camera? TargetCamera { get; set; }

    /// <summary>Replaces the texture of the current sky material.</summary>
    public void SetTexture(Texture? texture)
    {
        if (texture is not null && Graphics.SkyMaterial is { } sky)
            sky.MainTexture = texture;
    }

    protected override void OnStart() => _curve = ServiceLocator.Find<ShaderCurve>();

    protected override void OnFrame()
    {
        if (!TargetCamera.Exists())
            return;
        Transform.Position = TargetCamera.Transform.Position with { Y = Transform.Position.Y };
        var bend = _curve?.GetOffsets() ?? default;
        var distance = Vector3.Distance(Transform.Position, _previousPosition);
        Graphics.SkyRotation -= rotationSpeedMultiplier * distance * StepTime * (bend.X + bend.Z);
        _previousPosition = Transform.Position;
    }
}

using System.Numerics;
using Korvat.Core;
using Stage;

namespace Talvo.Rendering;

/// <summary>Turns the sky while the way bends, as if one ran through a long curve. It goes with its camera.</summary>
public class Skydome : Script
{
    private const float StepTime = 1 / 60f;

    /// <summary>Degrees for each metre of travel and of bend, in each second.</summary>
    public float rotationSpeedMultiplier = 0.5f;

    private ShaderCurve? _curve;
    private Vector3 _previousPosition;

    public Camera? TargetCamera { get; set; }

    /// <summary>Shows another picture in the sky of the present mood.</summary>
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
        var way = Vector3.Distance(Transform.Position, _previousPosition);
        Graphics.SkyTurn -= rotationSpeedMultiplier * way * StepTime * (bend.X + bend.Z);
        _previousPosition = Transform.Position;
    }
}

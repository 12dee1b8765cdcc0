using System.Numerics;
using Korvat.Core;
using Korvat.Util;
using Stage;
using Talvo.Rendering;

namespace Talvo.Track;

/// <summary>Plays a clip once when the camera comes within range. Until then the first frame of the default clip is shown.</summary>
public class DistanceTrigger : Script
{
    public float Distance = 100;
    public ClipPlayer? l_animation;
    public AnimationClip? clip;

    private Transform? _camera;
    private bool wasPlayed;

    protected override void OnEnabled() => l_animation?.Rewind();

    protected override void OnStart() => _camera = (ServiceLocator.Find<QualityManager>()?.GetGameCamera() ?? Camera.Main)?.Transform;

    protected override void OnFrame()
    {
        if (wasPlayed || !_camera.Exists() || Vector3.DistanceSquared(_camera.Position, Transform.Position) >= Distance * Distance)
            return;
        wasPlayed = true;
        l_animation?.Play(clip?.Name);
    }

    /// <summary>Resets the trigger, because its road is pooled.</summary>
    protected override void OnDisabled()
    {
        l_animation?.Rewind();
        wasPlayed = false;
    }
}

using Stage;

namespace Talvo.Character;

/// <summary>Turns an object about the vertical axis with a swipe, and lets it ease back afterwards.</summary>
public class SwipeRotator : SwipeArea
{
    public Transform targetTransform = null!;

    /// <summary>Degrees for a swipe across the whole window.</summary>
    public float rotationAmount = 360;
    private float _rotOffset;
    private float _rot;

    public override void Tick(float dt)
    {
        if (TrackPointer())
            _rotOffset = _rot;
        _rot = IsSwiping ? _rotOffset - rotationAmount * Travel : Geometry.Lerp(_rot, -_rot, dt);
        targetTransform.LocalEulerAngles = new(0, _rot, 0);
    }
}

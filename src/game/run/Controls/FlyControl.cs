using System.Numerics;

namespace Talvo.Character;

/// <summary>Controls the runner in flight. Changes made by road triggers last until the end of the road.</summary>
public interface FlyControl : IControl
{
    void ResetOffset();

    /// <summary>Sets the target position relative to the track position.</summary>
    void SetOffset(Vector3 offset);
    void ResetSpeed();

    /// <summary>The vertical and horizontal speeds are added to the current ones.</summary>
    void SetSpeed(float Speed, float verticalSpeed, float horizontalSpeed);

    /// <summary>Sets whether landing is postponed.</summary>
    void PreventFromEnd(bool doNotEnd);

    /// <inheritdoc cref="CharacterControl.RoadTriggerLaneConstraint"/>
    void RoadTriggerLaneConstraint(bool isConstraint);
}

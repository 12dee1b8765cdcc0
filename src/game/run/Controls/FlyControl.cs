using System.Numerics;

namespace Talvo.Character;

/// <summary>Flies the runner above the track. The road may change how he flies; at its end all is as before.</summary>
public interface FlyControl : IControl
{
    void ResetOffset();

    /// <summary>Where he flies to, seen from his place on the track.</summary>
    void SetOffset(Vector3 offset);
    void ResetSpeed();

    /// <summary>The speeds up and to the side are added to those of the moment.</summary>
    void SetSpeed(float Speed, float verticalSpeed, float horizontalSpeed);

    /// <summary>Whether the flight must go on for now.</summary>
    void PreventFromEnd(bool doNotEnd);

    /// <inheritdoc cref="CharacterControl.RoadTriggerLaneConstraint"/>
    void RoadTriggerLaneConstraint(bool isConstraint);
}

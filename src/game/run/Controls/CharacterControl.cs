using Talvo.Track;

namespace Talvo.Character;

/// <summary>Controls the runner on foot.</summary>
public interface CharacterControl : IControl
{
    /// <summary>While true, obstacles do not kill the runner.</summary>
    bool Invulnerable { get; set; }
    SideCollisionType SideCollision { get; set; }

    /// <summary>Seconds of protection after a revive and after a flight.</summary>
    float DefaultProtectionTime { get; set; }

    /// <summary>Handles a death trigger on the road. Returns false if the runner survives.</summary>
    bool HandleDeathTrigger(RoadTrigger trigger);

    /// <summary>Protects the runner until <see cref="StopProtection"/> is called.</summary>
    void StartProtection();
    void StopProtection();

    /// <summary>Protects the runner for the given number of seconds.</summary>
    void Protection(float duration);
    void ResetSideCollision();

    /// <summary>Sets whether a road trigger overrides the enabled lanes until the next road.</summary>
    void RoadTriggerLaneConstraint(bool isConstraint);
}

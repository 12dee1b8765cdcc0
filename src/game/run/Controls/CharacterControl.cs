using Talvo.Track;

namespace Talvo.Character;

/// <summary>Moves the runner on foot.</summary>
public interface CharacterControl : IControl
{
    /// <summary>Obstacles do not kill him.</summary>
    bool Invulnerable { get; set; }
    SideCollisionType SideCollision { get; set; }

    /// <summary>Seconds of protection after a revive and after a flight.</summary>
    float DefaultProtectionTime { get; set; }

    /// <summary>The road kills here. False when he has escaped.</summary>
    bool HandleDeathTrigger(RoadTrigger trigger);

    /// <summary>Until it is stopped.</summary>
    void StartProtection();
    void StopProtection();

    /// <summary>For so many seconds.</summary>
    void Protection(float duration);
    void ResetSideCollision();

    /// <summary>Whether the road says which lanes are open, until the next road.</summary>
    void RoadTriggerLaneConstraint(bool isConstraint);
}

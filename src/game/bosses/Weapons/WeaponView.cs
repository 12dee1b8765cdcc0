using Stage;

namespace Talvo.Bosses;

/// <summary>The scene object of a weapon.</summary>
public interface WeaponView
{
    Action? TargetLocked { get; set; }
    SceneObject SceneObject { get; }

    /// <summary>The point at which attacks start.</summary>
    Transform ShootTransform { get; }

    Task Targeting(WeaponTarget target);
    Task StopTargeting();
    Task Activate();
    Task Deactivate();
    Task PreShootEffect();
    Task PostShootEffect();
    Task Shoot();
    void OnUpdate(float deltaTime);
    void Destroy();
    void ResetView();
}

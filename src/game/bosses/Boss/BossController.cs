using Stage;
using Talvo.Cameras;
using Talvo.Track;

namespace Talvo.Bosses;

/// <summary>The boss of a fight: its position, state, weapons and health. It is initialized once and activated for each fight.</summary>
public interface BossController
{
    PathTransform pathTransform { get; }

    /// <summary>The child of <see cref="pathTransform"/> that carries the view.</summary>
    Transform transform { get; }

    /// <summary>Null before <see cref="Init"/>.</summary>
    WeaponTarget? Target { get; }

    /// <inheritdoc cref="Target"/>
    BossView? View { get; }

    /// <summary>Carries over from one fight to the next.</summary>
    BossState State { get; }
    Action<BossState>? OnBossStateChanged { set; }
    Action? OnBossChargedUp { set; }
    float MaxHealth { get; set; }
    float CurrentHealt { get; }

    /// <summary>The rate at which the boss leans into a move; 0 keeps it upright.</summary>
    float BlendStrength { get; set; }

    /// <summary>Metres of road that one charge takes.</summary>
    float ChargeDistance { get; set; }

    /// <summary>From 0 to 1.</summary>
    float ChargeProgress { get; }
    bool IsCharging { get; }

    void StartCharging();
    void Discharge();
    void Init(PathTransform characterPathTransform, CameraManagerBase cameraManager);
    Task ChangeToAttackCamera();
    Task ChangeToNormalCamera();
    void Activate();
    void Update(float deltatime);
    void Deactivate();

    /// <summary>Returns true if the shot hit.</summary>
    Task<bool> PrimaryAttack(WeaponTarget? target);

    /// <summary>Shows the shot through the attack camera, and returns true if it hit.</summary>
    Task<bool> SecondaryAttack(WeaponTarget? target);

    /// <summary>Takes one health point.</summary>
    Task ApplyHit();
    void ResetPosition();
    void Destroy();
}

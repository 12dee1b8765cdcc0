/*
 * Changes the boss's state when it touches a road trigger, and measures the charge of the
 * secondary weapon by the road the boss covers. TriggerEnter swaps weapons, starts the move and
 * then reports the state through OnBossStateChanged, whose listener decides whether to call
 * StartCharging or Discharge. While IsCharging is true, Update calls UpdateChargeDistance, which
 * raises OnBossChargedUp when the charge is full.
 */
using Korvat.Utils;
using Stage;
using Talvo.Track;

namespace Talvo.Bosses;

/// <content>State changes and the charge of the secondary weapon.</content>
public partial class TalvoBossController
{
    private float _currentChargeDistance;

    /// <summary>The farthest track position counted into the charge. The road where the charge began is removed meanwhile.</summary>
    private (Road? Road, float Distance) _chargedUpTo;

    public BossState State { get; private set; }
    public Action<BossState>? OnBossStateChanged { private get; set; }
    public Action? OnBossChargedUp { private get; set; }
    public float ChargeDistance { get; set; }
    /// <summary>
    /// Without a charge distance the progress is 0, which avoids a division by zero.
    /// </summary>
    public float ChargeProgress => ChargeDistance == 0 ? 0 : MathF.Min(_currentChargeDistance / ChargeDistance, 1);
    public bool IsCharging { get; private set; }

    private (Road? Road, float Distance) TrackPosition => (pathTransform.Road, pathTransform.GetDistanceOnRoad());

    public void StartCharging() => (IsCharging, _currentChargeDistance, _chargedUpTo) = (true, 0, TrackPosition);

    public void Discharge() => (IsCharging, _currentChargeDistance) = (false, 0);

    private void UpdateChargeDistance()
    {
        var position = TrackPosition;
        var advance = PathTransform.GetDirectionalDistanceBetween(
            _chargedUpTo.Road,
            Lane.Middle,
            _chargedUpTo.Distance,
            position.Road,
            position.Distance
        );
        // The mark stays put while the boss falls back, so no road counts twice: from a mark at
        // 100, a move back to 95 and on to 103 adds 3.
        if (advance <= 0)
            return;
        _chargedUpTo = position;
        _currentChargeDistance += advance;
        if (_currentChargeDistance <= ChargeDistance)
            return;
        // Cleared before the callback, so that a StartCharging call made inside it is not undone.
        // The charged distance stays, and ChargeProgress reads 1, until Discharge or StartCharging
        // resets it.
        IsCharging = false;
        OnBossChargedUp?.Invoke();
    }

    private void TriggerEnter(Collider other)
    {
        if (other.SceneObject.Get<BossTrigger>() is not { } trigger)
            return;
        var (state, move) = trigger.State switch
        {
            BossTrigger.BossStateTrigger.Boss_Primary_Activate => (BossState.PrimaryAttack, PrimaryMove),
            BossTrigger.BossStateTrigger.Boss_Secondary_Activate => (BossState.SecondaryAttack, SecondaryMove),
            _ => (BossState.Idle, IdleMove),
        };
        // A repeated trigger must not redeploy the weapons or restart the charge.
        if (state == State)
            return;
        // SetWeaponsActive reads State, so the old weapons must be retracted before State changes
        // and the new ones deployed after it.
        SetWeaponsActive(false);
        State = state;
        ApplyMove(move);
        SetWeaponsActive(true);
        OnBossStateChanged?.Invoke(state);
    }

    /// <summary>Deploys or retracts the weapons of the current state.</summary>
    private void SetWeaponsActive(bool active)
    {
        if (State == BossState.Idle)
            return;
        if (State == BossState.PrimaryAttack)
            _view.ActivatePrimaryWeapon(active);
        else
            _view.ActivateSecondaryWeapon(active);
        var group = State == BossState.PrimaryAttack ? _primaryGroup : _secondaryGroup;
        TaskRunner.Run(active ? group.ActivateAll() : group.DeactivateAll());
    }
}

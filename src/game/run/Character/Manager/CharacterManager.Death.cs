using Stage;

namespace Talvo.Character;

/// <content>Death, revive and the run's time limit.</content>
public partial class CharacterManager
{
    private const float _timeExtension = 10;
    private const float _reviveTimeExtension = 15;

    /// <summary>If the runner dies again after a revive, the dead flag is cleared after this many seconds.</summary>
    private const float ReviveTimeout = 2;

    /// <summary>Elapsed seconds counted against the time limit.</summary>
    private float _gameTimer;
    private float _maxGameTime;
    private bool _isCharacterDied;
    private bool _isReviving;
    private float _reviveTime;

    /// <summary>Invoked when the death animation has finished or the time limit is reached.</summary>
    public Action? CharacterDied { get; set; }

    /// <summary>Invoked when the death animation starts.</summary>
    public Action? CharacterPreDie { get; set; }
    public Action? VehicleModeEnded { get; set; }

    public bool IsCharacterDead() => _characterControl?.IsDead() == true;

    public void Cheer() => _actor.Cheer();

    public void SetCharacterProtection(bool isProtected)
    {
        if (isProtected)
            _characterControl?.StartProtection();
        else
            _characterControl?.StopProtection();
    }

    public void StartTimedCharacterTimedProtection(float duration) => _characterControl?.Protection(duration);

    public void Revive()
    {
        GainTime(_reviveTimeExtension);
        _isReviving = true;
        _reviveTime = 0;
        _activeControl!.Revive();
        _abilityManager.EnableAllAbilities();
        _isCharacterDied = false;
    }

    private void GainTime(float seconds) => _gameTimer = Math.Clamp(_gameTimer - seconds, 0, MathF.Max(_maxGameTime, 0));

    private void UpdateTimers(float deltaTime)
    {
        if (!_isCharacterDied)
            UpdateGameTimer();
        if (!_isCharacterDied || !_isReviving)
            return;
        _reviveTime += deltaTime;
        if (_reviveTime > ReviveTimeout)
            _isCharacterDied = _isReviving = false;
    }

    private void UpdateGameTimer()
    {
        if (_maxGameTime <= 0)
            return;
        if (Clock.TimeScale > 0)
            _gameTimer += Clock.UnscaledDelta;
        if (_gameTimer >= _maxGameTime)
            Die(needRevive: false);
        _characterEvents.StaminaChanged.Raise(_gameTimer, _maxGameTime);
    }

    private void OnDied() => Die(needRevive: true);

    /// <summary>Updates all state before the callback, because a listener may revive the runner at once.</summary>
    private void Die(bool needRevive)
    {
        _isCharacterDied = true;
        _gameLogic.NeedRevive = needRevive;
        CharacterDied?.Invoke();
    }

    private void PreDie() => CharacterPreDie?.Invoke();

    private void OnVehicleModeDie() => VehicleModeEnded?.Invoke();
}

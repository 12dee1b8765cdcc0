/*
 * Keeps the runner alive for a while by setting a flag that the hit and death code reads.
 * Protection has two modes: StartProtection holds until StopProtection is called, while Protection
 * also sets a duration that UpdateProtection counts down once per Update. The actor's revive
 * flashing starts and stops together with the flag, so change both through these methods.
 */
using Talvo.Effects;
using Talvo.GameLogic;
using Talvo.Track;

namespace Talvo.Character;

/// <content>Temporary protection from death.</content>
public partial class TalvoCharacterControl
{
    /// <summary>Duration of the faster flashing at the end of a gadget or of a timed protection, in seconds.</summary>
    private const float EndingSeconds = 1;

    private bool _protection;

    /// <summary>True while the protection has no time limit.</summary>
    private bool _forceProtection;
    private float _protectionDuration;
    private float _protectionTimer;

    public bool Invulnerable { get; set; }
    public float DefaultProtectionTime { get; set; }
    private bool IsSafe => _protection || Invulnerable;

    public void Protection(float duration)
    {
        StartProtection();
        // Has to follow StartProtection, which sets this flag; left set, UpdateProtection would
        // return early and the protection would not run out.
        _forceProtection = false;
        _protectionDuration = duration;
        _protectionTimer = 0;
    }

    public void StartProtection()
    {
        CharacterActor.StartReviveFlashing();
        _protection = _forceProtection = true;
    }

    public void StopProtection()
    {
        CharacterActor.StopReviveFlashing();
        _protection = _forceProtection = false;
    }

    /// <summary>
    /// Returns true only if the runner dies; a protected runner is moved to the trigger's escape
    /// lane instead, and also jumps if the trigger is a fall.
    /// </summary>
    public bool HandleDeathTrigger(RoadTrigger trigger)
    {
        if (_protection)
        {
            SetActualLane(trigger.EscapeLane);
            if (trigger.DeathType == LaneObjectObstacle.DeathAnimation.DeathFall)
                Up();
            return false;
        }
        if (trigger.DeathType == LaneObjectObstacle.DeathAnimation.DeathAvoid)
            Play(FxEventType.INGAME_CH_RoadTrigger_Hit);
        else if (trigger.DeathType == LaneObjectObstacle.DeathAnimation.DeathFall)
            Play(FxEventType.INGAME_CH_RoadTrigger_Fall);
        Die((int)trigger.DeathType);
        return true;
    }

    private void UpdateProtection()
    {
        if (!_protection || _forceProtection)
            return;
        // With a duration of 3, faster flashing is requested on each update once the timer passes
        // 2, and protection stops once it passes 3.
        _protectionTimer += GameSpeedManager.RealDeltatime;
        if (_protectionTimer > _protectionDuration)
            StopProtection();
        else if (_protectionTimer > _protectionDuration - EndingSeconds)
            CharacterActor.StartReviveFlashing(isEnding: true);
    }
}

using System.Numerics;
using Korvat.Utils;
using Stage;
using Talvo.Definitions;

namespace Talvo.Effects;

/// <summary>One thing that an effect event does.</summary>
[Authored]
public abstract class IFxAction
{
    /// <summary>Seconds of game time. A delayed action knows no target.</summary>
    public float delay = -1;

    /// <summary>Where it is done; Common is everywhere.</summary>
    [Authored]
    internal GameEnvironmentType _environmentType;

    protected float _speed = 1;
    protected Vector3 _offset;
    protected Transform? _chTransform;

    public GameEnvironmentType Environment => _environmentType;

    /// <summary>How long the event goes on for whoever waits for it, in seconds.</summary>
    public virtual float Await => 0;

    public virtual void SetSpeed(float speed) => _speed = speed;

    public virtual void SetCharacterTransform(Transform? character) => _chTransform = character;

    public virtual void SetOffset(Vector3 offset) => _offset = offset;

    public void Play(Transform? target)
    {
        if (delay > 0)
            TaskRunner.Run(PlayLater(), continueOnCapturedContext: true);
        else
            PlayAction(target);
    }

    public abstract void PlayAction(Transform? target);

    /// <summary>Puts back what it changed. Forced also where it is still under way.</summary>
    public virtual void Reset(bool force) { }

    /// <summary>Its owner goes.</summary>
    public virtual void Destroy() { }

    private async Task PlayLater()
    {
        await Wait.Seconds(delay);
        PlayAction(null);
    }
}

using System.Numerics;
using Korvat.Utils;
using Stage;
using Talvo.Definitions;

namespace Talvo.Effects;

/// <summary>One action of an effect event.</summary>
[Authored]
public abstract class IFxAction
{
    /// <summary>Seconds of game time. A delayed action receives no target.</summary>
    public float delay = -1;

    /// <summary>The environment in which the action plays; Common means all.</summary>
    [Authored]
    internal GameEnvironmentType _environmentType;

    protected float _speed = 1;
    protected Vector3 _offset;
    protected Transform? _chTransform;

    public GameEnvironmentType Environment => _environmentType;

    /// <summary>Seconds for which an awaited event waits for this action.</summary>
    public virtual float Await => 0;

    public virtual void SetSpeed(float speed) => _speed = speed;

    public virtual void SetCharacterTransform(Transform? character) => _chTransform = character;

    public virtual void SetOffset(Vector3 offset) => _offset = offset;

    public void Play(Transform? target)
    {
        if (delay > 0)
            TaskRunner.Run(PlayLater());
        else
            PlayAction(target);
    }

    public abstract void PlayAction(Transform? target);

    /// <summary>Undoes the action. A forced reset also undoes an action that is still running.</summary>
    public virtual void Reset(bool force) { }

    /// <summary>Called when the owner is destroyed.</summary>
    public virtual void Destroy() { }

    private async Task PlayLater()
    {
        await Wait.Seconds(delay);
        PlayAction(null);
    }
}

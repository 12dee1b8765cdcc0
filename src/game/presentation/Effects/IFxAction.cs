using System.Numerics;
using Stage;
using Talvo.Definitions;

namespace Talvo.Effects;

/// <summary>One thing that an effect event does.</summary>
[Authored]
public abstract class IFxAction
{
    /// <summary>Where it is done; Common is everywhere.</summary>
    [Authored]
    internal GameEnvironmentType _environmentType;

    protected Vector3 _offset;
    protected Transform? _chTransform;

    public GameEnvironmentType Environment => _environmentType;

    public virtual void SetOffset(Vector3 offset) => _offset = offset;

    public virtual void SetCharacterTransform(Transform? character) => _chTransform = character;

    public void Play(Transform? target) => PlayAction(target);

    public abstract void PlayAction(Transform? target);

    /// <summary>Puts back what it changed. Forced also where it is still under way.</summary>
    public abstract void Reset(bool force);
}
